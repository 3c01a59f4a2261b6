/**
 * Signs that nobody sees: those that control, order or fill a text, ends of lines, and spaces too thin to notice. Those
 * that hold an emoji together are part of it.
 */
const UNSEEN =
  /(?!(?<=\p{Extended_Pictographic}\ufe0f?|\p{Emoji_Modifier})\u200d\p{Extended_Pictographic}|(?<=\p{Extended_Pictographic})\ufe0f)[\p{Cc}\p{Cf}\p{Zl}\p{Zp}\p{Default_Ignorable_Code_Point}\u2000-\u200a\u202f\u205f\u2800]/u;
const ONE = new RegExp(UNSEEN, "gu");
const RUN = new RegExp(`(?:${UNSEEN.source})+`, "gu");

/** A text without the signs that nobody sees. */
export const withoutUnseen = (text: string) => text.replace(ONE, "");

/** A text with a star for what nobody would see, so that it looks like no other one. */
export const starUnseen = (text: string) => text.replace(RUN, "*");
