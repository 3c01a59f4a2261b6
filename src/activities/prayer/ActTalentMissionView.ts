/*
 * Puts the prayer draw's header and its type of missions on the shared `ActPage`, which supplies
 * `showMissions`.
 */
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { Mission_Type } from "@/home/missions/MissionConst";
import { ActPage } from "../common/ActPage";
import { PRAYER_DRAW } from "../common/acts";

/** The missions of the prayer draw. */
export class ActTalentMissionView extends ActPage {
  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.head.show(PRAYER_DRAW);
    this.showMissions(Mission_Type.ACT_TALENT_TASK);
  }
}
