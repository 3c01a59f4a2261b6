import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { LegionBossPto } from "@/legion/boss/LegionBossPto";
import { LegionPto } from "@/legion/LegionPto";
import { Mission_Type } from "./MissionConst";
import { MissionPto } from "./MissionPto";
import { missionDots } from "./missionDots";

/** The red dots of the missions. */
export class MissionNews {
  static {
    EventManager.Instance.on(EventConfig.MISSION_ACHIEVE, MissionNews.onAchieve, MissionNews);
    EventManager.Instance.on(EventConfig.USER_LOGIN_FINISH, MissionNews.checkAll, MissionNews);
    FuncOpenManager.ins.whenOpened(UnLockConfig.RCRW, () => MissionNews.checkRed(Mission_Type.DAILY_TASK));
    FuncOpenManager.ins.whenOpened(UnLockConfig.ZCRW, () => MissionNews.checkRed(Mission_Type.WEEK_TASK));
  }

  /** Lights the dots of this kind while something of it can be claimed. */
  static checkRed(kind: Mission_Type): void {
    missionDots.get(kind)?.(kind);
  }

  /** Sets the dots of all kinds. */
  static checkAll(): void {
    for (const kind of missionDots.keys()) MissionNews.checkRed(kind);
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

  /** Lights the dot of what the player does against the legion's boss; only members see it, and not while he rests. */
  static updateTaskRed(): void {
    if (!LegionPto.inLegion()) return;
    const ids = LegionBossPto.legionBossMisc?.taskList ?? [];
    const isLit = LegionBossPto.isOpen && ids.some((id) => MissionPto.getMissionObj(id)?.canGet());
    light(RedDotConfig.LEGION_BOSS_ACHIEVE, isLit);
  }

  private static onAchieve(_missionId: string, kind: Mission_Type) {
    MissionNews.checkRed(kind);
  }
}
