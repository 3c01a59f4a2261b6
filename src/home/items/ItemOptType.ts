/** What a touch in the bag does with an item: the column `optType`. `useViewOf` has the dialogs. */
export enum ItemOptType {
  /** Opened or used, several at a time. */
  OPEN = 1,
  /** A box from which the player chooses. */
  SELECT_USE = 2,
  COMPOSE = 3,
}
