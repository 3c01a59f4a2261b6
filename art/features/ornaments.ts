/** Small pictures of which several features have their own size or words. */
import { centred, picture } from "../Picture";
import { colours, disc, down, type Material, type Paint, rounded } from "../pen";
import { drawGlow, drawHeadline } from "../scene/shapes";
import { strike } from "../thing/strike";

/** A glyph alone, as on a round button. */
export const sign = (glyph: Parameters<typeof strike>[1], material: Material, size = 48) =>
  centred(size, size, (pen) => strike(pen, glyph, 0, 0, size, material), { bleed: [4, 4, 4, 4] });

/** A soft round light; code tints the white one. */
export const softLight = (size: number, colour = "#FFFFFF", opacity = 1) =>
  centred(size, size, (pen) => drawGlow(pen, 0, 0, size / 2, colour, opacity));

/** An event's name in large letters, whose middle lies at the height `y`. */
export const headline = (words: string, width: number, height: number, y: number, size: number) =>
  picture(width, height, (pen) => drawHeadline(pen, words, width / 2, y, size));

/** The medal that carries the level of a ladder's rung. */
export const rungMedal = (size: number, face: Paint, rim: Paint) =>
  picture(size, size, (pen) => {
    const middle = size / 2;
    pen.ink(disc(middle, middle, middle - 3), rim);
    pen.ink(disc(middle, middle, middle - 10), face, 2.5);
  });

/** The ground of a rung's paid rewards. */
export const giltGround = (width: number, height: number, margin = 0) =>
  picture(width, height, (pen) =>
    pen.path(
      rounded(margin, margin, width - 2 * margin, height - 2 * margin, 8),
      down("#FFE9A8", "#E8B85A"),
      { stroke: colours.bronze5, width: 2 },
    ),
  );
