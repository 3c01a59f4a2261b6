/** What stands behind the ribbon of a result and says which kind it is; the ribbon's middle is the lower edge's. */
import { type Picture, picture } from "../Picture";
import { across, bitten, colours, down, type Pen, rounded } from "../pen";
import { drawDrum } from "../scene/drum";
import { drawBigStar } from "../scene/glory";
import { strike } from "../thing/strike";
import type { Frames } from "./Frames";
import { CINNABAR, GOLD, IRON, SLATE, type Tones } from "./glory";

/**
 * Light, middle, dark, like the tones of glory; the cauldron reads them by index to shade its
 * bowl.
 */
const JADE: Tones = [colours.jade3, colours.jade5, colours.jade7];
const gold = down(...GOLD);

/** Two war pennants with flame edges that lean away from the middle. */
function pennants(pen: Pen, x: number, y: number, rotate: number, scale: number, cloth: Tones, hem = GOLD) {
  const flame =
    "M0,-246 C36,-244 70,-226 116,-226 L96,-208 L104,-194 L78,-186 L82,-168 L56,-166 L56,-146 L32,-150 L26,-128 L0,-136Z";
  // Drawn on the right and mirrored at x 0, so the origin must already be the crest's middle. Up
  // is negative y, and a positive `rotate` leans the right pennant outwards.
  pen.mirrored(0, () =>
    pen.group({ x, y, rotate, scale }, () => {
      pen.cord("M0,0 V-250", "#B57B3D", 5, 7);
      pen.path(flame, down(...hem), { width: 4 });
      // The cloth is smaller than the flame under it, and what stays uncovered of that is the
      // metal hem.
      pen.path("M3,-238 C30,-236 56,-222 88,-219 C64,-190 36,-166 3,-149Z", down(...cloth), { width: 2 });
      pen.path("M0,-282 L9,-256 L0,-246 L-9,-256Z", across("#FFFFFF", "#7C919A"), { width: 3.5 });
    }),
  );
}

/** Solid clouds at the crest's foot. */
function puffs(pen: Pen, tones: Tones, curls: string): void {
  // Placed 168 from the middle and mirrored, so one cloud serves both sides.
  pen.mirrored(0, () =>
    pen.group({ x: 168, y: -50, scale: 0.9 }, () => {
      pen.path(
        "M-70,14 C-92,10 -88,-24 -62,-22 C-62,-54 -16,-62 -4,-34 C12,-52 48,-44 46,-16 C66,-26 82,-12 78,0 C92,0 104,-4 114,-14 C112,10 92,18 70,18Z",
        down(...tones),
        { width: 4 },
      );
      pen.line(
        "M-24,-6 C-50,-6 -50,-36 -30,-36 C-16,-34 -18,-18 -30,-21 M28,2 C6,2 6,-26 22,-26 C34,-24 32,-12 23,-13",
        { stroke: curls },
      );
    }),
  );
}

/**
 * Thing, x, y, size and turn. The list is painted from first to last, so the coins lie behind and
 * the upright ingot at the end is in front.
 */
const HEAP = [
  ["coin", -96, -116, 44, 0],
  ["coin", 96, -116, 44, 0],
  ["coin", -50, -160, 50, 0],
  ["coin", 50, -160, 50, 0],
  ["coin", 0, -150, 60, 0],
  ["yuanbao", 0, -182, 112, 0],
  ["yuanbao", -58, -128, 84, -16],
  ["yuanbao", 60, -128, 84, 16],
  ["yuanbao", 0, -124, 88, 0],
] as const;

/** A bronze cauldron heaped with ingots and coins. */
function cauldron(pen: Pen): void {
  // Handles and heap come before the bowl, which then hides their lower ends; painted later, they
  // would seem to float in front of it.
  pen.mirrored(0, () => pen.cord("M110,-52 C156,-52 160,-104 122,-96", GOLD[1], 9, 7));
  for (const [thing, x, y, size, rotate] of HEAP)
    pen.group({ x, y, rotate }, () => strike(pen, thing, 0, 0, size));
  // Dark at both sides with the light at 0.3: this makes the flat shape look round, lit from the
  // left.
  const bronze = across(JADE[2], [JADE[0], 0.3], [JADE[1], 0.65], JADE[2]);
  pen.path("M-112,-92 C-124,-30 -84,10 0,10 C84,10 124,-30 112,-92Z", bronze, { width: 5 });
  pen.mirrored(0, () =>
    pen.line("M34,-50 V-74 H66 V-56 H48 V-64 M76,-50 V-74 H102 V-56 H88 V-64", {
      stroke: colours.gold4,
      width: 3.5,
    }),
  );
  pen.circle(0, -60, 17, gold, { width: 3.5 });
  pen.circle(0, -60, 8, down(...CINNABAR), { width: 2 });
  // The rim goes from -108 to -86 and so covers the bowl's upper edge at -92.
  pen.path(rounded(-126, -108, 252, 22, 8), gold, { width: 4.5 });
}

