/** The drill ground with the standards of the four fight types, and the strategist's study. */
import { type Picture, picture, standing } from "../../Picture";
import { box, disc, down, type Pen, rounded, times } from "../../pen";
import {
  drawBrazier,
  drawClouds,
  drawFlame,
  drawGlow,
  drawLantern,
  drawMist,
  drawMotes,
  drawPavilion,
  drawRidge,
  drawSun,
  tone,
} from "../../scene/shapes";
import { largePictureOf } from "../../thing/Look";
import { strike } from "../../thing/strike";
import { headline } from "../ornaments";
import { drawPillars, drawRoom, drawTable } from "./rooms";

/** Sign and cloth of each fight type. */
const STANDARDS = [
  ["盾", "#5B86B8", "#1F3660"],
  ["剑", "#D4593F", "#6A1812"],
  ["弓", "#5FA06A", "#1C4A2E"],
  ["扇", "#9A78B8", "#40285E"],
] as const;

/** The cloth on which an equipped tactic hangs. */
export function standard(fightType: number): Picture {
  // Fight types count from one: 3 takes index 2, the bow. For 0 or 5 the index finds nothing and
  // the first standard is used.
  const [sign, light, dark] = STANDARDS[fightType - 1] ?? STANDARDS[0];
  return picture(160, 260, (pen) => {
    pen.ink("M14,38 H146 V254 L80,228 L14,254Z", down(light, dark), 4);
    pen.stroke("M21,46 V244 L80,221 L139,244 V46", "#EBC673", 2);
    // The rod spans 32 to 44 and so covers the cloth's upper edge at 38; the disc with the sign
    // covers the rod in turn.
    pen.ink(rounded(4, 32, 152, 12, 6), tone("gold"), 3);
    pen.ink(disc(80, 34, 28), tone("gold"), 3);
    pen.circle(80, 34, 22, dark);
    pen.text(sign, 80, 33, { size: 30, serif: true, align: "center", fill: "#FFF3D2" });
  });
}

function drawDrillGround(pen: Pen): void {
  // The sky's last colour is reached at 0.8 of 700, at y = -140, so it is brightest just above the
  // ground, which starts at -130 and covers the rest.
  pen.rectangle(-375, -700, 750, 700, down("#142B35", ["#2B5560", 0.4], ["#C98A5A", 0.66], ["#F6D9A0", 0.8]));
  drawSun(pen, -210, -340, 52);
  drawClouds(pen, [
    [-300, -385, 0.7],
    [170, -380, 0.8, -1],
    [-60, -560, 0.9],
  ]);
  // The peaks of a ridge count from the left, while this picture counts from its middle. The shift
  // by -375 brings them together: the peak at 260 stands at -115.
  pen.put(-375, 0, 1, () => {
    drawRidge(pen, {
      seed: 4,
      y: -130,
      peaks: [
        [60, 190, 100],
        [260, 140, 110],
        [520, 210, 120],
        [700, 160, 90],
      ],
      colour: "#4F7178",
      foot: 0.5,
    });
  });
  pen.rectangle(-375, -130, 750, 130, down("#B89A62", "#5E4526"));
  // `x ? 0.9 : 1.3` makes the pavilion at 0 the large one, so the middle one must stay at exactly
  // 0.
  for (const x of [-345, -172, 0, 172, 345]) pen.put(x, -112, x ? 0.9 : 1.3, drawPavilion);
  drawMist(pen, -120, 0.2);
  for (const x of [-344, 344]) pen.put(x, -14, 0.7, drawBrazier);
}

/** The drill ground, with the poles of the standards. */
function drawParade(pen: Pen): void {
  drawDrillGround(pen);
  // The poles stand midway between the pavilions. Tip and base come after the pole and cover its
  // ends: the tip reaches down to -310 over an end at -316, the base spans -28 to -6 over one at
  // -20.
  for (const x of [-258, -86, 86, 258]) {
    pen.cord(`M${x},-20 V-316`, "#6A3F18", 8);
    pen.ink(`M${x},-350 l11,28 -11,12 -11,-12Z`, tone("steel"), 3);
    pen.ink(`M${x - 26},-6 l8,-22 h36 l8,22Z`, tone("stone"), 3);
  }
}

