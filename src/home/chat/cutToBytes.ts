import { Tools } from "@/foundation/text/Tools";

/** The longest beginning of a text that counts at most so many bytes; no character is cut in half. */
export function cutToBytes(text: string, most: number): string {
  // No sign counts less than its length; another player may have sent a whole book.
  const letters = [...text.slice(0, most)];
  while (Tools.bytesCount(letters.join("")) > most) letters.pop();
  return letters.join("");
}
