import { priceQuestion } from "@/foundation/dialog/priceQuestion";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { ItemPto } from "@/home/items/ItemPto";
import { HorsePto } from "./HorsePto";
import { nextSlotPrice } from "./stable/bagRules";

/** Does something at once or, where there is a question, once the player has said yes to it. */
export function askFirst(question: string | false, action: () => unknown): void {
  if (question) SureTipView.openSureTip({ text: question, sureFun: () => void action() });
  else action();
}

/** Offers a slot for a price, which stands at the question's "%s"; the dialog stays for a player who cannot pay. */
export function offerSlot(question: string, { id, amount }: ItemAmount, buy: () => unknown): void {
  SureTipView.openSureTip({
    ...priceQuestion(question, id, amount),
    sureFun() {
      if (!ItemPto.checkItemEnough(id, amount)) return true;
      buy();
      return false;
    },
  });
}

/** Offers the next slot of the bag. */
export function offerBagSlot(): void {
  offerSlot("是否花费%s永久解锁一个坐骑空位", nextSlotPrice(), HorsePto.rpc_server_horse_pack_size_upgrade);
}
