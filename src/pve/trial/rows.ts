import type { Rewards } from "@/foundation/text/MapTools";

/** Row of `info_trial_mingjiang_level`: a level that a famous general guards. */
export interface MingjiangLevelRow {
  general_id: number;
  /** The lord rank that opens it. */
  lordLv: number;
  /** What the first victory brings, and each sweep. */
  reward: Rewards;
  mopReward: Rewards;
}

/** Row 1 of `info_trial_mingjiang_misc`. */
export interface MingjiangRow {
  /** Sweeps a day without the month card. */
  maxNormalMopCnt: number;
  /** Number of the day's sweep, from 1 → its price. */
  mopUpCostMap: Record<string, Record<string, number>>;
}
