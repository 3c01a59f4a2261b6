/**
 * How far the player has come. Each function is put in by the feature that keeps the value; until the server has sent
 * it, it is 0, so that what needs it stays locked.
 */
export class PlayerProgress {
  /** The player's level. */
  static grade: () => number = () => 0;
  /** The main mission that the player has reached. */
  static mainMission: () => number = () => 0;
  /** The server's age in days. */
  static worldDay: () => number = () => 0;
}
