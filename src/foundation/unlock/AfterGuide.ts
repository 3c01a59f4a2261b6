import { ViewConfig } from "@/foundation/config/ViewConfig";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { FeatureLinks } from "./FeatureLinks";
import { Stage } from "./Stage";

/** Seconds of calm before the next one's turn. */
const PAUSE = 0.5;

const isBusy = () =>
  FeatureLinks.isIntroducing() ||
  FeatureLinks.isInBattle() ||
  Stage.views.isOpen(ViewConfig.FUNC_OPEN_TIPS.viewName);

/** What comes by itself would break off the guide of a feature: offers, announcements and other guides wait here. */
export class AfterGuide {
  private static readonly waiting: (() => void)[] = [];
  private static calm = 0;

  /** Does it now or, while a feature is introduced, when its turn has come. */
  static run(show: () => void) {
    if (!FeatureLinks.isIntroducing()) return show();
    AfterGuide.waiting.push(show);
    AfterGuide.calm = 0;
    GlobalSchedule.Instance.schedule(AfterGuide.pass);
  }

  private static readonly pass = (dt: number) => {
    AfterGuide.calm = isBusy() ? 0 : AfterGuide.calm + dt;
    if (AfterGuide.calm < PAUSE) return;
    AfterGuide.calm = 0;
    const show = AfterGuide.waiting.shift();
    if (show) show();
    else GlobalSchedule.Instance.unschedule(AfterGuide.pass);
  };
}
