/** The prayer draw: a cup of lots in a temple court, below a tree in blossom that is hung with wishes. */
import { picture, placed } from "../../Picture";
import {
  across,
  between,
  box,
  colours,
  disc,
  down,
  type Paint,
  type Pen,
  random,
  rounded,
  times,
} from "../../pen";
import {
  drawBlossom,
  drawClouds,
  drawGlints,
  drawGlow,
  drawLantern,
  drawPuff,
  drawRays,
  drawRidge,
  lacquer,
  type Peak,
  tone,
} from "../../scene/shapes";
import { cellLight } from "./board";
import { type Place, width } from "./Place";

const height = 1080;
// biome-ignore format: x, height, half width
const PEAKS: Peak[] = [[60, 200, 100], [230, 130, 90], [520, 150, 90], [700, 220, 100]];

/** A bough that reaches in from the left, with blossoms and red ribbons. */
function drawBough(pen: Pen, y: number): void {
  // The fixed seed makes the bough come out alike on every drawing. Each call takes the next
  // number of the sequence, so an extra call in one loop shifts all the blossoms after it.
  const chance = random(7);
  pen.stroke(
    `M-10,${y + 60}Q80,${y + 40} 190,${y - 40}M60,${y + 42}Q90,${y - 30} 60,${y - 110}`,
    "#3A2028",
    12,
  );
  // The ribbons climb with the bough: the first hangs from x 24 at y + 52, the fourth from x 144
  // at y - 8.
  for (const ribbon of times(4))
    pen.stroke(`M${24 + ribbon * 40},${y + 52 - ribbon * 20}q-8,34 2,70`, "#E2452F", 7);
  // The soft discs go under the sharp blossoms of the next loop and give the tree its mass.
  for (const _ of times(16))
    pen.wash(disc(chance() * 190, y + 20 - chance() * 150, 22 + chance() * 18), "#F4A6BC", 0.5);
  for (const _ of times(18))
    pen.put(chance() * 210, y + 30 - chance() * 170, 0.9 + chance() * 0.5, drawBlossom, chance() * 70);
}

/** The cup of lots, 270 high, on 0, 0. */
function drawCup(pen: Pen): void {
  // Each lot turns about a point 70 above the cup's foot, inside the cup, so the lots fan out from
  // one hidden spot. The order matters too, since later lots are longer: the tops go from -168 to
  // -193 above that point.
  for (const [i, turn] of [-22, 20, -13, 11, -4, 3].entries())
    pen.put(
      0,
      -70,
      1,
      () => {
        const top = -168 - i * 5;
        pen.ink(rounded(-8, top, 16, -top, 5), tone("thatch"), 3);
        pen.ink(rounded(-8, top, 16, 30, 5), tone("red"), 3);
      },
      turn,
    );
  // The wall of the cup is painted after the lots to cover their lower ends; drawn earlier, the
  // sticks would stand in front of it.
  pen.ink("M-62,-156Q0,-140 62,-156L54,-10Q0,6 -54,-10Z", across("#6E1A12", ["#E2553B", 0.35], "#6E1A12"), 5);
  pen.cord("M-61,-148Q0,-132 61,-148M-54,-18Q0,-2 54,-18", colours.gold4, 8);
  pen.ink("M0,-120L44,-74L0,-28L-44,-74Z", tone("gold"), 3);
  pen.text("福", 0, -75, { size: 44, serif: true, fill: colours.cinnabar7, align: "center" });
}

/** A votive tablet with a little roof. */
const tablet = (wide: number, high: number, wood: Paint) =>
  picture(wide, high, (pen) => {
    // The outline follows from the size alone, so both tablets share it. At 136 by 140 the gable
    // runs from 10,28 over 68,8 to 126,28, and the foot lies at 136.
    pen.ink(`M10,28L${wide / 2},8L${wide - 10},28V${high - 4}H10Z`, wood);
    pen.cord(`M6,30L${wide / 2},8L${wide - 6},30`, tone("gold"), 7);
  });

export const shrine: Place = {
  name: "抽签祈福",
  height,
  horizon: 400,
  ground(pen) {
    pen.rectangle(
      0,
      -height,
      width,
      height,
      between(0, -860, 0, -340, "#2A1E4A", "#6A4A8E", "#E8A0A8", "#FFE0B8"),
    );
    drawGlints(pen, 9, 60, [0, -height, width, 460]);
    drawRidge(pen, { seed: 4, y: -340, peaks: PEAKS, colour: "#6E5694", fade: 20 });
    drawGlow(pen, 375, -450, 230, "#FFF0C8", 0.9);
    drawClouds(pen, [
      [130, -350, 0.8],
      [640, -356, 0.7, -1],
    ]);
    pen.rectangle(0, -330, width, 330, down("#7A2A22", ["#4E1814", 0.3], "#24100E"));
    for (const y of [-296, -152]) pen.cord(`M-10,${y}H760`, "#8A5A28", 8);
    // One side is drawn and mirrored about x 375: the post at 4 to 34 returns at 716 to 746. The
    // post reaches 4 below the picture, so its lower outline stays out of sight.
    pen.mirrored(375, () => {
      pen.ink(box(4, -330, 30, 334), lacquer);
      drawBough(pen, -690);
    });
    // Laid last, the gilt beam covers the tops of the posts and the upper edge of the red band,
    // both at -330. It runs 6 past each side to keep its ends out of the picture.
    pen.ink(box(-6, -338, width + 12, 20), tone("gilt"));
  },
  emblem(pen) {
    drawRays(pen, 580, -120, 240, "#FFF0C8", 0.6);
    pen.put(580, -8, 0.88, drawCup, 6);
    for (const x of [450, 706]) pen.put(x, -262, 0.8, () => drawLantern(pen, 60));
    // The puffs follow the cup so that they drift across its foot.
    for (const x of [480, 690]) pen.put(x, 10, 0.7, drawPuff);
  },
  pieces: {
    cup: placed(200, 280, 100, 274, drawCup),
    tablet: tablet(136, 140, tone("wood")),
    tablet_limited: tablet(176, 224, down("#C8452C", "#5A120E")),
    light: cellLight,
  },
};
