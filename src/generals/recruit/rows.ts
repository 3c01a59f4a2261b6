/** Wishes that put a wish list in force. */
export const WISHES = 4;
/** The advertisement that brings a draw. */
export const RECRUIT_AD = 9;

/** Row of `info_recruit`. */
export interface PoolRow {
  name: string;
  /** Item id → amount, for one draw. */
  cost: Record<string, number>;
  /** Quality → its odds in 10,000. */
  qualityRate: Record<string, number>;
  /** What every draw brings besides. */
  reward: Record<string, number>;
}

/** Row of `info_recruit_award` and `info_recruit_award_circulate`: a reward for so many draws. */
export interface CountStageRow {
  recruitCount: number;
  reward: Record<string, number>;
}