/** A jade tablet of office between golden wings. */
function tablet(pen: Pen): void {
  // Four feathers on each side, turned from 22 to -42 degrees, each overlapping the one before.
  // The tablet is painted afterwards and hides their roots at x 50.
  pen.mirrored(0, () => {
    for (const [rotate, scale] of [
      [22, 0.8],
      [2, 0.95],
      [-20, 1.05],
      [-42, 1],
    ] as const)
      pen.group({ x: 50, y: -110, rotate, scale }, () => {
        pen.path("M0,-22 C50,-40 110,-30 164,-44 C150,4 70,30 0,22Z", gold, { width: 4 });
        pen.line("M20,0 C60,0 100,-8 132,-22", { stroke: GOLD[2], width: 2.5 });
      });
  });
  // Gold first, then a jade face 16 narrower on each side at the shoulders, which leaves a golden
  // frame.
  pen.path("M0,-292 L88,-244 L80,-20 H-80 L-88,-244Z", gold, { width: 5 });
  pen.path("M0,-274 L72,-235 L66,-20 H-66 L-72,-235Z", down(...JADE), { width: 2.5 });
  pen.path(bitten(-52, -204, 104, 116, 12), down(...CINNABAR), { stroke: colours.gold4, width: 4 });
  pen.circle(0, -236, 11, down(...CINNABAR), { stroke: colours.gold4, width: 3 });
  pen.text("升", 0, -148, {
    size: 76,
    serif: true,
    align: "center",
    fill: down("#FFFFFF", "#F0B048"),
    outline: 6,
  });
}

/** A cracked shield before two broken blades. */
function brokenShield(pen: Pen): void {
  // The blades come first, so that the shield covers their lower ends. Leaning by 34 degrees, the
  // hilts stick out above its edge on both sides.
  pen.mirrored(0, () =>
    pen.group({ x: 60, y: -180, rotate: 34 }, () => {
      pen.path("M-14,60 V-30 H14 V60Z", across(...IRON), { width: 4 });
      pen.cord("M0,-44 V-92", "#4A3A40", 9, 7);
      pen.path(rounded(-32, -46, 64, 18, 8), down(...IRON), { width: 4 });
      pen.circle(0, -100, 10, down(...IRON), { width: 3.5 });
    }),
  );
  pen.circle(0, -120, 104, down(...IRON), { width: 5 });
  pen.circle(0, -120, 84, down(...SLATE), { width: 3 });
  // Sixteen studs, one each 22.5 degrees. Their radius of 94 is the middle of the rim between the
  // circles of 104 and 84, so it has to change with them.
  for (let rotate = 0; rotate < 360; rotate += 22.5)
    pen.group({ y: -120, rotate }, () => pen.circle(0, -94, 4.5, IRON[0], { width: 2 }));
  pen.text("敗", 0, -128, { size: 88, serif: true, align: "center", fill: down(...IRON), outline: 6 });
  // The crack is painted last because it runs over rim, face and sign alike.
  pen.path("M44,-216 L52,-184 L38,-168 L58,-150 L52,-116 L70,-152 L54,-170 L70,-184 L68,-202Z", colours.line);
}

/**
 * Sets the origin to the middle of the lower edge, which all drawings here count on: they build
 * upwards into negative y, with 350 of room above and on either side. The clouds follow the
 * drawing, to hide its foot.
 */
const crest = (
  draw: (pen: Pen) => void,
  cloud: Tones = ["#FFFFFF", "#FBE9C0", "#E4BE7E"],
  curls = "#C8944A",
) =>
  picture(700, 350, (pen) =>
    pen.group({ x: 350, y: 350 }, () => {
      draw(pen);
      puffs(pen, cloud, curls);
    }),
  );

/**
 * Without tones the star is left to the default of drawBigStar.
 */
const bigStar = (tones?: Tones): Picture =>
  picture(140, 140, (pen) => pen.put(70, 72, 1.25, () => drawBigStar(pen, tones)));

export const crests: Frames = {
  result_gain: crest((pen) => {
    // The steeper pair comes first, and the pair that leans further overlaps it; the cauldron then
    // covers the feet of both.
    pennants(pen, 52, -60, 14, 0.96, CINNABAR);
    pennants(pen, 72, -28, 44, 0.9, JADE);
    pen.group({ y: -48, scale: 1.06 }, () => cauldron(pen));
  }),
  result_win: crest((pen) => {
    pennants(pen, 92, -26, 35, 0.98, CINNABAR);
    pen.group({ y: -124, scale: 0.86 }, () => drawDrum(pen));
  }),
  result_levelUp: crest((pen) => {
    pennants(pen, 70, -40, 26, 1, CINNABAR);
    tablet(pen);
  }),
  result_defeat: crest(
    (pen) => {
      // The hem is iron here in place of the default gold, to go with the slate cloth.
      pennants(pen, 70, -20, 52, 0.92, SLATE, IRON);
      brokenShield(pen);
    },
    ["#A9B7BA", "#7C8C90", "#4D5E66"],
    SLATE[1],
  ),
  star_big: bigStar(),
  star_big_empty: bigStar(SLATE),
};
