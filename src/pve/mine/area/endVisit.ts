import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { closeViews } from "@/foundation/unlock/closeViews";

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
