/** The guy hunt: a scholar plays the zither before his hut in the bamboo. */
import { around, buildSkeleton } from "../../motion/Skeleton";
import { across, between, box, disc, down, type Pen, times } from "../../pen";
import { drawHand, drawSageHead, FAIR } from "../../people/folk";
import { drawGlow, drawRidge, type Peak } from "../../scene/shapes";
import { type Place, width } from "./Place";

const height = 510;
const ROBE = down("#FFFFFF", "#DCE8E2", "#9DB8B2");
// biome-ignore format: x, height, half width
const PEAKS: Peak[] = [[70, 150, 90], [250, 110, 80], [380, 190, 76], [660, 170, 90]];

/** A stalk of bamboo with sprays of leaves; a near one has the brush line. */
function drawBamboo(pen: Pen, [light, dark]: string[], line?: number): void {
  pen.path(box(-7, -height, 14, height), across(light, dark), { width: line });
  for (const joint of times(10)) {
    // Ten joints 52 apart run from -40 to -508 and so just fill the stalk of 510. A taller stalk
    // needs more of them.
    const y = -40 - joint * 52;
    pen.stroke(`M-8,${y}h16`, line ? "#1C120C" : dark);
    // The two lowest joints stay bare; leaves begin at y = -144 and change sides from joint to
    // joint.
    if (joint < 2) continue;
    for (const turn of [-14, 22, 56])
      pen.group({ y, scale: [joint % 2 ? -1 : 1, 1] }, () =>
        pen.put(0, 0, 1, () => pen.path("M0,0Q22,-11 58,0Q22,9 0,0Z", light, { width: line }), turn),
      );
  }
}

/** A thatched hut, 220 wide. */
export function drawHut(pen: Pen): void {
  pen.ink(box(-84, -76, 168, 76), down("#E9D9AE", "#B99A63"));
  pen.ink(box(-18, -62, 40, 62), down("#FFE9A8", "#E79A4A"), 3);
  pen.ink(disc(-52, -38, 17), "#FFD98C", 3);
  pen.stroke("M-69,-38h34M-52,-55v34M42,-76V0", "#6E3A1E");
  // The roof follows the walls because its ragged eaves, near y = -60, must hide their upper edge
  // at -76.
  pen.ink(
    "M-116,-62Q-76,-92 -56,-136H56Q76,-92 116,-62L88,-66L72,-58L48,-66L24,-58L0,-66L-24,-58L-48,-66L-72,-58L-88,-66Z",
    down("#F0D08A", "#A9722F"),
  );
  // Straws fan out from the ridge to the eaves: the outermost start at x = -48 and 48 and end at
  // -84 and 84.
  for (const straw of times(9))
    pen.stroke(`M${(straw - 4) * 12},-126L${(straw - 4) * 21},-74`, "#7A4A1C", 2, 0.5);
  pen.cord("M-60,-136H60", "#8A5A28", 7, 6);
}

// The scholar sits on 0, 0.
function drawBody(pen: Pen): void {
  pen.ink(
    "M-30,-134C-74,-126 -84,-90 -92,-60C-126,-44 -132,-10 -120,0H120C132,-10 126,-44 92,-60C84,-90 74,-126 30,-134Z",
    ROBE,
    5,
  );
  pen.cord("M-30,-128L2,-80", "#417F77", 11);
  pen.cord("M30,-128L-16,-58", "#58A08F", 11);
  pen.group({ y: -28, rotate: -3 }, () => {
    pen.ink("M-150,-12Q0,-24 150,-16L156,12Q0,22 -146,12Z", down("#8A3A22", "#3E160E"), 5);
    for (const string of times(4))
      pen.stroke(`M-138,${-8 + string * 5}L140,${-11 + string * 6}`, "#FFE9B0", 1.4);
    pen.cord("M-142,12v22", "#E2553B");
  });
}
/**
 * A side of -1 mirrors the arm left to right without turning it upside down, so one drawing serves
 * both. The result is a function, as the skeleton and the emblem each call it with their own pen.
 */
const arm = (side: number) => (pen: Pen) =>
  pen.put(0, -180, side, () => {
    pen.path("M-70,76C-104,100 -112,134 -96,146L-58,138L-50,108Z", ROBE);
    // The outline is left open at the shoulder, unlike the fill, so that no line separates the
    // sleeve from the robe.
    pen.line("M-70,76C-104,100 -112,134 -96,146L-58,138L-52,112", { width: 4.5 });
    drawHand(pen, -54, 138, 150, FAIR);
  });
const drawHead = (pen: Pen) => pen.put(0, -180, 0.96, drawSageHead, -5);

// biome-ignore format: the keys of a move read best in one row
const playing = {
  seconds: 3.2,
  moves: {
    head: { turn: [[0, 0], [1.6, 7], [3.2, 0]] },
    left: { turn: [[0, 0], [0.4, -10], [0.8, 0], [1.2, -6], [1.6, 0], [2.4, -12], [3.2, 0]] },
    right: { turn: [[0, 0], [0.8, 10], [1.6, 0], [2, 8], [2.4, 0], [2.8, 8], [3.2, 0]] },
  },
} satisfies Parameters<typeof buildSkeleton>[2]["stand"];

export const grove: Place = {
  name: "名士寻访",
  height,
  horizon: 0,
  ground(pen) {
    // The colours start at -300 and the sky above keeps the first one. The head shows just the
    // lowest 260 of this ground, and so still gets nearly the whole change of colour.
    pen.rectangle(0, -height, width, height, between(0, -300, 0, 0, "#4F8E86", "#A9CDB0", "#F6EDC4"));
    drawGlow(pen, 500, -146, 220, "#FFF8D8", 0.9);
    drawRidge(pen, { seed: 11, y: -26, peaks: PEAKS, colour: "#4F8F84", fade: 10 });
    // These stalks stand before the hill is painted, which then covers their feet. The near pair
    // comes last and is planted 14 below the edge, so its cut ends stay out of sight.
    for (const [i, x] of [20, 70, 340, 560, 650].entries())
      pen.put(x, 4, 1, () => drawBamboo(pen, ["#6FAE8E", "#4F8F78"]), i % 2 ? -3 : 3);
    pen.path("M0,-24Q300,-52 750,-30V0H0Z", down("#A9BC78", "#4F7A4E"));
    pen.put(596, -36, 0.52, drawHut);
    for (const x of [0, 748]) pen.put(x, 14, 1, () => drawBamboo(pen, ["#7DB85A", "#2F6A3C"], 3));
  },
  emblem: (pen) =>
    pen.put(520, -6, 0.84, () => {
      // Uses the same four drawings as the actor, in the same order: the arms must lie over the
      // zither, which belongs to the body. A change to one of them shows in both places.
      for (const draw of [drawBody, arm(1), arm(-1), drawHead]) draw(pen);
    }),
  // Each box has to enclose what its part draws, and the joint is the point it turns around. The
  // part names must match those in the moves; the body has no move and stays still.
  actor: () =>
    buildSkeleton(
      "scholar",
      {
        body: { ...around(-160, -140, 164, 24, drawBody), joint: [0, 0] },
        left: { ...around(-116, -112, -24, -14, arm(1)), joint: [-66, -100] },
        right: { ...around(24, -112, 116, -14, arm(-1)), joint: [66, -100] },
        head: { ...around(-96, -286, 62, -88, drawHead), joint: [0, -134] },
      },
      { stand: playing },
    ),
};
