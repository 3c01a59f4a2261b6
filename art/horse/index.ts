/** Horses: the whole animal, and its head and neck for cells. */
import { picture } from "../Picture";
import type { PictureRule } from "../PictureRule";
import { between, colours, down, type Pen } from "../pen";
import { brush, outline } from "../people/brushwork";
import { onPlate } from "../people/onPlate";
import { type Horse, horseOf } from "./coats";
import { horseShapes } from "./shapes";

/** In a box of 400 × 360; all of it, or one of `horseParts`. */
export function drawHorse(pen: Pen, { coat, mane, cloth }: Horse, shapes = horseShapes): void {
  const [light, middle, dark] = coat;
  brush(pen, shapes, {
    a: { fill: down(light, [middle, 0.6], dark) },
    A: { fill: dark },
    b: { fill: between(0, 200, 0, 336, [middle, 0, 0], [middle, 0.32, 1], [dark, 1, 1]) },
    S: { fill: light },
    n: { fill: down(...mane) },
    N: { stroke: mane[2] },
    t: { fill: down(cloth[0], [cloth[1], 0.6], cloth[2]) },
    s: { fill: down("#C98A4E", "#7A431D", "#432008") },
    g: { fill: down("#FFF0B4", "#E3AC4C", "#96601E") },
    G: { stroke: colours.gold4 },
    r: { fill: down("#F0694A", "#A32317") },
    R: { stroke: "#C23B28" },
    k: { fill: down("#5A4A44", "#241C1C") },
    e: { fill: outline },
    w: { fill: "#FFFFFF" },
    l: {},
  });
}

export const pictures: PictureRule[] = [
  {
    match: /(?:^|\/)horse\/icon\/(.+)$/,
    draw: (_, [, name]) =>
      onPlate((pen) =>
        // Nothing but the head and neck: the saddle begins where the plate ends.
        pen.group({ clip: "M-7,-7 H87 V87 H-7Z" }, () =>
          pen.group({ x: -40, y: -14, scale: 0.56 }, () => drawHorse(pen, horseOf(name!))),
        ),
      ),
  },
  {
    match: /(?:^|\/)horse\/body\/(.+)$/,
    draw: (_, [, name]) =>
      picture(400, 360, (pen) => drawHorse(pen, horseOf(name!)), { bleed: [0, 0, 6, 0] }),
  },
];
