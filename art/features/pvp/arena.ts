/** The contest of lords: an arena at dusk, and the standards that hang on its steps. */
import { painting, picture, placed } from "../../Picture";
import { bitten, box, colours, disc, down, type Pen, rounded, times } from "../../pen";
import {
  drawBrazier,
  drawClouds,
  drawGlow,
  drawLantern,
  drawMotes,
  drawRidge,
  drawWarFlag,
  tone,
} from "../../scene/shapes";
import { metals } from "./podium";

/** Sky that only tall phones see. */
const MORE_SKY = 200;
/** The upper edge of the terrace before the hall, and the lower edge of the picture. */
const FLOOR = 374;
/**
 * The lower terrace, the carpet and the height of the picture are all counted from here: 1204 +
 * 200 = 1404 high.
 */
const FOOT = 1204;

function drawDusk(pen: Pen) {
  // This band ends at 92 and the next begins at 90 in the same tone, #232648, so the sky shows no
  // seam. Both tones have to change together.
  pen.rectangle(0, -MORE_SKY, 750, MORE_SKY + 92, down("#171A36", "#232648"));
  pen.rectangle(0, 90, 750, 360, down("#232648", ["#5A3F68", 0.38], ["#D9775A", 0.8], "#FBD08A"));
  drawMotes(pen, 5, 40, [0, -MORE_SKY, 750, 380], "#FFE7C6", 1.6);
  drawGlow(pen, 375, 300, 400, "#FFD08A", 0.75, 240);
  pen.circle(375, 280, 126, down("#FFF0C0", "#FF9F5A"));
  // The farther, paler ridge is painted before the clouds and the nearer, darker one after them.
  // Its peaks leave the middle open for the sun.
  drawRidge(pen, {
    seed: 21,
    y: 430,
    peaks: [
      [30, 230, 100],
      [160, 130, 70],
      [600, 140, 70],
      [730, 240, 100],
    ],
    colour: "#6A4668",
    foot: 0.25,
    fade: 10,
  });
  drawClouds(pen, [
    [186, 206, 0.46],
    [570, 192, 0.42, -1],
  ]);
  drawRidge(pen, {
    seed: 8,
    y: 450,
    peaks: [
      [-10, 150, 130],
      [760, 160, 130],
    ],
    colour: "#3A2F52",
    foot: 0.2,
  });
}

function drawHipRoof(pen: Pen, y: number, half: number, height: number) {
  pen.group({ y }, () => {
    // The left edge climbs from eave to ridge and the right one comes down again, so back lists
    // the same two control points in reverse. For a half of 168 they are 104.16,-18 and 126,-6
    // when the height is 36. Change both together or the roof turns lopsided.
    const slope = (side: number) => `${side * half * 0.75},-6 ${side * half * 0.62},${-height / 2}`;
    const ridge = half * 0.52;
    const back = `${half * 0.62},${-height / 2} ${half * 0.75},-6`;
    pen.ink(
      `M${-half},-12 C${slope(-1)} ${-ridge},${-height} H${ridge} C${back} ${half},-12 L${half * 0.88},3 H${-half * 0.88}Z`,
      down("#4A4F78", "#20233F"),
    );
    // Ribs count from the middle: rib 4 is upright, the others fan out. With a half of 168 the
    // outermost go from about 77 at the top to 124 at the eave.
    for (const rib of times(9))
      pen.stroke(
        `M${(rib - 4) * half * 0.115},${4 - height} L${(rib - 4) * half * 0.185},0`,
        colours.line,
        2,
        0.3,
      );
    pen.cord(
      `M${-half * 0.58},${-height - 7} L${-ridge},${-height} H${ridge} L${half * 0.58},${-height - 7}`,
      colours.gold4,
      3,
    );
  });
}

/** Open, so that the sun shines through; crossed halberds stand in it. */
function drawChampionsHall(pen: Pen) {
  pen.ink("M-150,0 H150 L164,26 H-164Z", down("#F2D6B4", "#8A7278"), 3);
  pen.mirrored(0, () => {
    for (const x of [56, 104]) pen.ink(box(x, -104, 15, 104), tone("red"), 3);
    pen.cord("M70,-24 H106 M88,-24 V0", "#B9321F", 3);
    pen.put(142, -104, 0.42, drawLantern);
    // The shaft leans by 30 degrees around a point on the middle line, so it and its mirror image
    // cross there.
    pen.group({ y: -46, rotate: 30 }, () => {
      pen.cord("M0,50 V-32", "#A32A1D", 3);
      pen.ink("M0,-56 L6,-34 L0,-26 L-6,-34Z", "#F4FAFA", 2.4);
    });
    pen.put(184, 24, 0.96, drawWarFlag);
    pen.put(228, 24, 0.62, drawBrazier);
  });
  pen.ink(box(-122, -106, 244, 16), down("#2F6A6A", "#1F4649"), 3);
  drawHipRoof(pen, -104, 168, 36);
  // The upper storey spans -160 to -140 and so stands exactly on the lower ridge, at -104 - 36.
  // The upper roof follows it and hides its top.
  pen.ink(box(-64, -160, 128, 20), tone("red"), 3);
  drawHipRoof(pen, -156, 104, 30);
}

