import { Tools } from "@/foundation/text/Tools";

/** The longest beginning of a text that counts at most so many bytes; no character is cut in half. */
export function cutToBytes(text: string, most: number): string {
  const letters = [...text];
  while (Tools.bytesCount(letters.join("")) > most) letters.pop();
  return letters.join("");
}
