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

/** What a line of the log tells: keys of `info_mine_log`, in which 4 and 6 have no text of their own. */
export enum MineLogKind {
  COLLECTED = 1,
  ROBBED = 3,
  ROBBED_TOO = 4,
  WAS_ROBBED = 5,
  WAS_ROBBED_TOO = 6,
  ATTACKED = 7,
  WAS_ATTACKED = 8,
}

/** The advertisement that refreshes the own area. */
export const MINE_AD_ID = 7;

/** `canAnti` of a log entry whose revenge is done. */
export const REVENGE_DONE = 2;
