import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { UnLockData } from "@/foundation/unlock/UnLockData";
import { showTips } from "@/foundation/view/habits";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { Mission_Type, MissionConst } from "./MissionConst";
import { MissionNews } from "./MissionNews";
import { MissionObj } from "./MissionObj";
import { missionRow } from "./missionRow";
import { calls, type MissionCount, type MissionInfo, type MissionScore } from "./protocol";
import { BoxState, scoreBoxes } from "./scoreBoxes";

/** The missions that the player has, of all kinds, and the scores that they have brought. */
export class MissionPto {
  private static readonly _missionDic = new Map<Mission_Type, Map<string, MissionObj>>();
  private static _infoList: MissionScore[] = [];
  private static _countList: MissionCount[] = [];
  private static _mainId = 0;

  static {
    PlayerProgress.mainMission = () => MissionPto._mainId;
  }

  /** The player's place on the main line, from 1; 0 before the server has told. */
  static get mainId(): number {
    return MissionPto._mainId;
  }
  static set mainId(value: number) {
    MissionPto._mainId = value;
  }

  /** Whether the mission is done; one that the server has not told of is not. */
  static isDone(missionId: string): boolean {
    return MissionPto.getMissionObj(missionId)?.isCompleted ?? false;
  }

  /** The missions of this kind, in the server's order. */
  static getMissionList(kind: Mission_Type): MissionObj[] {
    return [...(MissionPto._missionDic.get(kind)?.values() ?? [])];
  }

  /** The mission, or nothing while the player does not have it. */
  static getMissionObj(missionId: string): MissionObj | undefined {
    const row = MissionPto.rowOf(missionId);
    return row && MissionPto._missionDic.get(row.type)?.get(missionId);
  }

  /** The step of the main line at this place. */
  static getMainTaskTabel(index: number): { mid: string } | undefined {
    return tableRow(TableConfig.INFO_MAIN_MISSION_CONFIG, index);
  }

  /** The mission that the main line has reached, or nothing once it is claimed. */
  static getMainTask(): MissionObj | undefined {
    const { mid = "" } = MissionPto.getMainTaskTabel(MissionPto._mainId) ?? {};
    return MissionPto._missionDic.get(Mission_Type.MAIN_TASK)?.get(mid);
  }

  /** What the home screen proposes: the main mission, else an open one of the day, else of the week. */
  static getMainPanelTask(): MissionObj | undefined {
    const { DAILY_TASK, WEEK_TASK } = Mission_Type;
    const others = [DAILY_TASK, WEEK_TASK].flatMap((kind) =>
      MissionPto.getMissionList(kind).sort(MissionPto.doSort),
    );
    return [MissionPto.getMainTask(), ...others].find((mission) => mission && !mission.isCompleted);
  }

  /** The order of mission lists: what can be claimed, then what is to be done, then what is completed. */
  static doSort(a: MissionObj, b: MissionObj): number {
    return (
      Number(a.isCompleted) - Number(b.isCompleted) ||
      Number(b.isCanReceive) - Number(a.isCanReceive) ||
      a.getConfig().sort - b.getConfig().sort
    );
  }

  /** Whether a mission of this kind can be claimed. */
  static hasClaimable(kind: Mission_Type): boolean {
    return MissionPto.getMissionList(kind).some((mission) => mission.canGet());
  }

  /** Whether the activity score of a kind has a reward that the player can take. */
  static hasReadyBox(kind: Mission_Type): boolean {
    const score = MissionPto.getInfos(kind);
    return score !== undefined && scoreBoxes(score).some(({ state }) => state === BoxState.READY);
  }

  /** The activity score of a kind, or nothing. */
  static getInfos(kind: Mission_Type): MissionScore | undefined {
    return MissionPto._infoList.find(({ type }) => type === kind);
  }

  /** How many missions of a kind the player has completed, or nothing. */
  static getCountList(kind: Mission_Type): MissionCount | undefined {
    return MissionPto._countList.find(({ type }) => type === kind);
  }

  private static rowOf(missionId: string) {
    const row = missionRow(missionId);
    if (!row) console.log(`任务配置表没有配 id：${missionId}`);
    return row;
  }

  // ---- claiming ----------------------------------------------------------------------------------------------------

