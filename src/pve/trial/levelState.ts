/** How a level of the famous generals stands for the player. */
export enum LevelState {
  CLEARED,
  /** The player's lord rank is too low. */
  RANK_LOCKED,
  CHALLENGE,
  SWEEP,
  /** The level before it is not cleared. */
  LOCKED,
}

/** The state of a level, for a player whose next one is `current`. */
export function levelState(level: number, current: number, hasRank: boolean): LevelState {
  if (level < current - 1) return LevelState.CLEARED;
  if (!hasRank) return LevelState.RANK_LOCKED;
  if (level === current) return LevelState.CHALLENGE;
  return level === current - 1 ? LevelState.SWEEP : LevelState.LOCKED;
}
