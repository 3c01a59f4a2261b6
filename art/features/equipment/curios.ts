/** Where treasures stand: the treasury, its niches, the showcase, and the shop of the appraiser. */
import { type Picture, picture, standing } from "../../Picture";
import { bitten, box, disc, down, type Material, type Pen, radial, rounded, times } from "../../pen";
import {
  drawCauldron,
  drawGlint,
  drawGlints,
  drawGlow,
  drawHoard,
  drawLantern,
  drawPedestal,
  drawRays,
  tone,
} from "../../scene/shapes";
import type { Glyph } from "../../thing/glyphs";
import { largePictureOf } from "../../thing/Look";
import { strike } from "../../thing/strike";
import { headline } from "../ornaments";
import { drawPillars, drawRoom, drawTable } from "./rooms";

/** Quality → its edge, its light and its shade. */
const LIGHTS: Record<number, [string, string, string]> = {
  2: ["#A6EBA0", "#5FB06C", "#173A25"],
  3: ["#B4D8FF", "#5590D9", "#162C52"],
  4: ["#DCC3FF", "#9569D6", "#2C1852"],
  5: ["#FFD69A", "#E99544", "#52260A"],
  8: ["#FFB9A0", "#DF5442", "#4A0C0B"],
};

/** A lit niche of the cabinet, with a stand and a board for the name. */
export function niche(quality: number): Picture {
  // The quality must be a key of LIGHTS, that is 2, 3, 4, 5 or 8. The `!` merely quiets the
  // compiler; for another number the destructuring throws.
  const [edge, light, shade] = LIGHTS[quality]!;
  const arch = "M14,196 V48 Q14,34 30,32 Q34,14 52,14 H176 Q194,14 198,32 Q214,34 214,48 V196Z";
  return picture(228, 250, (pen) => {
    pen.ink(bitten(2, 2, 224, 246, 10), down("#7A4524", "#3A1E10"), 3);
    pen.ink(arch, radial(0.5, 0.42, 0.7, light, shade), 3);
    // The rays reach 150 from their centre, beyond the arch, so they are clipped to it. The arch
    // is then traced again in the edge colour, over the ends of the rays.
    pen.within(arch, () => drawRays(pen, 114, 98, 150, edge, 0.3, 14));
    pen.stroke(arch, edge, 2, 0.9);
    pen.ink("M58,176 H170 L160,186 L168,196 H60 L68,186Z", tone("darkWood"), 2.5);
    pen.ellipse(114, 174, 62, 8, tone("gold"), { width: 2.5 });
    pen.path(bitten(14, 203, 200, 37, 6), down("#24130C", "#160C08"), { stroke: "#B57B36", width: 1.5 });
  });
}

/** The head of a treasure's own dialog. */
export function showcase(quality: number): Picture {
  const [edge, light, shade] = LIGHTS[quality]!;
  // `standing` puts 0, 0 at the middle of the lower edge, as `drawRoom` and `drawPillars` expect;
  // `niche` above counts from its upper left corner instead.
  return standing(678, 440, (pen) => {
    drawRoom(pen, 440, 110, ["#0C1418", shade, shade], ["#3A2A20", "#140C08"]);
    drawGlow(pen, 0, -220, 300, light, 0.9);
    drawRays(pen, 0, -220, 340, edge, 0.45, 20);
    drawGlints(pen, quality, 18, [-280, -360, 560, 260], edge);
    drawPillars(pen, 328, 90);
    pen.put(0, -92, 0.62, () => drawPedestal(pen, quality));
  });
}

// biome-ignore format: the things of a shelf read best in a row
const ANTIQUES: [Material, Glyph][] = [
  ["blue", "jug"], ["jade", "teapot"], ["gold", "lyre"], ["paper", "tied-scroll"], ["red", "lotus-flower"],
  ["gold", "mirror-mirror"], ["jade", "gem-pendant"], ["wood", "horse-head"], ["iron", "relic-blade"],
];

/** A cabinet of so many compartments of 104, each with an antique. */
function drawCabinet(pen: Pen, columns: number, rows: number): void {
  // The frame is 6 wider than the compartments on each side, so a cabinet placed at y has its
  // lower edge at y + 6.
  pen.ink(
    box(-52 * columns - 6, -104 * rows - 6, 104 * columns + 12, 104 * rows + 12),
    down("#7A4524", "#4A2812"),
  );
  for (const i of times(columns * rows)) {
    // The upper left corner of a compartment. Columns are centred on 0 and rows are filled from
    // the bottom up: with 7 columns, i = 8 gives x = 104 - 364 = -260 and y = -208, the second
    // row.
    const [x, y] = [104 * (i % columns) - 52 * columns, -104 * Math.floor(i / columns + 1)];
    // Steps of 4 through nine antiques share no factor with 9, so nine compartments in a row show
    // nine different things. In the cabinet of 3 × 1 the indices are 1, 5 and 0: teapot, mirror
    // and jug. With 7 columns the neighbour above is 28 further, which is the next antique in the
    // list.
    const [material, shape] = ANTIQUES[(i * 4 + rows) % ANTIQUES.length]!;
    pen.ink(bitten(x + 6, y + 6, 92, 92, 10), radial(0.5, 0.6, 0.7, "#6A3A1C", "#1C0E08"), 2);
    strike(pen, shape, x + 52, y + 60, 64, material, { outline: 2 });
  }
}

