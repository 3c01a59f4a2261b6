/*
 * Keeps an array of missions and the rows of the list beside it in step. `show` picks the kind,
 * and from then on events drive the list while the component is enabled: news of completed or
 * changed missions rebuilds it, while mere progress redraws a single row.
 */
import { Component } from "@/engine/Component";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { fillList, follow } from "@/foundation/view/habits";
import { List } from "@/foundation/widget/list/List";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { leadOn } from "@/home/missions/cells/leadOn";
import type { Mission_Type } from "@/home/missions/MissionConst";
import type { MissionObj } from "@/home/missions/MissionObj";
import { MissionPto } from "@/home/missions/MissionPto";
import { WeeklyActMissionItem } from "./WeeklyActMissionItem";

/** Keeps the list on its node filled with the missions of one kind, those that can be claimed first. */
export class MissionList extends Component {
  /** Draws a mission into its row. */
  fill = (row: ListItem, mission: MissionObj) => row.getComponent(WeeklyActMissionItem)?.updateData(mission);

  private kind: Mission_Type | undefined;
  /**
   * Has the order of the rows, so an index here is also a row's index; replace it only together
   * with a refill of the list.
   */
  private missions: MissionObj[] = [];

  private get list() {
    return this.getComponent(List)!;
  }

  /** Shows the missions of this kind; none without one. */
  show(kind: Mission_Type | undefined) {
    this.kind = kind;
    this.redraw();
  }

  override onEnable() {
    const events = EventManager.Instance;
    leadOn(this, this.list);
    follow(this, this.redraw, EventConfig.MISSION_COMPLETE, EventConfig.MISSION_UPDATE);
    events.on(EventConfig.MISSION_ACHIEVE, this.onAchieve, this);
    events.on(EventConfig.MISSION_UPDATE_PROGRESS, this.onProgress, this);
  }

  override onDisable() {
    EventManager.Instance.removeAll(this);
  }

  private onAchieve(_missionId: string, kind: Mission_Type) {
    // Achievements of other kinds cannot change these rows. The redraw is scheduled instead of run
    // inside the event.
    if (kind === this.kind) this.scheduleOnce(this.redraw);
  }

  private onProgress(missionId: string) {
    // Order and length stay as they are, so one row is enough. A mission that is not listed gives
    // the index -1.
    this.list.updateItem(this.missions.findIndex(({ id }) => id === missionId));
  }

  /**
   * An arrow field, because it is handed over bare to `follow` and `scheduleOnce` and still needs
   * its `this`.
   */
  private readonly redraw = () => {
    this.missions = this.kind ? MissionPto.getMissionList(this.kind).sort(MissionPto.doSort) : [];
    fillList(this.list, ListItem, this.missions, this.fill);
    // Comes after the fill, so that listeners find the list already given its new missions.
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.node);
  };
}
