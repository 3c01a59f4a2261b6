/*
 * Fills the weekly dialog with one activity's daily missions; the base class sets up the head and
 * the closing first.
 */
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { WeeklyActDialog } from "./WeeklyActDialog";
import { type ActParams, weeklyActs } from "./weeklyActs";

/** The dialog with a weekly activity's missions of the day. */
export class WeeklyActMissionView extends WeeklyActDialog {
  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    // `errands` is optional, so an activity without them passes undefined on.
    this.showMissions(weeklyActs[params.actId].errands?.kind);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WEEKLY_ACT_MISSION: WeeklyActMissionView;
  }
}
