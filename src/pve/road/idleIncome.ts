import { HOUR } from "@/foundation/text/DurationText";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import type { PveHookInfo } from "./protocol";
import type { ChapterRow, RoadRow, StageRow } from "./rows";

/** The advertisement that gives a quick purchase for nothing. */
export const IDLE_AD_ID = 10;

/** Seconds of income that have gathered at this server time; none while it does not run. */
export function idleSeconds({ onHookTs, maxHookTime }: PveHookInfo, now: number): number {
  return onHookTs > 0 ? Math.max(0, Math.min(now - onHookTs, maxHookTime * HOUR)) : 0;
}

/** How full the income is, from 0 to 1. */
export function idleFill(info: PveHookInfo, now: number): number {
  return idleSeconds(info, now) / (info.maxHookTime * HOUR || 1);
}

/** How high the tax cart is loaded when there is something to take: 1 to 3. */
export function cartLoad(fill: number): number {
  if (fill >= 0.5) return 3;
  return fill >= 0.2 ? 2 : 1;
}

/** What so many hours bring at this stage of this chapter. */
export function incomeOf(chapter: ChapterRow, stage: StageRow, hours: number): ItemAmount[] {
  return rewardsToArray(chapter.extra_rewards_show).map(({ id, amount }) => ({
    id,
    amount: (amount + 60 * (stage.hook_rewards[id] ?? 0)) * hours,
  }));
}

/** Price of the next quick purchase after so many today. */
export function quickPrice({ quick_cost }: RoadRow, bought: number): ItemAmount {
  const { cost } = quick_cost.findLast(({ bt }) => bt <= bought + 1) ?? quick_cost[0];
  return rewardsToArray(cost)[0];
}
