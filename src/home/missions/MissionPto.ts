import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { Stage } from "@/foundation/unlock/Stage";
import { UnLockData } from "@/foundation/unlock/UnLockData";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { LegionBossPto } from "@/legion/boss/LegionBossPto";
import { LegionPto } from "@/legion/LegionPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { MissionBook } from "./MissionBook";
import { Mission_Type, MissionConst } from "./MissionConst";
import { MissionObj } from "./MissionObj";
import { missionDots } from "./missionDots";
import { calls, type MissionCount, type MissionInfo, type MissionScore } from "./protocol";

/**
 * Missions of all kinds. `MissionBook` holds them; here they come from the server, are claimed, and light their dots.
 */
export class MissionPto extends MissionBook {
  private static _initEvent = false;

  // ---- claiming ----------------------------------------------------------------------------------------------------

  /** Claims these missions; of most kinds all that can be claimed, so that one tap does for all. */
  static sendMissionComplete(missions: MissionObj[]): void {
    if (!missions.length) return;
    const [{ type }] = missions;
    const isSingle = type === Mission_Type.MAIN_TASK || type === Mission_Type.ZHZS_TASK;
    const isOpen = (one: MissionObj) => one.getState() === MissionConst.STATE_PROGRESS && one.isCanReceive;
    const claimed = isSingle ? missions : MissionPto.getMissionList(type).filter(isOpen);
    MissionPto.rpc_server_mission_complete(claimed.map(({ id }) => id));
  }

  @c2s(calls) static rpc_server_mission_complete: Send<typeof calls.rpc_server_mission_complete>;
  /** Takes the reward of an activity score. */
  @c2s(calls) static rpc_server_mission_active_reward: Send<typeof calls.rpc_server_mission_active_reward>;
  @c2s(calls) static rpc_server_mission_set_data: Send<typeof calls.rpc_server_mission_set_data>;
  /** Asks for the missions of one kind. */
  @c2s(calls) static rpc_server_spec_mission_list: Send<typeof calls.rpc_server_spec_mission_list>;

  // ---- what the server tells ---------------------------------------------------------------------------------------

  @s2c(calls) static rpc_client_mission_list(missions: MissionInfo[], mainId: number): void {
    MissionBook._mainId = mainId;
    UnLockData.announce("unlockMission");
    for (const mission of missions) MissionPto.store(mission);
    EventManager.Instance.emit(EventConfig.MISSION_UPDATE, missions);
    MissionPto.initEvents();
    for (const kind of missionDots.keys()) MissionPto.checkRed(kind);
  }

  @s2c(calls) static rpc_client_mission_extern_list(
    kind: Mission_Type,
    missions: MissionInfo[],
    mainId: number,
  ): void {
    MissionBook._mainId = mainId;
    for (const mission of MissionPto.getMissionList(kind)) mission.destroy();
    MissionPto._missionDic.set(kind, new Map());
    for (const mission of missions) MissionPto.store(mission);
    EventManager.Instance.emit(EventConfig.MISSION_UPDATE, missions);
    EventManager.Instance.emit(EventConfig.MISSION_ACTIVITY_UPDATE, kind);
    if (kind === Mission_Type.MAIN_TASK) UnLockData.announce("unlockMission");
    else MissionPto.checkRed(kind);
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
    for (const kind of kinds) MissionPto.checkRed(kind);
    if (claimed.length) EventManager.Instance.emit(EventConfig.MISSION_COMPLETE, claimed);
    for (const id of failed) Stage.tips.showTips(`${id} 领取失败`);
  }

  @s2c(calls) static rpc_client_mission_active_info(scores: MissionScore[]): void {
    MissionBook._infoList = scores;
    EventManager.Instance.emit(EventConfig.MISSION_UPDATE_SCORE);
    const { DAILY_TASK, WEEK_TASK, ZHZS_TASK } = Mission_Type;
    for (const kind of [DAILY_TASK, WEEK_TASK, ZHZS_TASK]) MissionPto.checkRed(kind);
  }

  @s2c(calls) static rpc_client_mission_complete_count(counts: MissionCount[]): void {
    MissionBook._countList = counts;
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

  private static initEvents() {
    if (MissionPto._initEvent) return;
    MissionPto._initEvent = true;
    EventManager.Instance.on(EventConfig.MISSION_ACHIEVE, MissionPto.onAchieve, MissionPto);
    if (openLock(UnLockConfig.RCRW) || openLock(UnLockConfig.ZCRW))
      EventManager.Instance.on(EventConfig.FUNC_OPEN, MissionPto.onFuncOpen, MissionPto);
  }

  // ---- red dots ----------------------------------------------------------------------------------------------------

  /** Lights the dots of this kind while something of it can be claimed. */
  static checkRed(kind: Mission_Type): void {
    missionDots.get(kind)?.(kind);
  }

  // Features refresh their own dots when they begin and end.
  static checkLegionMissionRed(): void {
    MissionPto.checkRed(Mission_Type.LEGION_TASK);
  }
  static checkActTalentMissionRed(): void {
    MissionPto.checkRed(Mission_Type.ACT_TALENT_TASK);
  }
  static checkActHorseMissionRed(): void {
    MissionPto.checkRed(Mission_Type.ACT_HORSE_TASK);
  }
  static checkActTktMissionRed(): void {
    MissionPto.checkRed(Mission_Type.ACT_TKT_TASK);
  }
  static checkMillionForgeMissionRed(): void {
    MissionPto.checkRed(Mission_Type.MILLION_FORGE_TASK);
  }

  /** The same for what the player does against the legion's boss; only members see it. */
  static updateTaskRed(): void {
    if (!LegionPto.inLegion()) return;
    const ids = LegionBossPto.legionBossMisc?.taskList ?? [];
    const isLit = ids.some((id) => MissionPto.getMissionObj(id)?.canGet());
    light(RedDotConfig.LEGION_BOSS_ACHIEVE, isLit);
  }

  private static onAchieve(_missionId: string, kind: Mission_Type) {
    MissionPto.checkRed(kind);
  }

  private static onFuncOpen(unlockId: string) {
    const { RCRW, ZCRW } = UnLockConfig;
    if (unlockId !== RCRW && unlockId !== ZCRW) return;
    MissionPto.checkRed(Mission_Type.DAILY_TASK);
    MissionPto.checkRed(Mission_Type.WEEK_TASK);
    if (!openLock(RCRW) && !openLock(ZCRW))
      EventManager.Instance.off(EventConfig.FUNC_OPEN, MissionPto.onFuncOpen, MissionPto);
  }
}
