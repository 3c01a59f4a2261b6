/** The connections of the client. */
export enum NetName {
  /** The game server; every protocol class uses it unless it says otherwise. */
  DEFAULT = "game",
  /** The battle server of the current fight. */
  BATTLE = "battle",
}
