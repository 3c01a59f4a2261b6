/*
 * Opens an activity page under the horse draw's head and lets the inherited `showMissions` list
 * the missions of type `ACT_HORSE_TASK`.
 */
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { Mission_Type } from "@/home/missions/MissionConst";
import { ActPage } from "../common/ActPage";
import { HORSE_DRAW } from "../common/acts";

/** The missions of the horse draw. */
export class ActHorseMissionView extends ActPage {
  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.head.show(HORSE_DRAW);
    this.showMissions(Mission_Type.ACT_HORSE_TASK);
  }
}
