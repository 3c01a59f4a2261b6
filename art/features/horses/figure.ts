/** A horse that nods, swishes its tail and paws the ground. It stands on the skeleton's origin. */
import { drawHorse } from "../../horse";
import { horseOf } from "../../horse/coats";
import { horseParts } from "../../horse/shapes";
import { around, buildSkeleton, type Motion, type Part } from "../../motion/Skeleton";
import { picture } from "../../Picture";
import { drawShade } from "../../scene/shapes";

/** The point of the horse's box between its hoofs. */
const X = 222;
const Y = 340;

// biome-ignore format: the keys of a move read best in one row
const stand: Motion = {
  seconds: 4.8,
  moves: {
    tail: { turn: [[0, 0], [0.8, -9], [1.6, 3], [2.4, -5], [3.4, 2], [4.8, 0]] },
    raisedLeg: { turn: [[0, 0], [2, 0], [2.4, 12], [2.8, -7], [3.2, 9], [3.8, 0], [4.8, 0]] },
    mane: { turn: [[0, 0], [1.4, -2], [3, 1.2], [4.8, 0]] },
    head: { turn: [[0, 0], [1.3, 3.5], [2.6, -3], [3.6, -1], [4.8, 0]] },
  },
};

/** The skeleton of the horse of this name. */
export function makeHorse(name: string) {
  const horse = horseOf(name);
  /** Bounds and joint are those of the horse's box. */
  const part = (shapes: string, [left, top, right, bottom]: number[], [x, y]: number[]): Part => ({
    ...around(left - X, top - Y, right - X, bottom - Y, (pen) =>
      pen.put(-X, -Y, 1, () => drawHorse(pen, horse, shapes)),
    ),
    joint: [x - X, y - Y],
  });
  const { tail, raisedLeg, body, mane, head } = horseParts;
  return buildSkeleton(
    name,
    {
      shade: { ...around(-160, -26, 160, 26, (pen) => drawShade(pen, 150, 20)), joint: [0, 0] },
      tail: part(tail, [314, 122, 404, 290], [326, 164]),
      raisedLeg: part(raisedLeg, [74, 188, 174, 310], [150, 216]),
      body: part(body, [104, 56, 356, 350], [X, Y]),
      mane: part(mane, [120, 38, 234, 158], [140, 62]),
      head: part(head, [28, 14, 168, 212], [130, 104]),
    },
    { stand },
  );
}

const DUSK = ["#22393F", "#22393F", "#22393F"] as const;

/** The faint shape of a horse, for a slot without one. */
export const shadow = picture(2 * X, 356, (pen) =>
  pen.group({ opacity: 0.4 }, () => drawHorse(pen, { coat: DUSK, mane: DUSK, cloth: DUSK })),
);
