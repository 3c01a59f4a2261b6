import type { Rewards } from "@/foundation/text/MapTools";

/** Row 1 of `info_match_misc`. Prices are in yuanbao, by the number of the purchase from which they apply. */
export interface MatchRow {
  /** Tickets that can be bought in a day. */
  buyTiliCnt: number;
  tiliBuyCostYuanbao: Record<string, number>;
  refreshCntBuyCostYuanbao: Record<string, number>;
  /** Clock times of the daily turn: "22:59:59". */
  turnTimeline: { start: string; end: string };
}

/** Row of `info_match_turn_reward`, under the best rank of its bracket. */
export interface TurnRewardRow {
  fixReward: Rewards[];
  /** Items of which each level of the base camp brings `rate`. */
  hqlvReward: { key: number; rate: number }[];
}

/** Row of `info_match_season_reward`, under the best rank of its bracket. */
export interface SeasonRewardRow {
  reward: Rewards[];
}
