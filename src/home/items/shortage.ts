import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { tableRow } from "@/foundation/service/tables";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { openView, showTips } from "@/foundation/view/habits";
import { MarketPto } from "@/shop/market/MarketPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { ItemId } from "./ItemId";
import { ItemPto } from "./ItemPto";

/** Shows a player who lacks some of an item how to get more: by recharge, by a quick purchase, elsewhere in the game. */
export function helpOut(itemId: number, missing: number, fastBuyKey: string, onRecharge: () => void): void {
  const { name = "", source } = ItemPto.getTable(itemId) ?? {};
  if (itemId === ItemId.yuanbao) {
    // Nobody is asked whether he wants to go where he cannot go yet.
    if (ClientConfig.isSupportPayment && !openLock(UnLockConfig.SD)) offerRecharge(name, onRecharge);
    else showTips(`${name}不足`);
  } else if (tableRow(TableConfig.INFO_MARKET_FAST_BUY, itemId)) {
    MarketPto.offerFastBuy({ itemId, fastBuyKey, counts: missing });
  } else if (source) {
    openView(ViewConfig.GAIN_VIEW, itemId);
  } else {
    showTips(`${name}不足`);
  }
}

function offerRecharge(name: string, onRecharge: () => void) {
  const sureFun = () => {
    JumpViewUtils.gotoRecharge();
    onRecharge();
  };
  SureTipView.openSureTip({ text: `${name}不足，是否前往充值？`, sureFun });
}
