/** How far two friends are with the gifts of this day. */
export enum FriendGift {
  /** The player may give one. */
  OPEN = 0,
  /** The friend has given one, which waits for the player. */
  WAITING = 1,
  /** Both have had theirs. */
  DONE = 2,
}
