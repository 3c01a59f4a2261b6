import { cutToBytes } from "./bytesCount";
import { starUnseen } from "./unseen";

/** Bytes that a name may count: the game lets players write seven signs, and hosts let them have up to sixteen. */
const MOST = 32;

/**
 * What somebody has called himself or his legion, as others read it: with a star for what nobody would see, so that it looks
 * like no other name, and never longer than a line, since a changed client may send a whole book.
 */
export function nameAsSeen(name: string): string {
  const seen = starUnseen(name.slice(0, 8 * MOST)).replace(/^\s+|\s+$/g, "*");
  const cut = cutToBytes(seen, MOST);
  return cut === seen ? seen : `${cut}…`;
}
