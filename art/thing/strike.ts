/** Strikes a thing from a material: dark outline, light upper edge, body. */
import icons from "virtual:icons";
import { between, colours, type Material, type Pen } from "../pen";
import type { Glyph } from "./glyphs";
import { type OwnThing, own, type Tones, tonesOf } from "./own";

interface Strike {
  /** Width of the dark outline; 3 if absent, 0 for none. */
  outline?: number;
  outlineColour?: string;
}

/** Glyphs that fill their box more than the others do. */
const SMALLER: Record<string, number> = { wheat: 0.84, "winged-arrow": 0.9, "flying-flag": 0.9 };

const shapes = new Map<string, Path2D>();

function shapeOf(glyph: string): Path2D {
  let shape = shapes.get(glyph);
  if (!shape) {
    shape = new Path2D(icons[glyph] ?? glyph);
    shapes.set(glyph, shape);
  }
  return shape;
}

/** Draws a thing with its middle at x, y; a few things drawn by hand are always the same. */
export function strike(
  pen: Pen,
  glyph: Glyph | OwnThing,
  x: number,
  y: number,
  size: number,
  material: Material | Tones = "gold",
  { outline = 3, outlineColour = "#1A1310" }: Strike = {},
): void {
  const tones = tonesOf(material);
  const byHand = (own as Record<string, (pen: Pen, tones: Tones) => void>)[glyph];
  if (byHand) {
    pen.group({ x: x - size / 2, y: y - size / 2, scale: size / 100 }, () => byHand(pen, tones));
    return;
  }
  const shape = shapeOf(glyph);
  const [light, middle, dark] = tones;
  const wide = size * (SMALLER[glyph] ?? 1);
  const scale = wide / 512;
  const lower = (distance: number, draw: () => void) => pen.group({ y: distance / scale }, draw);
  const box = () => ({ x: 0, y: 0, width: 512, height: 512 });
  pen.group({ x: x - wide / 2, y: y - wide / 2, scale }, () => {
    if (outline)
      lower(1.5, () =>
        pen.shape(shape, box, outlineColour, { stroke: outlineColour, width: (2 * outline) / scale }),
      );
    pen.shape(shape, box, light);
    lower(1.6, () => pen.shape(shape, box, between(0, 20, 0, 492, light, [middle, 0.45], dark)));
  });
}

/** A white glyph without shade, for pictures that code tints. */
export function stencil(pen: Pen, glyph: Glyph | OwnThing, x: number, y: number, size: number): void {
  strike(pen, glyph, x, y, size, ["#FFFFFF", "#FFFFFF", "#FFFFFF"], {
    outline: 2,
    outlineColour: colours.line,
  });
}
