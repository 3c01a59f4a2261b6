/** The talents: a sign for each, and the frames of their qualities. */
import arrow from "virtual:icon/broadhead-arrow";
import eagle from "virtual:icon/eagle-head";
import wingfoot from "virtual:icon/wingfoot";
import { picture } from "../../Picture";
import { bitten, colours, type Drawing, disc, down, qualities, radial, times } from "../../pen";
import { drawGlint, tone } from "../../scene/shapes";
import type { Glyph } from "../../thing/glyphs";
import { strike } from "../../thing/strike";

/** Three for each fight type, in the order of their slots. */
const SIGNS: Glyph[][] = [
  ["tiger-head", "shield-bash", "flying-flag"],
  ["crossed-swords", "fire", "fist"],
  [wingfoot, eagle, arrow],
  ["scroll-unfurled", "yin-yang", "compass"],
];

/** Twice as large as in a slot, since the comparison shows them so. */
const large = (size: number, draw: Drawing) =>
  picture(2 * size, 2 * size, (pen) => pen.put(size, size, 2, draw), { bleed: [8, 20, 8, 8] });

/** The sign of a talent, from 1, in ivory: it shows on every quality. */
export const talentSign = (number: number) =>
  large(54, (pen) =>
    strike(pen, SIGNS.flat()[number - 1] ?? "rune-stone", 0, 0, 50, ["#FFFFFF", "#FFF3D2", "#E3BE78"], {
      outline: 2.4,
    }),
  );

/** From orange on a frame is gilded, from red on it has a jewel. */
export const starFrame = (quality: number) =>
  large(92, (pen) => {
    const { edge, plate } = qualities[quality]!;
    pen.circle(0, 0, 43, colours.line);
    pen.circle(0, 0, 40.5, down(edge[0]!, edge[1]!));
    pen.circle(0, 0, 35, colours.line);
    pen.circle(0, 0, 33.5, radial(0.5, 0.25, 0.85, ...plate));
    if (quality >= 5) pen.cord(disc(0, 0, 44), tone("gold"), 3.5, 3.5);
    if (quality >= 8) pen.ink("M-13,-41L0,-52L13,-41L0,-32Z", down(edge[0]!, edge[1]!), 3);
  });

/** A slot that waits for its talent. */
export const socket = large(92, (pen) => {
  pen.wash(disc(0, 0, 40), "#0A0F22", 0.85);
  for (const dash of times(16)) pen.put(0, 0, 1, () => pen.stroke("M-4,-38H4", "#7C86B8", 2.5), dash * 22.5);
  drawGlint(pen, 0, 0, 18, "#4A5486");
});

/** The mark of a fight type in the quality of its weakest talent; 0 is unlit. */
export const lozenge = (quality: number) =>
  picture(100, 100, (pen) => {
    const [light, dark] = quality ? qualities[quality]!.edge : ["#7A7C84", "#373638"];
    pen.group({ x: 50, y: 50, rotate: 45 }, () => {
      pen.path(bitten(-35, -35, 70, 70, 9), colours.line);
      pen.path(bitten(-32, -32, 64, 64, 8), down(light!, dark!));
      pen.ink(bitten(-26, -26, 52, 52, 6), down(colours.ink6, "#101C22"), 2);
    });
  });
