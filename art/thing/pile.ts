/** Piles of money that the shop sells: the dearer, the higher. */
import { type Picture, picture } from "../Picture";
import { fade } from "../pen";
import type { OwnThing } from "./own";
import { strike } from "./strike";

/** Where the pieces lie, from the back to the front. */
const ROWS: [y: number, xs: number[]][] = [
  [40, [70]],
  [62, [47, 93]],
  [84, [24, 70, 116]],
];

/** The last places are filled first: one piece lies in the middle of the foot. */
const ORDER = [4, 3, 5, 1, 2, 0];

export function pile(shape: OwnThing, size: number): Picture {
  const places = ROWS.flatMap(([y, xs]) => xs.map((x) => [x, y] as const));
  const filled = new Set(ORDER.slice(0, Math.max(1, Math.min(6, size))));
  return picture(140, 116, (pen) => {
    pen.ellipse(70, 102, 64, 11, fade("#000000", 0.3));
    places.forEach(([x, y], index) => {
      // Beyond six pieces, each of them is larger.
      if (filled.has(index))
        strike(pen, shape, x, y, 46 + 3 * Math.max(0, size - 6), shape === "coin" ? "jade" : "gold");
    });
  });
}
