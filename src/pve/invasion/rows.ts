import type { Rewards } from "@/foundation/text/MapTools";

/** Row 1 of `info_alien_invade_misc`. */
export interface InvasionRow {
  /** Attempts a day. */
  fightTimes: number;
  /** Beyond the last target: so many boxes for each so much damage. */
  stepOverReward: number;
  stepOverStep: number;
}

/** Row of `info_alien_invade_hurt_reward`, keyed by the boxes earned; the damage is a large number. */
export interface HurtRow {
  needDamage: [high: number, low: number];
}

/** Row of `info_alien_invade_boss`. */
export interface BossRow {
  name: string;
  /** His picture among those of the generals. */
  image: string;
}

/** Row of `info_alien_invade_reward_list`: what a box may hold. */
export interface BoxRow {
  reward: Rewards;
}

/** Row of `info_alien_invade_reward`: what these places of the day bring. */
export interface InvasionRewardRow {
  scope: [first: number, last: number];
  reward: Rewards;
}
