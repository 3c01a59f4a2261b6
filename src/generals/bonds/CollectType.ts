/** What the members of a bond are. */
export enum CollectType {
  General = 1,
  Horse = 2,
  Treasure = 3,
  /** Tactics. */
  War = 4,
}
