/** The mine at dusk: the hill with its vein, the slope with six plank ways, the owner's yard. */
import { across, between, box, down, type Pen, random, rounded, times } from "../../pen";
import {
  drawCrystals,
  drawGlint,
  drawGlow,
  drawLantern,
  drawMotes,
  drawPine,
  drawRidge,
  drawRock,
  tone,
} from "../../scene/shapes";

/**
 * Each list goes from light to dark. The middle colour also tints the glow around the strewn
 * crystals.
 */
export const ores = {
  ice: ["#E2FFFF", "#58BCE8", "#2B579B"],
  violet: ["#F6E8FF", "#AC83EA", "#5C369C"],
  gold: ["#FFF6C8", "#F0BE52", "#A8691B"],
};
/**
 * The ore is a key of the list above, so the compiler rejects an unknown name.
 */
type Crystals = [x: number, y: number, scale: number, ore: keyof typeof ores][];

/** The painting begins so far above a screen of the design's height. */
export const HILL_TOP = -340;
/**
 * The rails end here, and the yard's jade edge, from 4 above to 8 below, is painted over their
 * ends.
 */
const YARD = 952;
/**
 * Lanes 0 to 5 stand at 80, 198, 316, 434, 552 and 670, evenly about the middle, 375.
 */
const laneX = (lane: number) => 80 + lane * 118;

function drawHill(pen: Pen): void {
  // Crest and ledge are kept as open lines, because each is used twice: closed downwards for the
  // fill, and open for the light, which must run along the upper edge only.
  const crest =
    "M0,250 L40,214 L104,222 L150,180 L226,190 L270,150 L340,160 L400,138 L470,160 L520,150 L580,196 L650,186 L700,222 L750,212";
  const ledge =
    "M0,262 L60,244 L130,252 L206,226 L268,236 L320,228 L376,240 L430,226 L500,238 L556,226 L630,250 L700,240 L750,258";
  pen.rectangle(
    0,
    HILL_TOP,
    750,
    760,
    down("#0E1230", ["#1A2048", 0.4], ["#4A3C78", 0.64], ["#E08A6A", 0.8]),
  );
  drawMotes(pen, 4, 120, [0, HILL_TOP, 750, 500], "#FFFFFF", 1.8);
  drawGlow(pen, 70, 150, 90, "#FFF0C8", 0.5);
  pen.circle(70, 150, 26, "#FFF6D8");
  drawRidge(pen, {
    seed: 6,
    y: 270,
    peaks: [
      [10, 80, 70],
      [150, 120, 60],
      [640, 130, 60],
      [730, 110, 60],
    ],
    colour: "#3A3466",
    foot: 1,
  });
  pen.path(`${crest}V420H0Z`, between(0, 140, 0, 420, "#77709A", "#3A3C5C", "#262A42"));
  pen.stroke(crest, "#FFC8A0", 3, 0.6);
  pen.wash(
    "M150,180 L170,250 L130,330 L196,260 L226,190Z M520,150 L510,236 L560,320 L552,230 L580,196Z M40,214 L56,290 L104,222Z M650,186 L640,270 L700,222Z",
    "#14162C",
    0.28,
  );
  for (const x of [160, 610]) pen.put(x, 190, 0.58, () => drawPine(pen, ["#4F7A80", "#1F3A4A"], "#1A1A2C"));
  // The light comes before the crystals so that it shines from behind them.
  drawGlow(pen, 375, 200, 210, "#7FE0FF", 0.75, 130);
  const vein: Crystals = [
    [304, 240, 0.75, "violet"],
    [448, 240, 0.82, "violet"],
    [376, 244, 1.65, "ice"],
    [236, 232, 0.42, "ice"],
    [524, 236, 0.48, "ice"],
  ];
  for (const [x, y, scale, ore] of vein) pen.put(x, y, scale, () => drawCrystals(pen, ores[ore]));
  drawGlint(pen, 398, 146, 16);
  drawGlint(pen, 322, 196, 10);
  // The ledge comes after the vein and covers the feet of the crystals: at the big one it runs at
  // about 240, while the crystal stands at 244.
  pen.path(`${ledge}V420H0Z`, between(0, 220, 0, 380, "#6A6690", "#2E3050"));
  pen.stroke(ledge, "#BFE6FF", 2.5, 0.5);
}

