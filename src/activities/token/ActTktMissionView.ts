/*
 * Shows the missions of the token's type in a shared mission list, with the token's own kind of
 * row.
 */
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Mission_Type } from "@/home/missions/MissionConst";
import { MissionList } from "../common/MissionList";
import { ActTktMissionItem } from "./ActTktMissionItem";

/** The missions that bring the token's score. */
export class ActTktMissionView extends BaseView {
  @BindView(MissionList) private list!: MissionList;

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    // The filler is set before `show`, so that the rows find it when they are filled.
    this.list.fill = (row, { id }) => row.getComponent(ActTktMissionItem)?.updateData(id);
    this.list.show(Mission_Type.ACT_TKT_TASK);
  }
}
