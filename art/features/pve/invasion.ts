/** The chiefs of the invasion, before their burning sky. */
import { type Picture, painting, placed } from "../../Picture";
import { colours, type Drawing, down, type Pen, times } from "../../pen";
import { type Chief, drawChief, southernChief } from "../../people/chief";
import { drawFlame, drawGlow, drawMotes, drawPeak, drawRays } from "../../scene/shapes";
import { strike } from "../../thing/strike";
import { giant, hellKing } from "./barbarians";

/** A chief from the feathers to the belt, with what only he has on his face. */
const boss = (chief: Chief, face?: Drawing) =>
  placed(680, 780, 340, 276, (pen) => {
    drawChief(pen, chief);
    // Comes after the chief so that it lies on his face, turned by -5 to sit askew with it.
    if (face) pen.put(0, 6, 1, face, -5);
  });

/**
 * Only the left tusk is written out; mirroring about 0 adds the right one.
 */
const drawTusks: Drawing = (pen) =>
  pen.mirrored(0, () =>
    pen.ink("M-40,106 C-62,90 -70,56 -58,26 C-52,58 -40,76 -22,104Z", down("#FFFBEA", "#C8B080"), 4),
  );

function drawScales(pen: Pen): void {
  pen.mirrored(0, () => {
    for (const [x, y] of [
      [-72, 14],
      [-56, 22],
      [-70, 30],
      [-40, 26],
    ])
      pen.ink(`M${x - 8},${y} q8,18 16,0Z`, "#4F7A5A", 2);
  });
  // The ring stands outside the mirrored part because it is already symmetrical: outer radius 16,
  // inner radius 9, open at the top.
  pen.ink("M-16,34 a16,16 0 1 0 32,0 h-7 a9,9 0 1 1 -18,0Z", colours.gold4, 2.5);
}

/** A swollen sun, peaks and the spears of the horde. */
function drawBurningSky(pen: Pen): void {
  pen.rectangle(0, 0, 678, 766, down("#1E0A14", ["#6A1418", 0.3], ["#D9481F", 0.62], "#FFB04A"));
  drawRays(pen, 340, 282, 560, "#FF9A4A", 0.5);
  drawGlow(pen, 340, 282, 370, "#FFB04A", 0.8);
  // The centre, 340 and 272, nearly meets the origin 340 and 276 that the chiefs' pictures use.
  pen.circle(340, 272, 222, down("#FFE9A0", "#FF8A3A"));
  for (const [x, scale] of [
    [24, 2.4],
    [134, 1.6],
    [654, 2.2],
  ])
    pen.put(x, 662, scale, () => drawPeak(pen, ["#3A0C14", "#7A1C16"]));
  // Remainders vary the spears without chance, so the picture is the same each time. Shafts
  // measure 190, 220, 250 or 280, and the tilt steps through -8, 0, 8, -4 and 4.
  for (const i of times(24))
    pen.put(
      i * 30 - 6,
      742,
      1,
      () => pen.path(`M-3,0 V${-190 - (i % 4) * 30} h-6 l9,-32 l9,32 h-6 V0Z`, "#24080C"),
      ((i * 7) % 5) * 4 - 8,
    );
  drawMotes(pen, 11, 90, [0, 20, 678, 700], "#FFD27A", 3.2);
}

/** Flames and a dark palisade in front of the chief. */
function drawFires(pen: Pen): void {
  drawGlow(pen, 339, 240, 420, "#FF5A1F", 0.6, 230);
  // A negative scale turns a flame the other way, so that neighbours do not look alike.
  for (const [x, scale] of [
    [20, 2.3],
    [92, -1.5],
    [186, 1.15],
    [484, -1.1],
    [592, 1.5],
    [664, -2.4],
  ])
    pen.put(x, 210, scale, drawFlame);
  for (const i of times(19)) {
    // The square makes the palisade sag in the middle: 44 at the centre stake, where i is 9,
    // against about 95 at both ends, each with a point of 32 on top. This leaves the chief in
    // view.
    const high = 30 + (i - 9) ** 2 * 0.8 + (i % 2) * 14;
    // The stakes fan out from -14.4 to 14.4 degrees. Their feet, at 246, lie below the picture's
    // lower edge at 240, which hides them.
    pen.group({ x: i * 38 - 3, y: 246, rotate: (i - 9) * 1.6 }, () => {
      pen.path(`M-17,0 V${-high} L0,${-high - 32} L17,${-high} V0Z`, down("#3A1614", "#120A0C"));
      pen.stroke(`M-17,${-high} L0,${-high - 32}`, "#FF9A4A", 2.5, 0.7);
    });
  }
}

/** A hanging plate that grows downwards. */
const namePlate = placed(
  76,
  150,
  38,
  0,
  (pen) => {
    // The outline drawn in by i at the sides and top. At 7 the half width is 30 and the tip rises
    // from 150 to 141.6. Three nested fills thus give a dark line of 3 and a gold rim of 4.
    const outline = (i: number) =>
      `M${i - 37},${i} H${37 - i} V${124 - i * 0.4} L0,${150 - i * 1.2} L${i - 37},${124 - i * 0.4}Z`;
    pen.path(outline(0), colours.line);
    pen.path(outline(3), colours.gold4);
    pen.path(outline(7), "#24181C");
    strike(pen, "tiger-head", 0, 40, 44, "red");
  },
  { insets: [0, 72, 0, 40] },
);

/**
 * The southern chief has no extra drawing for his face, so his call leaves it out.
 */
export const invasionFrames: Record<string, Picture> = {
  body_shamoke: boss(hellKing, drawTusks),
  body_wutugu: boss(giant, drawScales),
  body_menghuo: boss(southernChief),
  sky: painting(678, 766, 0, drawBurningSky),
  fires: painting(678, 240, 0, drawFires),
  name_plate: namePlate,
};
