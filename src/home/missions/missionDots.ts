import type { ACT_Id } from "@/activities/ACT_Id";
import { ActivityFengjinPto } from "@/activities/fengjin/ActivityFengjinPto";
import { ActivityHorsePto } from "@/activities/horse/ActivityHorsePto";
import { ActTalentPto } from "@/activities/prayer/ActTalentPto";
import { ThreeKingdomsTokenPto } from "@/activities/token/ThreeKingdomsTokenPto";
import { WeeklyActPto } from "@/activities/weekly/WeeklyActPto";
import { missionsOf, type WeeklyAct, weeklyActs } from "@/activities/weekly/weeklyActs";
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { UnLockConfig as Lock } from "@/foundation/config/UnLockConfig";
import { light } from "@/foundation/service/light";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { LordPto } from "@/home/lord/LordPto";
import { StartupTargetPto } from "@/shop/targets/StartupTargetPto";
import { Mission_Type as Kind } from "./MissionConst";
import { MissionNews } from "./MissionNews";
import { MissionPto } from "./MissionPto";

/** Sets the red dots of a kind of missions. */
type DotCheck = (kind: Kind) => void;

/** Shows at this path that a mission can be claimed, while its event runs. */
const claimable =
  (path: string, isOpen = () => true): DotCheck =>
  (kind) =>
    light(path, isOpen() && MissionPto.hasClaimable(kind));

/** Each kind of missions of a weekly activity shows that one of them can be claimed. */
const weekly = (actId: ACT_Id, act: WeeklyAct) =>
  missionsOf(act).map(
    ({ kind, dot }) => [kind, claimable(dot, () => WeeklyActPto.checkWeeklyActIsOpen(actId))] as const,
  );

/** Shows that a mission can be claimed, and a box that their scores have filled; locked, neither has a dot. */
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
  ...Object.entries(weeklyActs).flatMap(([actId, act]) => weekly(Number(actId), act)),
  [Kind.ACT_TALENT_TASK, claimable(Dot.ACT_TALENT_MISSION, () => ActTalentPto.checkIsOpen())],
  [Kind.ACT_HORSE_TASK, claimable(Dot.ACT_HORSE_MISSION, () => ActivityHorsePto.checkIsOpen())],
  [Kind.FENGJIN_TASK, claimable(Dot.FENGJIN_TASK, () => ActivityFengjinPto.info.isJoinable)],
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
  [Kind.LEGION_BOSS, () => MissionNews.updateTaskRed()],
]);