function drawTreasury(pen: Pen): void {
  drawRoom(pen, 520, 44, ["#2A0E0C", "#5A1E14", "#8E3A1C"], ["#5E2A16", "#24100A"]);
  drawRays(pen, 0, -100, 420, "#FFD98A", 0.5, 24);
  // One side is drawn and the other mirrored. At 0.6 the three columns are 187 wide, so around
  // -282 they reach from the wall's outer edge at -375 to about -188.
  pen.mirrored(0, () => {
    pen.put(-282, -46, 0.6, () => drawCabinet(pen, 3, 1));
    pen.cord("M-196,-520 V-250", "#8A5A28", 2, 2);
    pen.put(-196, -250, 0.8, drawLantern);
    pen.put(-128, -14, 1, () => drawHoard(pen, 3, 40));
  });
  // The cauldron follows the hoards, so that it stands before them where they meet.
  pen.put(0, -16, 1.4, drawCauldron);
  drawGlints(pen, 9, 14, [-220, -240, 440, 200]);
}

/** A vase fresh from the earth: light breaks through its crust. In a box of 100. */
function drawCurio(pen: Pen): void {
  const vase =
    "M-17,-44 Q-8,-32 -14,-22 C-44,-12 -42,24 -17,40 L-21,48 H21 L17,40 C42,24 44,-12 14,-22 Q8,-32 17,-44Z";
  // The handles come first and the vase covers their inner ends.
  pen.mirrored(0, () => pen.cord("M-13,-32 C-34,-40 -36,-20 -26,-15", "#F0BE52", 3.5, 3.5));
  pen.path(vase, radial(0.4, 0.4, 0.7, "#F2FFF6", ["#7CCDAA", 0.5], "#1F6E5C"));
  // Band, pattern and crust are drawn wider than the vase, from -44 to 44, and the clip gives them
  // its shape.
  pen.within(vase, () => {
    pen.ink(box(-44, -8, 88, 13), tone("gold"), 1.5);
    for (const i of times(6)) pen.stroke(`M${13 * i - 37},2 v-7 h8 v4 h-4`, "#8C2317", 1.3);
    pen.ink(
      "M-44,14 L-24,12 L-16,24 L-2,17 L8,27 L18,8 L28,11 L31,-8 L44,-12 V52 H-44Z",
      down("#9A7A52", "#4A3420"),
      1.8,
    );
    pen.stroke("M-16,24 l-3,10 l7,7 M8,27 l4,11 M18,8 l6,15 l8,2", "#FFF3B0", 1.6);
  });
  // The outline alone, without a fill. It waits until now because the band and the crust would
  // have painted over its inner half.
  pen.ink(vase, undefined, 2.4);
  pen.ink(rounded(-21, -49, 42, 7, 3), tone("gold"), 2);
  drawGlint(pen, -17, -13, 8);
}

function drawCurioShop(pen: Pen): void {
  drawRoom(pen, 1070, 150, ["#160A08", "#3A1A12", "#6A3018"], ["#6A4A2C", "#24160B"]);
  // 156 above the lower edge less the frame's 6 sets the cabinet exactly on the wall's foot at
  // -150.
  pen.put(0, -156, 1, () => drawCabinet(pen, 7, 4));
  // A veil over the wall and the cabinet down to the floor's edge. It has to lie after the cabinet
  // and before pillars, lantern and table, which thereby stand out in full colour.
  pen.rectangle(-375, -1070, 750, 920, "#160A08", 0.4);
  drawPillars(pen, 360, 150);
  pen.cord("M-296,-1070 V-760", "#8A5A28", 2, 2);
  pen.put(-296, -760, 1, () => drawLantern(pen, 40));
  pen.ink(disc(0, -66, 350, 52), down("#B9321F", "#5A120E"), 3);
  pen.stroke(disc(0, -66, 326, 42), "#EBC673", 2, 0.7);
  drawGlow(pen, 160, -330, 260, "#FFD98A", 0.8);
  pen.put(160, -84, 1, drawTable);
}

/**
 * The keys are the last part of a picture's path, looked up in `index.ts`. `curio` is drawn in
 * units of a box of 100 and enlarged to 280.
 */
export const curios: Record<string, Picture> = {
  treasury: standing(750, 520, drawTreasury),
  curio_shop: standing(750, 1070, drawCurioShop),
  curio_shop_headline: headline("慧眼识珍", 460, 130, 62, 92),
  curio: largePictureOf(drawCurio, 280),
};
