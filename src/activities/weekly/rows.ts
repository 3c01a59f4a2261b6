import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import type { PackRow } from "@/shop/common/rows";
import type { ACT_Id } from "../ACT_Id";
import type { Weighted } from "../rules";

// The design tables of the weekly activities.

/** Row of `info_weekly_act_misc`. */
export interface WeeklyMiscRow {
  /** Hours before the end from which nothing counts any more and the rank reward can be claimed. */
  exStopHour: number;
  pickCost: Rewards;
  /** Picks that the second button makes. */
  multiTimes: number;
  totalRound: number;
}

/** Settings of a weekly activity whose picks are drawn by weight. */
export interface DrawMiscRow extends WeeklyMiscRow {
  /** Picks after which `pickSafeReward` is certain; without it nothing ever is. */
  pickSafe?: number;
  pickSafeReward?: Rewards;
  /** Chance of `pickExtraRwrd` with each pick, in ten-thousandths. */
  pickExtraRate?: number;
  pickExtraRwrd?: Rewards;
  pickReward: Weighted[];
}

/** The row of `info_activity_misc`; its lists have one element for each round. */
export interface ActivityMiscRow {
  /** The item whose finds are the guy hunt's score. */
  guy_hunting_cost_id: number;
  guy_hunting_rect_spec: [columns: number, lines: number];
  /** Score → its reward. */
  guy_hunting_reward: Record<string, Rewards>[];
  war_simul_round_target: number[];
  war_simul_round_reward: Rewards[];
}

/** Row of `info_weekly_act_exchange`. */
export interface ExchangeRow {
  actId: ACT_Id;
  /** Round, or level of the vault, from which it can be had. */
  roundLimit: number;
  cost: Rewards;
  good: Rewards;
}

/** Row of `info_weekly_act_gift`. */
export interface WeeklyGiftRow extends PackRow {
  actId: ACT_Id;
  buyLimit: number;
  /** The limit holds for 1 a day, 2 a week. */
  resetType: number;
}

/** Row of `info_weekly_act_rank_reward`, whose key is the first rank of a tier: the rewards by activity. */
export type RankRewardRow = Partial<Record<`actRankRwrd_${ACT_Id}`, Rewards[]>>;

/** The constants of guy hunt, treasure hunt or war simulation. */
export function weeklyMisc<Row extends WeeklyMiscRow>(actId: ACT_Id): Row {
  return tableRow<Row>(TableConfig.INFO_WEEKLY_ACT_MISC, actId)!;
}

/** An offer of an exchange, or nothing. */
export function exchangeRow(exchangeId: number): ExchangeRow | undefined {
  return tableRow(TableConfig.INFO_WEEKLY_ACT_EXCHANGE, exchangeId);
}
