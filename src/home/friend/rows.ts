/** Row of `info_friend_misc`. */
export interface FriendRow {
  /** The most friends that a player may have. */
  maxFriend: number;
}

/** Row of `info_friend_invite`: what the player gets for inviting people to the game. */
export interface InviteRow {
  /** So many must have come. */
  count: number;
  /** Item id → amount. */
  reward: Record<string, number>;
}
