/** Row 1 of `info_magic_box_misc`. */
export interface BoxRow {
  /** The ticket for one magical. */
  boxItemId: number;
  /** Shortens the time to the next level, by so many seconds. */
  speedUpItemId: number;
  speedUpTime: number;
  /** Pays for the next level. */
  upstageCostItemId: number;
  maxGrade: number;
  /** Tickets for one forging → the level that allows so many. */
  selectOpenCnt: Record<string, number>;
}

/** Row of `info_box_lv`. */
export interface BoxLevelRow {
  /** Money for the next level, and the seconds that it takes then. */
  costAmount?: number;
  deadlint?: number;
  /** Stages that the next level takes. */
  stage: number;
  /** Chance of each quality in ten-thousandths, from the lowest quality up. */
  qualityRate: [rate: number, quality: number][];
}

/** Row of `info_box_sell_rand_reward`: what a sale may bring besides, from a level of the forge on. */
export interface SaleBonusRow {
  openLevel: number;
  reward: Record<string, number>;
}

/** The advertisement that brings the forge's next level nearer. */
export const FORGE_AD = 1;
