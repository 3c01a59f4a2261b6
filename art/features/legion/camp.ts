/** The legion's camp at nightfall, without the buildings that can be pressed. */

import { painting } from "../../Picture";
import { box, disc, down, type Pen, radial, random, times } from "../../pen";
import { drawCloud, drawGlow, drawMotes, drawPine, drawRidge, drawShade, drawTuft } from "../../scene/shapes";

/** Sky above what a screen of the design's height shows. */
const ABOVE = 168;
/**
 * The sky rectangle runs to 400, 28 units past this line, and the ground painted later from 372
 * down covers the overlap, so no seam opens between the two.
 */
const HORIZON = 372;
/**
 * Lower edge of the picture: the top is at -168 and the height is 168 + 964 = 1132.
 */
const FOOT = 964;
/**
 * Closed outline that serves both the fill and the rim of the bare ground. Its lower end reaches
 * 970, six units past FOOT, so the 6 wide stroke along the bottom falls outside the picture.
 */
const CLEARING =
  "M250,440H500C560,470 560,520 640,540C740,560 730,640 690,680C670,720 740,770 720,840C690,910 540,880 490,920L500,970H250L262,920C200,884 60,916 32,844C10,780 84,724 60,680C20,630 20,560 110,540C190,520 190,470 250,440Z";

function drawFarTent(pen: Pen) {
  pen.path("M-40,0V-22L0,-50L40,-22V0Z", down("#8FA3A0", "#4F6C72"));
  pen.path("M-9,0L0,-26L9,0Z", "#FFC878");
  pen.path("M-44,-20L0,-52L44,-20L40,-17L0,-44L-40,-17Z", "#2A4650");
}

function drawStores(pen: Pen) {
  drawShade(pen, 36, 7, 0.2);
  pen.path(box(-32, -28, 32, 28), down("#8A6A40", "#54401F"));
  pen.stroke("M-30,-26L-2,-2M-2,-26L-30,-2", "#3E2E16", 2.5, 0.6);
  pen.path("M2,0C-4,-16 6,-26 12,-28L9,-34H23L20,-28C28,-24 36,-14 30,0Z", down("#C9B88C", "#7E7350"));
}

function drawSpearRack(pen: Pen) {
  drawShade(pen, 36, 6, 0.2);
  for (const x of [-22, -7, 8, 23]) {
    pen.stroke(`M${x},-2V-58`, "#7A5A34");
    pen.path(`M${x},-74l5,16h-10Z`, "#B8C6C2");
  }
  // The frame comes last so that its bars cross in front of the shafts.
  pen.stroke("M-32,0V-42H32V0M-32,-12H32", "#4A3620", 5);
}

function drawDistance(pen: Pen) {
  pen.rectangle(
    0,
    -ABOVE,
    750,
    400 + ABOVE,
    down("#0E1C2C", ["#13283C", 0.45], ["#2C5468", 0.64], ["#C98F6E", 0.83], ["#F6C98A", 0.92]),
  );
  drawMotes(pen, 19, 50, [0, -ABOVE, 750, 360], "#FFF6D8", 1.8);
  drawGlow(pen, 176, 220, 190, "#FFC08A", 0.5, 150);
  pen.circle(176, 216, 46, down("#FFC898", "#E4603F"));
  drawRidge(pen, {
    seed: 31,
    y: 350,
    peaks: [
      [50, 170, 90],
      [290, 80, 70],
      [520, 150, 70],
      [690, 200, 90],
    ],
    colour: "#3F6678",
    foot: 0.5,
  });
  pen.put(580, 170, 0.5, (pen) => drawCloud(pen, 0.6));
  pen.put(150, 258, -0.5, (pen) => drawCloud(pen, 0.7));
  drawRidge(pen, {
    seed: 12,
    y: 380,
    peaks: [
      [-20, 140, 150],
      [770, 120, 170],
    ],
    colour: "#21434F",
    foot: 1,
  });
  pen.mirrored(375, () => {
    pen.put(40, 338, 1, drawFarTent);
    pen.put(126, 334, 0.74, drawFarTent);
  });
  // Posts are 14 wide and 16 apart, and their heights run 34, 37, 40 in turn below a point of 10.
  // Their feet at 380 lie 8 below the horizon, where drawGround paints over them.
  for (const i of times(48)) {
    const height = 34 + (i % 3) * 3;
    pen.path(`M${i * 16 - 4},${HORIZON + 8}v${-height}l7,-10l7,10v${height}Z`, down("#6E5638", "#33291F"));
  }
  pen.stroke(`M0,${HORIZON - 12}H750`, "#2A2018", 4);
}

function drawGround(pen: Pen) {
  // One generator serves the tufts and then the dark specks. The 80 tufts take 160 numbers first,
  // so another count of tufts also moves the specks.
  const chance = random(19);
  const pine = (needles: string[]) => (pen: Pen) => drawPine(pen, needles, "#2A2018");
  pen.rectangle(0, HORIZON, 750, FOOT - HORIZON, down("#4F6A52", "#4A6448", "#24403A"));
  // Strewn from 402 to 962 without regard to the clearing, which is filled afterwards and hides
  // the tufts inside it.
  for (const _ of times(80))
    pen.put(chance() * 750, HORIZON + 30 + chance() * 560, 0.9, (pen) => drawTuft(pen, "#34503C"));
  pen.path(CLEARING, radial(0.5, 0.42, 0.62, "#B89A66", ["#8A7850", 0.6], "#565A40"));
  pen.stroke(CLEARING, "#2F4636", 6, 0.5);
  for (const _ of times(30))
    pen.wash(disc(110 + chance() * 530, 560 + chance() * 310, 4 + chance() * 6, 3), "#4A3E26", 0.28);
  pen.put(212, 606, 1, drawSpearRack);
  pen.put(530, 606, 1, drawStores);
  pen.put(262, 846, 1, drawStores);
  drawGlow(pen, 375, 660, 380, "#FFB45A", 0.55, 270);
  pen.mirrored(375, () => {
    for (const [x, y, size] of [
      [66, 414, 0.8],
      [14, 440, 1.1],
      [4, 716, 1.1],
    ])
      pen.put(x, y, size, pine(["#37664E", "#1F4238"]));
    // These stand at 1040 and 1056, below the foot at 964, so only what rises above that edge
    // shows, as a dark foreground.
    for (const [x, y, size] of [
      [-4, 1040, 1.7],
      [84, 1056, 1.4],
    ])
      pen.put(x, y, size, pine(["#1C3C34", "#0F2422"]));
  });
}

/**
 * The distance has to come first, because the ground is painted over its lower end.
 */
export const camp = painting(750, ABOVE + FOOT, -ABOVE, (pen) => {
  drawDistance(pen);
  drawGround(pen);
});
