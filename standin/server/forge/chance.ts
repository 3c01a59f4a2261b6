import type { Player } from "../../Player";

/** One of these, each as likely as the others. */
export const anyOf = <T>(player: Player, things: T[]): T =>
  things[Math.floor(player.random() * things.length)];

/** A quality by the chances of all, from the lowest up, in ten-thousandths. */
export function drawQuality(player: Player, chances: number[]): number {
  let left = player.random() * 10_000;
  for (const [i, chance] of chances.entries()) {
    left -= chance;
    if (left < 0) return i + 1;
  }
  return 1;
}

/** Whether a forge or a layer of this level may draw so many at once. */
export const allows = (selectOpenCnt: Record<string, number>, level: number, count: number) =>
  count === 1 || level >= selectOpenCnt[count];
