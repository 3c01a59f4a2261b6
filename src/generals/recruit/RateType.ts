/** The draws whose odds the player can look at. */
export enum RateType {
  Recruit = 1,
  /** Tactics. */
  war = 2,
}
