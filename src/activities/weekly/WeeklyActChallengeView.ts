/*
 * Fills a page with the missions of the activity named in its parameters, taking the head from
 * `weeklyAct` and the kind of mission from `weeklyActs`, so one view serves several activities.
 */
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { ActPage } from "../common/ActPage";
import { weeklyAct } from "../common/acts";
import { type ActParams, weeklyActs } from "./weeklyActs";

/** The missions that last for a whole weekly activity. */
export class WeeklyActChallengeView extends ActPage {
  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    this.head.show(weeklyAct(params.actId));
    this.showMissions(weeklyActs[params.actId].challenges.kind);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WEEKLY_ACT_CHALLENGE: WeeklyActChallengeView;
  }
}
