import { drawHorse } from "../horse";
import { horseOf } from "../horse/coats";
import type { Pen } from "../pen";
import { type Act, drawFigure, type Layer, layersOf, type Pose } from "../people/figure";
import { personOf } from "../people/personOf";

// biome-ignore format: a pose reads best as a few rows
const inTheSaddle: Partial<Pose> = {
  belt: [0, -122], lean: 2, nod: -6, tilt: 40,
  // The far leg hides behind the near one.
  legs: [[[10, -90], [20, -70]], [[40, -62], [22, -4]]],
  rearArm: [[-78, -152], [-4, -128]], foreArm: [[88, -172], [84, -232]],
};

const riding: Act = { pose: inTheSaddle };
/** Where the rider's origin lies in the horse's box, and how large he is beside the horse; he looks left like it. */
const SADDLE = { x: 256, y: 218, scale: -0.84 };

/** A general in the saddle, in the horse's box of 400 × 360; he rises 150 above it, his cloak flies out behind. */
export function drawRider(pen: Pen, name: string, horse: string): void {
  drawHorse(pen, horseOf(horse));
  pen.put(SADDLE.x, SADDLE.y, SADDLE.scale, () => drawFigure(pen, personOf(name), riding));
}

/** A rider whose cloak moves, in two parts with his own origin: the cloak, and all in front of it. */
export function riderInParts(name: string) {
  const part = (parts: Layer[]) => (pen: Pen) => {
    const drawn = layersOf(personOf(name), riding);
    pen.put(0, 0, SADDLE.scale, () => {
      for (const layer of parts) drawn[layer](pen);
    });
  };
  return { cloak: part(["cloak"]), rider: part(["hair", "legs", "trunk", "head", "hands"]) };
}
