/** Colours and gradients that a shape is filled with. */
import { fade } from "./colours";
import type { Box } from "./shapes";

/** A colour alone (spread evenly), or with its place from 0 to 1 and its opacity. */
export type Stop = string | [colour: string, place?: number, opacity?: number];

/** Makes the canvas's gradient for a shape with these bounds. */
export interface Gradient {
  (context: CanvasRenderingContext2D, box: Box): CanvasGradient;
  /** Wants a box of 1 × 1 that is stretched over the shape: rings become ellipses in a long shape. */
  stretched?: boolean;
}

export type Paint = string | Gradient;

function filled(gradient: CanvasGradient, stops: Stop[]): CanvasGradient {
  stops.forEach((stop, index) => {
    const [colour, place = index / Math.max(1, stops.length - 1), opacity] =
      typeof stop === "string" ? [stop] : stop;
    gradient.addColorStop(place, opacity === undefined ? colour : fade(colour, opacity));
  });
  return gradient;
}

/** From the upper edge of the shape to the lower one; light comes from above. */
export const down =
  (...stops: Stop[]): Gradient =>
  (context, { y, height }) =>
    filled(context.createLinearGradient(0, y, 0, y + height), stops);

/** From left to right. */
export const across =
  (...stops: Stop[]): Gradient =>
  (context, { x, width }) =>
    filled(context.createLinearGradient(x, 0, x + width, 0), stops);

/** From the upper left corner to the lower right one; the other two corners share the middle colour. */
export const diagonal =
  (...stops: Stop[]): Gradient =>
  (context, { x, y, width, height }) => {
    const [across, along] = [1 / (width || 1), 1 / (height || 1)];
    const length = 2 / (across * across + along * along);
    return filled(context.createLinearGradient(x, y, x + across * length, y + along * length), stops);
  };

/** Around a point of the shape: place and radius are parts of its size, so 0.5, 0.5 is the middle. For fills only. */
export const radial = (cx: number, cy: number, r: number, ...stops: Stop[]): Gradient =>
  Object.assign(
    (context: CanvasRenderingContext2D) => filled(context.createRadialGradient(cx, cy, 0, cx, cy, r), stops),
    { stretched: true },
  );

/** From the middle of the shape to its edge. */
export const glow = (...stops: Stop[]): Gradient => radial(0.5, 0.5, 0.5, ...stops);

/** From one point of the drawing to another, whatever the shape. */
export const between =
  (x1: number, y1: number, x2: number, y2: number, ...stops: Stop[]): Gradient =>
  (context) =>
    filled(context.createLinearGradient(x1, y1, x2, y2), stops);
