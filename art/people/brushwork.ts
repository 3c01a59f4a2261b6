/**
 * Figures are written down as shapes: `fill path; fill path; …`, in drawing order.
 *
 * The fill is a letter of the figure's palette. After it may stand the width of the line around the shape
 * (4.5 if absent, 0 for none), `*` to draw it mirrored as well, and `%40` for an opacity of 40 in a hundred.
 */
import type { Paint, Pen } from "../pen";

/** Black of the brush line around whoever acts. */
export const outline = "#1A1418";

/** A letter's fill and line; a letter without a fill only draws a line. */
export type Palette = Record<string, { fill?: Paint; stroke?: Paint }>;

const entry = /^(\S)([\d.]*)(\*?)(?:%(\d+))?\s+(.+)$/s;

/** Draws such shapes; `middle` is the upright line at which they are mirrored. */
export function brush(pen: Pen, shapes: string, palette: Palette, middle = 100): void {
  for (const shape of shapes.split(";")) {
    if (!shape.trim()) continue;
    const [, letter = "", width, mirrored, opacity, path = ""] = entry.exec(shape.trim()) ?? [];
    const brushes = palette[letter];
    if (!brushes) throw new Error(`not a shape: "${shape.trim().slice(0, 60)}"`);
    const { fill, stroke = outline } = brushes;
    const style = { stroke, width: Number(width || 4.5), opacity: opacity ? Number(opacity) / 100 : 1 };
    const draw = () => pen.path(path, fill, style.width ? style : { opacity: style.opacity });
    if (mirrored) pen.mirrored(middle, draw);
    else draw();
  }
}
