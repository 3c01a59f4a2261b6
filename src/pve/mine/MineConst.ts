/** Whose area is shown. */
export enum MineType {
  OWN = 1,
  VISITED = 2,
}

/** Kinds of points. */
export enum MineCategory {
  PUBLIC = 1,
  /** Bought by the owner; nobody can rob it. */
  EXCLUSIVE = 2,
}

/** Who has a point in the end. */
export enum MineEnd {
  NOBODY = 0,
  OWNER = 1,
  ROBBER = 2,
}

/** The advertisement that refreshes the own area. */
export const MINE_AD_ID = 7;

/** `canAnti` of a log entry whose revenge is done. */
export const REVENGE_DONE = 2;
