/*
 * Lists the missions named in the boss's `taskList` and lets each row claim its own. The list is
 * filled on opening and again at every mission event, so a claim made in a row comes back as a
 * fresh, newly sorted list.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { leadOn } from "@/home/missions/cells/leadOn";
import { MissionPto } from "@/home/missions/MissionPto";
import { LegionBossAchieveItem } from "./LegionBossAchieveItem";
import { LegionBossPto } from "./LegionBossPto";

/** Rewards for all the damage that the player has done to bosses. */
export class LegionBossAchieveView extends Popup {
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  override onEnable() {
    leadOn(this, this.list);
    hear(this, this.show, EventConfig.MISSION_COMPLETE, EventConfig.MISSION_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  private show() {
    // An id that has no mission yet turns into an empty array, which `flatMap` drops: three ids
    // with one unknown give two rows. The result is a new array, so the sort below doesn't reorder
    // the configured `taskList`.
    const missions = LegionBossPto.legionBossMisc.taskList.flatMap(
      (id) => MissionPto.getMissionObj(id) ?? [],
    );
    fillList(
      this.list,
      LegionBossAchieveItem,
      missions.sort(MissionPto.doSort),
      (row, { id }) => row.updateDate(id),
      this.nodeEmpty,
    );
  }
}
