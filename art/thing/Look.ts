/** How one thing looks: a drawing in a box of 100 around 0, 0. */
import { type Picture, picture } from "../Picture";
import type { Material, Pen } from "../pen";
import type { Glyph } from "./glyphs";
import type { OwnThing } from "./own";
import { strike } from "./strike";

export type Look = (pen: Pen) => void;

/** A glyph struck from a material. */
export const struck =
  (material: Material, shape: Glyph | OwnThing): Look =>
  (pen) =>
    strike(pen, shape, 0, 0, 100, material, { outline: 4 });

/** A thing with a smaller one before its lower left corner, which says what it is for; the count takes the right one. */
export const marked =
  (thing: Look, mark: Look): Look =>
  (pen) => {
    pen.put(5, -6, 0.94, thing);
    pen.put(-24, 24, 0.58, mark);
  };

/** Pictures of this atlas stand beside numbers and within texts. */
const SMALL = /common\/atlas\/item\//;

/** A look as it lies in an item cell, or half as large where its path says so. */
export function pictureOf(path: string, look: Look): Picture {
  const size = SMALL.test(path) ? 40 : 80;
  return picture(size, size, (pen) => pen.put(size / 2, size / 2, (size - 6) / 100, look), {
    bleed: [4, 4, 4, 4],
  });
}

/** A look for a place where it stands alone. */
export const largePictureOf = (look: Look, size: number): Picture =>
  picture(size, size, (pen) => pen.put(size / 2, size / 2, size / 110, look));
