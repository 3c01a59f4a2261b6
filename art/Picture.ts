/** What every drawn picture is, and the short way to make one with a pen. */
import { Pen } from "./pen";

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

/** `picture(116, 116, (pen) => pen.circle(58, 58, 40, colours.gold4))` */
export function picture(
  width: number,
  height: number,
  draw: (pen: Pen) => void,
  more: Pick<Picture, "bleed" | "insets"> = {},
): Picture {
  return { width, height, draw: (context) => draw(new Pen(context)), ...more };
}
