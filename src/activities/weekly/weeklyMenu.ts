import type { MenuTapData } from "@/foundation/widget/tabs/MenuTapData";
import { ACT_Id } from "../ACT_Id";
import type { ActMenu } from "../common/ActMenuView";
import { weeklyAct } from "../common/acts";
import { MillionForgePto } from "../millionForge/MillionForgePto";
import { lastEntry } from "../rules";
import { weeklyMisc } from "./rows";
import { WeeklyActPto } from "./WeeklyActPto";
import { type ActParams, weeklyActs } from "./weeklyActs";

/** The menu of a weekly activity: its pages learn from `actId` whom they serve. */
export function weeklyMenu(actId: ACT_Id, rules: number, tabs: MenuTapData<ActParams>[]): ActMenu<ActParams> {
  const cost = actId === ACT_Id.MILLION_FORGE ? MillionForgePto.misc.doubleCost : weeklyMisc(actId).pickCost;
  return {
    act: weeklyAct(actId),
    tabs,
    ticket: lastEntry(cost).id,
    currency: weeklyActs[actId].currency ?? WeeklyActPto.misc.guy_hunting_cost_id,
    isStopped: () => WeeklyActPto.isStopped(actId),
    rules,
    params: { actId },
  };
}
