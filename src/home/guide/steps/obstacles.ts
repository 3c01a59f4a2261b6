import { ForgeUpgradesPto } from "@/forge/drum/ForgeUpgradesPto";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { HorseCatchPto } from "@/horses/catch/HorseCatchPto";
import { waitingIncome } from "@/horses/patrol/patrolRules";
import { misc } from "@/horses/tables";
import { AlienInvadePto } from "@/pve/invasion/AlienInvadePto";
import { MinePto } from "@/pve/mine/MinePto";
import { PvePto } from "@/pve/road/PvePto";
import { CheckinPto } from "../../checkin/CheckinPto";
import { ItemPto } from "../../items/ItemPto";
import type { GuideRow } from "../rows";

/** What a press may wait for, by the names that the tables use: whether it does, and what the player is told. */
const obstacles = new Map<string, [isThere: () => boolean, words: string]>([
  [
    "minersAreAway",
    [() => MinePto.getDispatchMinerCnt() > 0 && !MinePto.getLeftMiner(), "矿工正在采集，请等待其返回"],
  ],
  [
    "hourglassesAreSpent",
    [
      () => ItemPto.getItemCounts(ForgeUpgradesPto.boxOtherTabel.speedUpItemId) <= 0,
      "锻造台正在升级，请等待其完成",
    ],
  ],
  ["taxIsTaken", [() => PvePto.pveHookInfo?.rewards.length === 0, "赋税正在积累，请稍后再来领取"]],
  ["invadersAreFought", [() => AlienInvadePto.leftTimes <= 0, "今日挑战次数已用尽，请明日再来"]],
  ["isSignedToday", [() => !CheckinPto.maySign, "今日已签到，请明日再来"]],
  ["patrolIsOut", [() => waitingIncome().income <= 0, "巡视尚无收益，请稍后再来领取"]],
  [
    "horsesAreRefreshed",
    [
      () => (HorseCatchPto.catchInfo?.freeCnt ?? 0) >= misc().maxFreeRefresh,
      "今日免费刷新已用尽，请明日再来",
    ],
  ],
]);

/** Why a step's press could do nothing now, in words for the player; empty when it can. */
export function obstacleOf({ obstacle = "", listIndexByInfo }: GuideRow): string {
  const lock = openLock(listIndexByInfo?._info?.lock ?? "");
  const [isThere, words] = obstacles.get(obstacle) ?? [];
  return lock || (isThere?.() && words) || "";
}
