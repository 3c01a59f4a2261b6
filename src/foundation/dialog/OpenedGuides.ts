import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { ViewManager } from "@/foundation/view/ViewManager";

/** Seconds after a guide in which the guide that follows it would have begun. */
const PAUSE = 0.5;

/** Guides of features that opened together: they run one after the other, since only one can run at a time. */
export class OpenedGuides {
  private static waiting: number[] = [];

  /** Starts the first guide now and the others as their turn comes. */
  static start([first, ...others]: number[]) {
    if (first) FeatureLinks.startGuide(first);
    OpenedGuides.waiting.push(...others);
    EventManager.Instance.on(EventConfig.GUIDE_SYS_OVER, OpenedGuides.onOver, OpenedGuides);
  }

  private static onOver() {
    if (OpenedGuides.waiting.length) GlobalSchedule.Instance.scheduleOnce(OpenedGuides.next, PAUSE);
  }

  private static next = () => {
    const guide = OpenedGuides.waiting[0];
    // Another guide or a fight runs: the next end of a guide asks again.
    if (!guide || ViewManager.Instance.popupBan()) return;
    OpenedGuides.waiting.shift();
    FeatureLinks.startGuide(guide);
  };
}