function drawTerrace(pen: Pen, y: number, height: number, light: string, dark: string) {
  pen.rectangle(0, y, 750, height, down(light, dark));
  pen.rectangle(0, y, 750, 10, "#E9C9A0", 0.55);
  pen.rectangle(0, y + 10, 750, 16, down(["#000000", 0, 0.35], ["#000000", 1, 0]));
  // Only whole courses of 44 are drawn. The upper terrace is 402 high and gets 9, the last of
  // which ends at 10 + 396 = 406; the lower terrace must be painted after it to cover those 4. Odd
  // courses shift their joints by 45, half a stone.
  for (const course of times(Math.floor(height / 44))) {
    const joints = times(9).map((i) => `M${i * 90 + (course % 2) * 45},${y + 10 + course * 44} v44`);
    pen.stroke(`M0,${y + 54 + course * 44} H750 ${joints.join(" ")}`, "#0C1020", 2, 0.22);
  }
}

/** Its lower edge lies on the page's footer. */
export const arena = painting(750, FOOT + MORE_SKY, -MORE_SKY, (pen) => {
  drawDusk(pen);
  pen.mirrored(375, () => {
    pen.stroke(`M495,${FLOOR - 26} H755 M495,${FLOOR - 12} H755`, "#B79A8A", 5);
    for (const post of times(7))
      pen.path(rounded(497 + post * 42, FLOOR - 38, 10, 40, 4), down("#F2D6B4", "#8A7278"));
  });
  pen.put(375, FLOOR - 24, 1, drawChampionsHall);
  drawTerrace(pen, FLOOR, 776 - FLOOR, "#5F5468", "#2F2C44");
  drawTerrace(pen, 776, FOOT - 776, "#4A4358", "#171A2A");
  // The carpet starts 2 below the top of the hall's base, so it has to come after the hall and
  // both terraces.
  const carpet = FLOOR - 22;
  pen.path(`M325,${carpet} H425 L560,${FOOT} H190Z`, down("#C9553D", ["#7E231C", 0.3], "#3A1517"));
  pen.stroke(`M331,${carpet + 2} L204,${FOOT} M419,${carpet + 2} L546,${FOOT}`, colours.gold4, 3, 0.6);
  // These folds follow the slanting edges: over 31.5 down, the left edge moves out by about 5 and
  // the width grows by 10. The last one lies at 1183, from 195 to 555.
  for (const i of times(27))
    pen.stroke(`M${325 - i * 5},${carpet + 12 + i * 31.5} h${100 + i * 10}`, "#2A0E10", 3, 0.3);
  drawGlow(pen, 375, 770, 460, "#FF9F5A", 0.3, 70);
  pen.rectangle(0, 1140, 750, 64, down(["#0C1418", 0, 0], ["#0C1418", 0.4, 0.8], ["#0C1418", 1, 0.9]));
});

/** A hanging standard with a light behind the head; `trim` is the metal of its rod and its line. */
function standard([light, middle, dark]: string[], shine: string, trim = metals[1]!) {
  // The outline drawn in by inset on its sides and lower edge, while the top stays at 0. An inset
  // of 0 gives the cloth and its shadow; 9 gives the metal line, with its point at 325 instead of
  // 334.
  const cloth = (inset: number) =>
    `M${inset - 104},0 H${104 - inset} V${312 - inset * 0.8} L0,${334 - inset} L${inset - 104},${312 - inset * 0.8}Z`;
  return placed(244, 356, 122, 12, (pen) => {
    pen.group({ y: 8 }, () => pen.wash(cloth(0), "#000000", 0.4));
    pen.ink(cloth(0), down(light!, [middle!, 0.4], dark!), 4);
    // A place that metals does not hold passes undefined as trim, and the default then makes it
    // gold.
    pen.stroke(cloth(9), trim[1], 2.4, 0.8);
    drawGlow(pen, 0, 92, 96, shine, 0.5, 84);
    pen.cord("M-110,0 H110", trim[1], 8);
    pen.mirrored(0, () => {
      pen.ink(disc(112, 0, 8), down(...trim), 3);
      pen.stroke("M112,10 V30", trim[1], 2.5);
      pen.ink("M112,26 L118,52 H106Z", trim[0], 2.2);
    });
  });
}

/** Cinnabar for a rival, jade for the player. */
export const standards = {
  rival: standard(["#C9482F", "#8E2619", "#541310"], "#FFC88A"),
  own: standard(["#58A08F", "#2A6A60", "#163F3C"], "#C8FFE8"),
};

/** The three best have standards of night blue, trimmed with the metal of their place. */
export const championsStandard = (place: number) =>
  standard(["#5A5F98", "#34386A", "#1A1C3A"], "#FFE39A", metals[place]);

/** The tag with a level below the head. */
export const levelTag = picture(88, 30, (pen) =>
  pen.path(bitten(1, 1, 86, 28, 5), colours.ink8, { stroke: colours.gold4, width: 2 }),
);
