/** Where people talk; the server names channels like this, perhaps with "_" and more behind it. */
export enum ChatType {
  WORLD = "1",
  /** The members of the player's legion. */
  LEGION = "2",
  /** Conversations with single players. */
  PLAYER = "3",
}
