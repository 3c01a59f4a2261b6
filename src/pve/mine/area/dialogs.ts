import { ViewConfig } from "@/foundation/config/ViewConfig";
import { priceQuestion } from "@/foundation/dialog/priceQuestion";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { closeViews } from "@/foundation/unlock/closeViews";
import { ItemPto } from "@/home/items/ItemPto";

/** Asks before a price is paid, and stays open while the player is short of it; without a price nothing happens. */
export function askToPay(
  question: string,
  prices: Record<string, number> | undefined,
  buy: () => void,
): void {
  const price = rewardsToArray(prices).at(-1);
  if (!price) return;
  SureTipView.openSureTip({
    ...priceQuestion(question, price.id, price.amount),
    sureFun() {
      const canPay = ItemPto.checkItemEnough(price.id, price.amount);
      if (canPay) buy();
      return !canPay;
    },
  });
}

/** Tells the player that the visit is over, and leads home. */
export function endVisit(): void {
  SureTipView.openSureTip({
    text: "当前目标已无法抢夺，即将返回您的矿区",
    btnCount: 1,
    hideCloseBtn: true,
    showMask: true,
    // Also when a touch beside the dialog has closed it.
    closeFun: () => closeViews(ViewConfig.MINE_OHTER_VIEW),
  });
}
