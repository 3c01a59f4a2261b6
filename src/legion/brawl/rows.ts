import type { Rewards } from "@/foundation/text/MapTools";

/** Where a turn of the brawl stands. */
export enum BrawlState {
  /** None is under way. */
  None = 0,
  /** The battle is still to begin. */
  Waiting = 1,
  Battle = 2,
  Settlement = 3,
}

/** The two ladders of rewards. */
export enum BrawlLadder {
  Person = 1,
  Legion = 2,
}

/** Row 1 of `info_legion_brawl_misc`. */
export interface BrawlMiscRow {
  /** The most matches that a player can save up. */
  tiliNum: number;
  /** Vigor with which an attack begins, and the percent of it that each fight takes. */
  initVigor: number;
  vigorSubPer: number;
  /** Fights of a turn after which the others may be skipped. */
  skipBattle: number;
  /** Attributes of `info_buff_desc` that a boost raises. */
  propIds: string[];
  /** The boosts: what each adds in hundredths of a percent, and its price. */
  props: [value: number, cost: Rewards | 0][];
  /** What is said of an attack, behind the most percent of the enemy's members beaten for which it is said. */
  resultDesc: [upTo: number, words: string][];
}