  /** Claims these missions; of most kinds all that can be claimed, so that one tap does for all. */
  static sendMissionComplete(missions: MissionObj[]): void {
    if (!missions.length) return;
    const [{ type }] = missions;
    const isSingle = type === Mission_Type.MAIN_TASK || type === Mission_Type.ZHZS_TASK;
    const { rpc_server_mission_complete } = MissionPto;
    const waiting = new Set(PendingCall.waitingArgs(rpc_server_mission_complete).flat(2));
    const isOpen = (one: MissionObj) =>
      one.getState() === MissionConst.STATE_PROGRESS && one.isCanReceive && !waiting.has(one.id);
    const claimed = isSingle ? missions : MissionPto.getMissionList(type).filter(isOpen);
    if (claimed.length) rpc_server_mission_complete(claimed.map(({ id }) => id));
    else PendingCall.holdsUp(rpc_server_mission_complete);
  }

  @c2s(calls) static rpc_server_mission_complete: Send<typeof calls.rpc_server_mission_complete>;
  /** Takes the reward of an activity score. */
  @c2s(calls) static rpc_server_mission_active_reward: Send<typeof calls.rpc_server_mission_active_reward>;
  @c2s(calls) static rpc_server_mission_set_data: Send<typeof calls.rpc_server_mission_set_data>;
  /** Asks for the missions of one kind. */
  @c2s(calls) static rpc_server_spec_mission_list: Send<typeof calls.rpc_server_spec_mission_list>;

  // ---- what the server tells ---------------------------------------------------------------------------------------

  @s2c(calls) static rpc_client_mission_list(missions: MissionInfo[], mainId: number): void {
    MissionPto._mainId = mainId;
    UnLockData.announce("unlockMission");
    for (const mission of missions) MissionPto.store(mission);
    EventManager.Instance.emit(EventConfig.MISSION_UPDATE, missions);
    MissionNews.checkAll();
  }

  @s2c(calls) static rpc_client_mission_extern_list(
    kind: Mission_Type,
    missions: MissionInfo[],
    mainId: number,
  ): void {
    MissionPto._mainId = mainId;
    for (const mission of MissionPto.getMissionList(kind)) mission.destroy();
    MissionPto._missionDic.set(kind, new Map());
    for (const mission of missions) MissionPto.store(mission);
    EventManager.Instance.emit(EventConfig.MISSION_UPDATE, missions);
    EventManager.Instance.emit(EventConfig.MISSION_ACTIVITY_UPDATE, kind);
    if (kind === Mission_Type.MAIN_TASK) UnLockData.announce("unlockMission");
    else MissionNews.checkRed(kind);
  }

  @s2c(calls) static rpc_client_mission_complete(claimed: string[], failed: string[]): void {
    const kinds = new Set<Mission_Type>();
    for (const id of claimed) {
      const mission = MissionPto.getMissionObj(id);
      if (!mission) continue;
      if (mission.type === Mission_Type.MAIN_TASK) {
        mission.destroy();
        MissionPto._missionDic.get(mission.type)?.delete(id);
      } else {
        mission.setState(MissionConst.STATE_COMPLETED);
        kinds.add(mission.type);
      }
    }
    for (const kind of kinds) MissionNews.checkRed(kind);
    if (claimed.length) EventManager.Instance.emit(EventConfig.MISSION_COMPLETE, claimed);
    for (const id of failed) showTips(`${id} 领取失败`);
  }

  @s2c(calls) static rpc_client_mission_active_info(scores: MissionScore[]): void {
    MissionPto._infoList = scores;
    EventManager.Instance.emit(EventConfig.MISSION_UPDATE_SCORE);
    const { DAILY_TASK, WEEK_TASK, ZHZS_TASK } = Mission_Type;
    for (const kind of [DAILY_TASK, WEEK_TASK, ZHZS_TASK]) MissionNews.checkRed(kind);
  }

  @s2c(calls) static rpc_client_mission_complete_count(counts: MissionCount[]): void {
    MissionPto._countList = counts;
    EventManager.Instance.emit(EventConfig.MISSION_CNT_MISSION);
  }

  // The client has no use for these two.
  @s2c(calls) static rpc_client_mission_set_data(_key: string, _value: string): void {}
  @s2c(calls) static rpc_client_mission_main_mission(_mainId: number): void {}

  private static store(info: MissionInfo) {
    const row = MissionPto.rowOf(info.id);
    if (!row) return;
    const missions = MissionPto._missionDic.get(row.type) ?? new Map<string, MissionObj>();
    MissionPto._missionDic.set(row.type, missions);
    const known = missions.get(info.id);
    if (known) known.updateData(info);
    else missions.set(info.id, new MissionObj(info, row));
    if (row.type === Mission_Type.MAIN_TASK) EventManager.Instance.emit(EventConfig.TASK_MAIN_UPDATE);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.MISSION_UPDATE]: [missions: MissionInfo[]];
    [EventConfig.MISSION_ACTIVITY_UPDATE]: [kind: Mission_Type];
    [EventConfig.MISSION_COMPLETE]: [missionIds: string[]];
  }
}
