/** What every drawn picture is, and the short ways to make one with a pen. */
import { type Drawing, Pen } from "./pen";

/** Four distances in design units: left, top, right, bottom. */
export type Sides = [left: number, top: number, right: number, bottom: number];

/** A picture in design units. */
export interface Picture {
  width: number;
  height: number;
  /** Draws on a canvas that is already scaled and moved to the picture's upper left corner, y down. */
  draw(context: CanvasRenderingContext2D): void;
  /** How far the drawing reaches beyond its box: shadows, helmets over a frame. */
  bleed?: Sides;
  /** Nine-slice insets; a picture without them is never stretched. */
  insets?: Sides;
  /** How it looks when it cannot be used; without one it only loses its colours. */
  grey?: Picture;
}

type Edges = Pick<Picture, "bleed" | "insets">;

/** `picture(116, 116, (pen) => pen.circle(58, 58, 40, colours.gold4))` */
export function picture(width: number, height: number, draw: Drawing, edges: Edges = {}): Picture {
  return { width, height, draw: (context) => draw(new Pen(context)), ...edges };
}

/** A picture whose drawing has its origin at x, y. */
export const placed = (width: number, height: number, x: number, y: number, draw: Drawing, edges?: Edges) =>
  picture(width, height, (pen) => pen.put(x, y, 1, draw), edges);

/** What is drawn around the middle. */
export const centred = (width: number, height: number, draw: Drawing, edges?: Edges) =>
  placed(width, height, width / 2, height / 2, draw, edges);

/** What stands on the middle of the lower edge. */
export const standing = (width: number, height: number, draw: Drawing, edges?: Edges) =>
  placed(width, height, width / 2, height, draw, edges);

/** A painting that shows its drawing from the height `top` down; `-height` if it counts from the lower edge. */
export const painting = (width: number, height: number, top: number, draw: Drawing) =>
  placed(width, height, 0, -top, draw);
