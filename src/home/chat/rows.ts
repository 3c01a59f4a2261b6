/** Row of `info_chat`. */
export interface ChatRow {
  /** Length of the longest message in bytes. */
  msgLen: number;
  /** Messages that a channel keeps. */
  showMsgNum: number;
}

/** Row of `info_emo`. */
export interface EmoRow {
  /** The emoticon in words: [em]惊讶 */
  emoStr: string;
  /** Its picture's name. */
  image: string;
}
