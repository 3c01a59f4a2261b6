/*
 * Offers one ticket for yuanbao through askToPay. The price is worked out in a callback from
 * MatchPto's current state, and undefined from it means that there is no offer; the purchase
 * itself is left to MatchPto.sendBuyTili.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { onInk } from "@/foundation/kit/colors";
import { showTips } from "@/foundation/view/habits";
import { askToPay } from "@/home/items/askToPay";
import { ItemId } from "@/home/items/ItemId";
import { ItemPto } from "@/home/items/ItemPto";
import { MatchPto } from "./match/MatchPto";

/** Asks whether to buy a ticket for matched fights; `soldOut` is the tip for one who may buy no more today. */
export function offerTicket(soldOut: string): void {
  askToPay(
    () => {
      const { userInfo, misc } = MatchPto;
      // Both records are needed below for the number left.
      if (!userInfo || !misc || MatchPto.saysIdle()) return undefined;
      const amount = MatchPto.getYuanbaoCost();
      // A negative cost marks the daily limit as reached, so the tip takes the question's place.
      if (amount < 0) {
        showTips(soldOut);
        return undefined;
      }
      const name = ItemPto.nameOf(ItemId.PVPZL);
      // With a limit of 5 and 2 bought today, 3 are left, counted before this purchase.
      const left = misc.buyTiliCnt - userInfo.buyTili;
      // Name, colour and number are filled in here, while %s stays in the text as the place for
      // the price.
      const question = `是否花费%s购买1个${name}?\n(今日剩余可购买<color=${onInk.gain}>${left}</color>次)`;
      return { id: ItemId.yuanbao, amount, question };
    },
    () => MatchPto.sendBuyTili(),
    EventConfig.UPATE_MATCH_USER_INFO,
    MatchPto.rpc_server_match_buy_tili,
  );
}
