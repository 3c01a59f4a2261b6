/** What a chat message is. */
export enum ChatMsgType {
  TEXT = 1,
  /** An emoticon; the message is its number. */
  IMAGE = 2,
}
