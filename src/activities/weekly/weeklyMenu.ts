/*
 * Gathers what the menu of one weekly activity needs from its constants and its entry in
 * `weeklyActs`.
 */
import type { MenuTapData } from "@/foundation/widget/tabs/MenuTapData";
import type { ACT_Id } from "../ACT_Id";
import type { ActMenu } from "../common/ActMenuView";
import { weeklyAct } from "../common/acts";
import { lastEntry } from "../rules";
import { WeeklyActPto } from "./WeeklyActPto";
import { type ActParams, weeklyActs } from "./weeklyActs";
import { miscOf } from "./weeklyGames";

/** The menu of a weekly activity: its pages learn from `actId` whom they serve. */
export function weeklyMenu(actId: ACT_Id, rules: number, tabs: MenuTapData<ActParams>[]): ActMenu<ActParams> {
  // `weeklyGame` must have been called for this id before, since `miscOf` throws for an activity
  // without a game.
  return {
    act: weeklyAct(actId),
    tabs,
    ticket: lastEntry(miscOf(actId).pickCost).id,
    currency: weeklyActs[actId].currency ?? WeeklyActPto.misc.guy_hunting_cost_id,
    // A function, so that the stop is looked up when asked and not fixed when the menu is built.
    isStopped: () => WeeklyActPto.isStopped(actId),
    rules,
    params: { actId },
  };
}
