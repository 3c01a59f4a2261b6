import { drawHorse } from "../horse";
import { horseOf } from "../horse/coats";
import type { Pen } from "../pen";
import { drawFigure, type Pose } from "../people/figure";
import { personOf } from "../people/personOf";

// biome-ignore format: a pose reads best as a few rows
const inTheSaddle: Partial<Pose> = {
  belt: [0, -122], lean: 2, nod: -6, tilt: 40,
  // The far leg hides behind the near one.
  legs: [[[10, -90], [20, -70]], [[40, -62], [22, -4]]],
  rearArm: [[-78, -152], [-4, -128]], foreArm: [[88, -172], [84, -232]],
};

/** A general in the saddle, in the horse's box of 400 × 360; he rises 150 above it, his cloak flies out behind. */
export function drawRider(pen: Pen, name: string, horse: string): void {
  drawHorse(pen, horseOf(horse));
  pen.put(256, 218, -0.84, () => drawFigure(pen, personOf(name), { pose: inTheSaddle }));
}
