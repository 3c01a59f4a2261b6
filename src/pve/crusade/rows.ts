import type { Rewards } from "@/foundation/text/MapTools";

/** Row 1 of `info_yz_misc`: the window as it is announced to the player. */
export interface CrusadeRow {
  startTime: [hour: number, minute: number];
  endTime: [hour: number, minute: number];
}

/** Row of `info_yz_enemy`. */
export interface EnemyRow {
  name: string;
  /** His picture in the crusade's atlas. */
  head: string;
}

/** Row of `info_yz_legion` and `info_yz_player`: what these places bring. */
export interface CrusadeRewardRow {
  rankScope: [first: number, last: number];
  reward: Rewards;
}