/** Cold near the hill, warm near the yard. */
function drawSlope(pen: Pen): void {
  const chance = random(31);
  // Begins at 374, above the hill's lower end at 420, so that the two overlap without a gap.
  pen.rectangle(0, 374, 750, 740, down("#45466A", ["#6F6478", 0.3], ["#A8876E", 0.7], "#D0A66E"));
  pen.rectangle(0, 374, 750, 60, down(["#14162C", 0, 0.5], ["#14162C", 1, 0]));
  for (const y of [520, 668, 820]) {
    // The six relative pieces add up to exactly 750, the full width; a changed piece must be
    // balanced by another.
    const step = `M0,${y} l90,-12 l110,16 l130,-14 l120,14 l140,-18 l160,12`;
    pen.path(`${step} v44 H0Z`, down(["#1C1830", 0, 0.22], ["#1C1830", 1, 0]));
    pen.stroke(step, "#FFE0B4", 2.5, 0.22);
  }
  for (const i of times(70))
    pen.ellipse(chance() * 750, 420 + chance() * 600, 2 + chance() * 5, 2.4, i % 2 ? "#FFE9C8" : "#1C1830", {
      opacity: 0.2,
    });
  // The x values are the middles between lanes, 139 to 611, written out as numbers. If the lanes
  // move, these and the crystals below must be moved by hand.
  for (const [x, y] of [
    [139, 610],
    [257, 470],
    [375, 700],
    [493, 500],
    [611, 612],
    [139, 880],
    [611, 860],
  ])
    pen.put(x, y, 0.35, () => drawRock(pen, ["#B5A9B4", "#5A5268"]));
  const strewn: Crystals = [
    [22, 500, 0.5, "violet"],
    [728, 560, 0.5, "ice"],
    [20, 650, 0.4, "ice"],
    [730, 680, 0.4, "violet"],
    [139, 520, 0.36, "ice"],
    [611, 520, 0.36, "violet"],
    [257, 900, 0.36, "violet"],
    [493, 860, 0.36, "gold"],
  ];
  for (const [x, y, scale, ore] of strewn) {
    drawGlow(pen, x, y - 16, 50, ores[ore][1], 0.6);
    pen.put(x, y, scale, () => drawCrystals(pen, ores[ore]));
  }
}

function drawRails(pen: Pen, x: number): void {
  const worn = "#FFE0B4";
  pen.rectangle(
    x - 40,
    376,
    80,
    YARD - 376,
    across([worn, 0, 0], [worn, 0.2, 0.13], [worn, 0.8, 0.13], [worn, 1, 0]),
  );
  // Sixteen planks from 394 to 934 end just before the yard. The remainder gives tilts of -3,
  // -1.4, 0.2, 1.8 or 3.4, and adding x makes the order differ between lanes whose x leaves
  // another remainder.
  for (const i of times(16))
    pen.put(
      x,
      394 + i * 36,
      1,
      () => pen.wash(rounded(-34, -5, 68, 10, 3), "#4A3020", 0.4),
      ((i * 7 + x) % 5) * 1.6 - 3,
    );
  // The same path is stroked twice, wide and dark, then narrow and light, which leaves a dark edge
  // of 2 on each side.
  const rails = `M${x - 24},378 V${YARD} M${x + 24},378 V${YARD}`;
  pen.stroke(rails, "#2A1A18", 8, 0.55);
  pen.stroke(rails, "#B98A56", 4, 0.9);
}

/** A plank floor behind a jade edge, with a coil of rope at each way. */
function drawYard(pen: Pen): void {
  pen.rectangle(0, YARD + 4, 750, 150, down("#C9975A", "#7A4E28"));
  for (const i of times(5)) {
    // Each row shifts its joints by 83 so that they do not line up, and the remainder brings them
    // back into the width: in row 4 the third joint, 752, lands at 2.
    const joints = times(4).map((k) => `M${(k * 210 + i * 83) % 750},${YARD + 2 + i * 26} v26`);
    pen.stroke(`M0,${YARD + 28 + i * 26} H750 ${joints.join(" ")}`, "#3A2010", 2, 0.3);
  }
  pen.ink(box(-6, YARD - 4, 762, 12), tone("jade"), 3);
  drawGlow(pen, 375, 1030, 420, "#FFD98C", 0.35, 90);
  for (const lane of times(6))
    for (const turn of times(3)) {
      // Each turn lies 6 higher and is smaller than the one below, with radii 24 by 9, 21 by 8 and
      // 18 by 7, so the order must go upwards.
      const coil = [laneX(lane), YARD + 96 - turn * 6, 24 - turn * 3, 9 - turn] as const;
      pen.ellipse(...coil, undefined, { width: 9 });
      pen.ellipse(...coil, undefined, { stroke: "#F2D68A", width: 4.5 });
    }
}

/**
 * The order matters: the slope covers the foot of the hill, the rails lie on the slope, and the
 * yard closes over the ends of the rails.
 */
export function drawMine(pen: Pen): void {
  drawHill(pen);
  drawSlope(pen);
  for (const lane of times(6)) drawRails(pen, laneX(lane));
  // Six lanes leave five gaps, and half the lane distance of 118 puts each lantern in the middle
  // of one.
  for (const gap of times(5)) pen.put(laneX(gap) + 59, 286, 0.26, drawLantern);
  drawYard(pen);
}
