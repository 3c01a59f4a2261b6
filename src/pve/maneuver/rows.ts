import type { Rewards } from "@/foundation/text/MapTools";

/** Row 1 of `info_maneuver_misc`. */
export interface ManeuverRow {
  /** The ticket that each duel costs. */
  itemId: number;
  /** The most tickets, and how many more with the month card and with the lifetime card. */
  itemLimit: number;
  yuekaAddItemLimit: number;
  zhongshenAddItemLimit: number;
  /** Seconds before the end of the week in which no duel begins. */
  settleProtectTime: number;
  fightReward: Rewards;
  /** Price of other opponents. */
  refreshCost: Record<string, number>;
}

/** Row of the daily and of the weekly rewards, keyed by the best place that gets it; one item a map. */
export interface ManeuverRewardRow {
  reward: Rewards[];
}
