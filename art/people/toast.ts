/*
 * Makes a drawing function for a smiling person with a raised cup, overriding arms and shield on a
 * copy so that a shared hero entry stays unchanged.
 */
import type { Pen } from "../pen";
import { tone } from "../scene/shapes";
import { drawFigure } from "./figure";
import { personOf } from "./personOf";

/** Raises a cup of wine to whoever stands before him. */
export const toast = (name: string) => (pen: Pen) =>
  drawFigure(
    pen,
    { ...personOf(name), shield: false, arms: "sword" },
    {
      mood: "smile",
      pose: {
        nod: -4,
        tilt: 0,
        foreArm: [
          [96, -176],
          [138, -216],
        ],
      },
      // The cup reaches from 56 above the given point to 22 below it.
      hold: (_, [x, y]) =>
        pen.ink(`M${x - 30},${y - 56} h60 q-2,30 -22,34 v44 h-16 v-44 q-20,-4 -22,-34Z`, tone("gold"), 4.5),
    },
  );
