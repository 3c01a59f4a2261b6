import { ViewConfig } from "@/foundation/config/ViewConfig";
import { JumpViewUtils } from "./JumpViewUtils";
import { Stage } from "./Stage";

/** What the player is to see, but not before the home screen is on top again. */
export class HomeQueue {
  /** Jumps to take. */
  static readonly funcShowViewlist: number[] = [];
  /** Unlock ids of the features to announce. */
  static readonly funcOpenTipslist: string[] = [];

  /** Takes a jump now when the home screen is on top, else later. */
  static jump(jumpId: number) {
    if (Stage.views.checkIsInGeneralView()) JumpViewUtils.gotoView(jumpId);
    else HomeQueue.funcShowViewlist.push(jumpId);
  }

  /** Shows all that has waited; the home screen calls it once it stands. */
  static showAll() {
    for (const jumpId of HomeQueue.funcShowViewlist.splice(0)) JumpViewUtils.gotoView(jumpId);
    for (const id of HomeQueue.funcOpenTipslist.splice(0))
      Stage.views.showView(ViewConfig.FUNC_OPEN_TIPS, id);
  }
}
