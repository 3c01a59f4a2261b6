/** What the drum and the sphere of the talents have in common. */

import { drawQuality } from "../../chance";
import type { Player } from "../../Player";

/** A quality by the chances of all, from the lowest up, in ten-thousandths. */
export const qualityBy = (player: Player, chances: number[]) =>
  drawQuality(
    player,
    chances.map((chance, i) => [i + 1, chance]),
  );

/** Whether a forge or a layer of this level may draw so many at once. */
export const allows = (selectOpenCnt: Record<string, number>, level: number, count: number) =>
  count === 1 || level >= selectOpenCnt[count];
