/** The painting on a door's banner: the landmark stands right of x = 290, the words lie on ink at the left. */
import { down, type Pen } from "../../pen";
import { drawRidge, type Peak } from "../../scene/shapes";

export const width = 646;
export const height = 204;

export interface Door {
  /** From above to below. */
  sky: string[];
  /** The dark behind the words. */
  ink: string;
  paint(pen: Pen): void;
}

// biome-ignore format: x, height, half width
const peaks: Peak[] = [[70, 100, 76], [220, 112, 70], [310, 70, 56], [626, 120, 72]];

/** Far mountains that leave room for the landmark. */
export const drawRange = (pen: Pen, y: number, colour: string) =>
  drawRidge(pen, { seed: y, y, peaks, colour, light: 0.15, fade: 20, foot: 0.2 });

/** Level ground from `y` down. */
export const drawGround = (pen: Pen, y: number, ...stops: string[]) =>
  pen.rectangle(0, y, width, height - y, down(...stops));
