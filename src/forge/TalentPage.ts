/** Pages of the talents' screen. */
export enum TalentPage {
  TALENT = 0,
  /** Tactics. */
  WAR = 1,
  /** The draw of tactics. */
  DRAW = 2,
}
