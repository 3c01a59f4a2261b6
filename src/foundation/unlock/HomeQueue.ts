import { ViewConfig, type ViewEntry, type ViewParams } from "@/foundation/config/ViewConfig";
import { AfterGuide } from "./AfterGuide";
import { FeatureLinks } from "./FeatureLinks";
import { JumpViewUtils } from "./JumpViewUtils";
import { Stage } from "./Stage";

/** What the player is to see, but not before the home screen is on top again. */
export class HomeQueue {
  /** Jumps to take. */
  static readonly funcShowViewlist: number[] = [];
  /** Unlock ids of the features to announce. */
  static readonly funcOpenTipslist: string[] = [];
  /** Views to show. */
  private static readonly views: (() => void)[] = [];

  /** Takes a jump now when the home screen is on top, else later. */
  static jump(jumpId: number) {
    AfterGuide.run(() => {
      if (Stage.views.checkIsInGeneralView()) JumpViewUtils.gotoView(jumpId);
      else HomeQueue.funcShowViewlist.push(jumpId);
    });
  }

  /** Shows a view now or, in a fight, later. */
  static show<Entry extends ViewEntry>(entry: Entry, ...params: ViewParams<Entry>) {
    if (FeatureLinks.isInBattle()) HomeQueue.views.push(() => HomeQueue.show(entry, ...params));
    else Stage.views.showView(entry, ...params);
  }

  /** Announces a feature now or, in a fight, later. */
  static announce(unlockId: string) {
    if (FeatureLinks.isInBattle()) HomeQueue.funcOpenTipslist.push(unlockId);
    else AfterGuide.run(() => Stage.views.showView(ViewConfig.FUNC_OPEN_TIPS, unlockId));
  }

  /** Shows all that has waited; the home screen calls it once it stands, and when the player comes back to it. */
  static showAll() {
    for (const show of HomeQueue.views.splice(0)) show();
    for (const jumpId of HomeQueue.funcShowViewlist.splice(0))
      AfterGuide.run(() => JumpViewUtils.gotoView(jumpId));
    for (const id of HomeQueue.funcOpenTipslist.splice(0))
      AfterGuide.run(() => Stage.views.showView(ViewConfig.FUNC_OPEN_TIPS, id));
  }
}
