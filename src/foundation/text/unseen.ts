/** What nobody sees and yet belongs to an emoji: the joints of its parts, the choice of its look, the letters of a flag. */
const OF_EMOJI =
  /(?<=\p{Extended_Pictographic}\ufe0f?|\p{Emoji_Modifier})\u200d\p{Extended_Pictographic}|(?<=\p{Extended_Pictographic}|\p{Emoji_Modifier})[\ufe0e\ufe0f]|\ufe0f\u20e3|(?<=\u{1f3f4}[\u{e0020}-\u{e007e}]{0,5})[\u{e0020}-\u{e007f}]/u;
/** Arabic, Indian and Mongolian letters; what stands between two of them may give them their shapes. */
const SHAPED = "[\\u0620-\\u06dc\\u0900-\\u0dff\\u1820-\\u18aa]";
const OF_LETTERS = `(?<=${SHAPED})[\\u180b-\\u180f\\u200c\\u200d]${SHAPED}`;
/** Signs that control, order or fill a text, ends of lines, and spaces too thin to notice. */
const SIGNS =
  /[\p{Cc}\p{Cf}\p{Zl}\p{Zp}\p{Default_Ignorable_Code_Point}\u2006\u2008-\u200a\u202f\u205f\u2800]/u;
const UNSEEN = `(?!${OF_EMOJI.source}|${OF_LETTERS})${SIGNS.source}`;
const ONE = new RegExp(UNSEEN, "gu");
const RUN = new RegExp(`(?:${UNSEEN})+`, "gu");

/** A text without the signs that nobody sees. */
export const withoutUnseen = (text: string) => text.replace(ONE, "");

/** A text with a star for what nobody would see, so that it looks like no other one. */
export const starUnseen = (text: string) => text.replace(RUN, "*");
