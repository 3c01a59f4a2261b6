/** The small pictures of shops and offers. */
import { picture } from "../../Picture";
import { bitten, box, colours, type Drawing, disc, down, qualities, radial } from "../../pen";
import { drawGlint, drawGlints, drawGlow, drawHoard, drawRays, drawShade, tone } from "../../scene/shapes";
import { struck } from "../../thing/Look";
import { drawHoardOf, drawPresent, drawPurse, drawTreasure, drawVouchers } from "./hoards";

/** A niche of a stall's cabinet, with the slip for a name. */
export const niche = picture(216, 244, (pen) => {
  pen.ink(bitten(1, 1, 214, 242, 12), down("#120E1C", "#2E2238"), 3);
  pen.ink(box(2, 204, 212, 38), down("#B5763F", "#5E3018"), 3);
  pen.ink(bitten(34, 5, 148, 34, 7), tone("cloth"), 2.5);
});

/** The light that falls on goods of a quality. */
export function lightCone(quality: number) {
  const colour = qualities[quality].text;
  return picture(208, 168, (pen) =>
    pen.path("M56,6H152L208,168H0Z", down([colour, 0, 0.42], [colour, 1, 0.04])),
  );
}

/** The tag of a discount, on its thread. */
export const discountTag = (tenths: string) =>
  picture(60, 66, (pen) => {
    pen.stroke("M30,0V16", colours.gold4, 2.5);
    pen.ink("M3,26L18,12H42L57,26V63H3Z", tone("red"), 3);
    pen.circle(30, 20, 3, colours.line);
    pen.text(`${tenths}折`, 30, 44, { size: 27, weight: 800, fill: "#FFF263", align: "center", fit: 48 });
  });

export const tabCaption = (words: string) =>
  picture(140, 44, (pen) =>
    pen.text(words, 70, 22, { size: 30, weight: 700, fill: "#FFF7E4", align: "center", outline: 4 }),
  );

const THEME_SIGNS = ["rally-the-troops", "horseshoe", "tied-scroll", "relic-blade", "shop"] as const;

/** The round button that leads to where a theme's progress is made, from 1. */
export const themeButton = (theme: number) =>
  picture(80, 80, (pen) => {
    pen.ink(disc(40, 40, 38), tone("bronze"), 3);
    pen.ink(disc(40, 40, 32), down(colours.ink5, colours.ink8), 2);
    pen.put(40, 40, 0.46, struck("gold", THEME_SIGNS[theme - 1]));
  });

const RECESSES = [
  ["#4E8A8A", "#16323A"],
  ["#8559C6", "#2A1A4E"],
  ["#D9603A", "#5A120E"],
  ["#4480C9", "#1C3765"],
];

/** A lit recess of one of these colours, with something standing at the height `foot`. */
function recess(width: number, height: number, colour: number, foot: number, draw: Drawing) {
  return picture(width, height, (pen) => {
    const shape = bitten(1, 1, width - 2, height - 2, 8);
    const [x, y] = [width / 2, height * 0.55];
    pen.path(shape, radial(0.5, 0.55, 0.75, ...RECESSES[colour]));
    pen.within(shape, () => {
      drawRays(pen, x, y, height, "#FFE9A8", 0.25 + colour * 0.12, 14);
      drawGlow(pen, x, y, height * 0.56, "#FFD98C", 0.5);
      pen.put(x, foot, 1, () => drawShade(pen, 84, 10));
      pen.put(x, foot, 1, draw);
      pen.path(box(0, height - 42, width, 42), down(["#0C1418", 0, 0], ["#0C1418", 1, 0.85]));
    });
    drawGlint(pen, x + 66, 48, 10);
    pen.ink(shape, undefined, 2.5);
  });
}

/** The hoard of a product, by its rank from 0. */
/** What a card brings at once: a heap of ingots on gold, with room for the words at their right. */
export const prizeBand = (rows: number, size: number) =>
  picture(642, 132, (pen) => {
    pen.ink(bitten(2, 2, 638, 126, 12), down("#FFFBE6", "#F9E2A2", "#E9BE62"), 4);
    pen.within(bitten(8, 8, 626, 114, 10), () => {
      drawRays(pen, 122, 70, 420, "#FFFFFF", 0.7, 28);
      drawGlow(pen, 122, 70, 130, "#FFFFFF", 0.9);
    });
    pen.put(122, 116, 1, () => drawHoard(pen, rows, size));
    drawGlints(pen, rows, 8, [30, 14, 190, 60]);
  });

export const productTile = (ofVouchers: boolean, rank: number) =>
  recess(212, 148, Math.floor(rank / 3), 116, (pen) =>
    pen.put(0, 0, 0.85, () => drawHoardOf(pen, rank, ofVouchers ? drawVouchers : drawHoard)),
  );

const AD_GIFTS: [scale: number, draw: Drawing][] = [
  [1.4, (pen) => drawPurse(pen)],
  [1.25, (pen) => drawPresent(pen, "red")],
  [0.85, drawTreasure],
  [1.25, (pen) => drawPresent(pen, "purple")],
];

/** The gift of an advertisement, from 0. */
export const adGift = (number: number) =>
  recess(230, 238, number, 204, (pen) => pen.put(0, 0, ...AD_GIFTS[number]));
