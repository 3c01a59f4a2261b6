import type { Rewards } from "@/foundation/text/MapTools";
import type { PackRow } from "@/shop/common/rows";

// The design tables of the token.

/** How it stands with one reward of the track. */
export enum TrackState {
  AHEAD = 0,
  DUE = 1,
  CLAIMED = 2,
}

/** Row of `info_act_tkt`: a step of the track. */
export interface TokenStepRow {
  /** The score that reaches it. */
  cost: number;
  sort: number;
  freeReward: Rewards;
  /** What it brings besides with the pass. */
  paiedReward: Rewards[];
}

/** Row of `info_act_tkt_jackpot`: a reward for so many gifts bought. */
export interface JackpotRow {
  giftBuyCnt: number;
  reward: Rewards;
}

/** Row of `info_act_tkt_gift`. */
export interface TokenGiftRow extends PackRow {
  buyLimit: number;
}

/** The row of `info_act_tkt_misc`. */
export interface TokenMiscRow {
  /** The item that stands for the score. */
  scoreItemId: number;
  /** The store product of the pass. */
  tokenProductId: string;
  freeDailyReward: Rewards;
}
