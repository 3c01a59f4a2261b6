/** A text's length as names count it: 1 for a Latin character, 2 for any other. */
export const bytesCount = (text: string) =>
  [...text].reduce((sum, sign) => sum + (sign <= "\u00ff" ? 1 : 2), 0);

/** The longest beginning of a text that counts at most so many bytes; no character is cut in half. */
export function cutToBytes(text: string, most: number): string {
  // No sign counts less than its length; another player may have sent a whole book.
  const letters = [...text.slice(0, most)];
  while (bytesCount(letters.join("")) > most) letters.pop();
  return letters.join("");
}
