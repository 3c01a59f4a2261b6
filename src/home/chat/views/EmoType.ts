/** Where an emoticon shows. */
export enum EmoType {
  /** Among those to choose from. */
  LIST = 0,
  /** In the player's own message. */
  SELF = 1,
  /** In somebody else's message. */
  PLAYER = 2,
}