/** An open roll of bamboo slips, in a box of 100. */
function drawBook(pen: Pen): void {
  // Eight slips of 10 fill -40 to 40. The distance from 3.5 lowers the outer ones, from -29.5 in
  // the middle to -26.5 at the ends, which bends the roll; the red threads bend the same way. The
  // remainder by 3 varies the length of the writing.
  for (const i of times(8)) {
    const x = 10 * i - 40;
    pen.ink(rounded(x, -30 + Math.abs(i - 3.5), 10, 60, 2), down("#F8E6B0", "#C99A52"), 1.6);
    pen.stroke(`M${x + 5},-14 v5 m0,4 v${3 + (i % 3) * 2} m0,4 v5`, "#3A2918", 2.4, 0.8);
  }
  pen.stroke("M-40,-19 Q0,-25 40,-19 M-40,25 Q0,19 40,25", "#B9321F", 1.8);
  pen.mirrored(0, () => pen.ink(rounded(-51, -32, 13, 70, 5), tone("wood"), 2));
  pen.put(0, -1, 1, () => {
    pen.ink(disc(0, 0, 13), "#FFF6D2", 1.6);
    strike(pen, "yin-yang", 0, 0, 23, "dark", { outline: 0 });
  });
}

/**
 * Drawn around its own centre, which `drawStudy` puts on the wall. The view is clipped to the
 * round, and the frame follows outside the clip, or its outer half would be cut away.
 */
function drawMoonWindow(pen: Pen): void {
  pen.within(disc(0, 0, 250), () => {
    pen.rectangle(-250, -250, 500, 500, down("#141A3A", "#35508A", "#7FA5B8"));
    drawMotes(pen, 3, 50, [-250, -250, 500, 300], "#FFFFFF");
    drawGlow(pen, -90, -110, 150, "#FFF6D2", 0.6);
    pen.circle(-90, -110, 56, down("#FFFBEA", "#F2E0A8"));
    pen.put(-250, 0, 1, () =>
      drawRidge(pen, {
        seed: 7,
        y: 250,
        peaks: [
          [80, 190, 90],
          [260, 140, 90],
          [420, 230, 90],
        ],
        colour: "#1F3A52",
        foot: 0.9,
      }),
    );
  });
  pen.cord(disc(0, 0, 250), "#6A3F18", 18, 7);
  pen.stroke(disc(0, 0, 250), "#EBC673", 2);
}

function drawStudy(pen: Pen): void {
  drawRoom(pen, 1070, 150, ["#0C1418", "#1B3038", "#2B4750"], ["#6A4A2C", "#24160B"]);
  // At 0.94 the radius of 250 becomes 235, so the window ends at -175, above the wall's foot at
  // -150.
  pen.put(40, -410, 0.94, drawMoonWindow);
  drawPillars(pen, 356, 150);
  pen.put(-296, -760, 1, () => drawLantern(pen, 40));
  pen.cord("M-296,-1070 V-760", "#8A5A28", 2, 2);
  pen.ink("M-330,-116 H330 L372,-14 H-372Z", down("#417F77", "#1F4C49"), 3);
  pen.stroke("M-320,-106 H320 L354,-24 H-354Z", "#EBC673", 2, 0.7);
  // The table's upper face now lies between -224 and -200. The book's lower edge, at about -207,
  // and the candle's, at -218, rest on it, so the three must be moved together.
  pen.put(160, -84, 1, drawTable);
  pen.put(160, -272, 1.7, drawBook);
  pen.ink(box(278, -262, 14, 44), tone("cloth"), 3);
  // The flame sits at the middle of the candle's upper edge: 278 + 14 / 2 = 285.
  pen.put(285, -262, 0.5, drawFlame);
}

/**
 * `drill_ground` is the bare place and `parade` the same with poles for the standards. `book` has
 * to stay, since `index.ts` falls back on it for names it does not know.
 */
export const warfare: Record<string, Picture> = {
  drill_ground: standing(750, 700, drawDrillGround),
  parade: standing(750, 700, drawParade),
  study: standing(750, 1070, drawStudy),
  study_headline: headline("运筹帷幄", 460, 130, 62, 92),
  book: largePictureOf(drawBook, 280),
};
