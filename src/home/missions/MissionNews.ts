import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { LegionBossPto } from "@/legion/boss/LegionBossPto";
import { LegionPto } from "@/legion/LegionPto";
import { Mission_Type } from "./MissionConst";
import { MissionPto } from "./MissionPto";
import { missionDots } from "./missionDots";

/** The red dots of the missions. */
export class MissionNews {
  private static _initEvent = false;

  /** Begins, once, to follow what changes them. */
  static initEvents(): void {
    if (MissionNews._initEvent) return;
    MissionNews._initEvent = true;
    EventManager.Instance.on(EventConfig.MISSION_ACHIEVE, MissionNews.onAchieve, MissionNews);
    if (openLock(UnLockConfig.RCRW) || openLock(UnLockConfig.ZCRW))
      EventManager.Instance.on(EventConfig.FUNC_OPEN, MissionNews.onFuncOpen, MissionNews);
  }

  /** Lights the dots of this kind while something of it can be claimed. */
  static checkRed(kind: Mission_Type): void {
    missionDots.get(kind)?.(kind);
  }

  // One for each feature that refreshes its own dots when it begins and ends.
  static checkLegionMissionRed(): void {
    MissionNews.checkRed(Mission_Type.LEGION_TASK);
  }
  static checkActTalentMissionRed(): void {
    MissionNews.checkRed(Mission_Type.ACT_TALENT_TASK);
  }
  static checkActHorseMissionRed(): void {
    MissionNews.checkRed(Mission_Type.ACT_HORSE_TASK);
  }
  static checkActTktMissionRed(): void {
    MissionNews.checkRed(Mission_Type.ACT_TKT_TASK);
  }
  static checkMillionForgeMissionRed(): void {
    MissionNews.checkRed(Mission_Type.MILLION_FORGE_TASK);
  }

  /** Lights the dot of what the player does against the legion's boss; only members see it. */
  static updateTaskRed(): void {
    if (!LegionPto.inLegion()) return;
    const ids = LegionBossPto.legionBossMisc?.taskList ?? [];
    const isLit = ids.some((id) => MissionPto.getMissionObj(id)?.canGet());
    light(RedDotConfig.LEGION_BOSS_ACHIEVE, isLit);
  }

  private static onAchieve(_missionId: string, kind: Mission_Type) {
    MissionNews.checkRed(kind);
  }

  private static onFuncOpen(unlockId: string) {
    const { RCRW, ZCRW } = UnLockConfig;
    if (unlockId !== RCRW && unlockId !== ZCRW) return;
    MissionNews.checkRed(Mission_Type.DAILY_TASK);
    MissionNews.checkRed(Mission_Type.WEEK_TASK);
    if (!openLock(RCRW) && !openLock(ZCRW))
      EventManager.Instance.off(EventConfig.FUNC_OPEN, MissionNews.onFuncOpen, MissionNews);
  }
}
