import { ActivityHorsePto } from "@/activities/ActivityHorsePto";
import { ActTalentPto } from "@/activities/ActTalentPto";
import { ThreeKingdomsTokenPto } from "@/activities/ThreeKingdomsTokenPto";
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { UnLockConfig as Lock } from "@/foundation/config/UnLockConfig";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { LordPto } from "@/home/lord/LordPto";
import { StartupTargetPto } from "@/shop/StartupTargetPto";
import { Mission_Type as Kind } from "./MissionConst";
import { MissionPto } from "./MissionPto";

/** Sets the red dots of a kind of missions. */
type DotCheck = (kind: Kind) => void;

const light = (path: string, isLit: boolean) => RedDotManager.Instance.setRedPointCnt(path, Number(isLit));

/** Shows at this path that a mission can be claimed, while its event runs. */
const claimable =
  (path: string, isOpen = () => true): DotCheck =>
  (kind) =>
    light(path, isOpen() && MissionPto.hasClaimable(kind));

/** The same for missions that also bring an activity score, with a dot for its boxes; locked, they have none. */
const scored =
  (lock: string, missions: string, boxes: string): DotCheck =>
  (kind) => {
    if (openLock(lock)) return;
    light(boxes, MissionPto.hasReadyBox(kind));
    light(missions, MissionPto.hasClaimable(kind));
  };

/** Kind of missions → its red dots; a full list of missions sets all of them, in this order. */
export const missionDots = new Map<Kind, DotCheck>([
  [Kind.DAILY_TASK, scored(Lock.RCRW, Dot.TASK_DAILY_MISSION, Dot.TASK_DAILY_SCORE)],
  [Kind.WEEK_TASK, scored(Lock.ZCRW, Dot.TASK_WEEK_MISSION, Dot.TASK_WEEK_SCORE)],
  [Kind.LEGION_TASK, claimable(Dot.LEGION_MISSION_RECEIVE)],
  [Kind.GUY_HUNT_TASK, claimable(Dot.GUY_HUNT_CHALLENGE)],
  [Kind.TREA_HUNT_TASK, claimable(Dot.TREA_HUNT_CHALLENGE)],
  [Kind.WAR_SIMULATE_TASK, claimable(Dot.WAR_SIM_CHALLENGE)],
  [Kind.MILLION_FORGE_TASK, claimable(Dot.MILLION_FORGE_CHALLENGE)],
  [Kind.GUY_HUNT_ACTIVE_TASK, claimable(Dot.GUY_HUNT_ACTIVE_MISSION)],
  [Kind.TREA_HUNT_ACTIVE_TASK, claimable(Dot.TREA_HUNT_ACTIVE_MISSION)],
  [Kind.WAR_SIMULATE_ACTIVE_TASK, claimable(Dot.WAR_SIM_ACTIVE_MISSION)],
  [Kind.ACT_TALENT_TASK, claimable(Dot.ACT_TALENT_MISSION, () => ActTalentPto.checkIsOpen())],
  [Kind.ACT_HORSE_TASK, claimable(Dot.ACT_HORSE_MISSION, () => ActivityHorsePto.checkIsOpen())],
  [Kind.FENGJIN_TASK, claimable(Dot.FENGJIN_TASK)],
  [Kind.ACT_TKT_TASK, claimable(Dot.ACT_TKT_MISSION, () => ThreeKingdomsTokenPto.checkIsOpen())],
  [
    Kind.ZHUGONG_TASK,
    (kind) => {
      light(Dot.ZHUGONG_TASK, MissionPto.hasClaimable(kind));
      LordPto.updateRed();
    },
  ],
  [Kind.ZHZS_TASK, () => StartupTargetPto.updateTaskRed()],
  [Kind.ZHZS_FORCE_TASK, () => StartupTargetPto.updateWarRed()],
  [Kind.LEGION_BOSS, () => MissionPto.updateTaskRed()],
]);
