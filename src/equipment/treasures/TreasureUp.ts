/** What can be done to a treasure. */
export enum TreasureUp {
  COMPOSE = 0,
  GRADE = 1,
  STAR = 2,
  /** Nothing: it has its highest star. */
  MAX = 3,
}

/** What has just been done, and to which treasure. */
export interface TreasureChange {
  tid: number;
  type: TreasureUp;
}
