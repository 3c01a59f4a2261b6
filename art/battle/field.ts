/** The battle map: tiles of 30, row 0 ends at y = 1156, column 0 begins at x = 45; grass, a road, the defender's yard. */
import { between, down, type Pen, random, rounded } from "../pen";
import { height, width } from "../scene/land";

/**
 * Colours run from the top of the picture downwards. The near grass colour also edges the road and
 * makes the yard's shadow, so changing it alters all three.
 */
interface Ground {
  grass: [far: string, middle: string, near: string];
  road: string;
  yard: [far: string, near: string];
}

/** By map number; other numbers look like 1. */
const grounds: Record<number, Ground> = {
  1: { grass: ["#8C9A62", "#98A268", "#66805A"], road: "#C9B27E", yard: ["#DCC796", "#CDB581"] },
  4: { grass: ["#9A7A5E", "#A98763", "#6E5A50"], road: "#C7A57C", yard: ["#D9BC93", "#BF9A70"] },
  5: { grass: ["#B9A878", "#C4B382", "#94875F"], road: "#DCC99A", yard: ["#E6D9B4", "#D2C090"] },
  6: { grass: ["#7C9694", "#8AA39C", "#587470"], road: "#BFC4AE", yard: ["#DADCC8", "#BCC0A8"] },
};

const column = (index: number) => 45 + 30 * index;
/**
 * Gives the lower edge of a row, and rows count upwards: row(0) is 1156, row(2) is 1096. The upper
 * edge of row r is row(r + 1).
 */
const row = (index: number) => 1156 - 30 * index;

export function drawField(pen: Pen, map: number): void {
  const { grass, road, yard } = grounds[map] ?? grounds[1]!;
  pen.rectangle(0, 0, width, height, between(0, 0, 0, 1400, grass[0], [grass[1], 0.4], grass[2]));
  for (let r = -16; r < 38; r += 2) {
    for (let c = -2; c < 24; c += 2) {
      // Squares of two by two tiles alternate like a chessboard. Both counters are even, so r =
      // -16 takes c = 0, 4, 8 and r = -14 takes c = -2, 2, 6.
      if ((r + c) % 4 === 0)
        pen.path(rounded(column(c) + 1, row(r + 2) + 1, 58, 58, 8), "#F6F3C8", { opacity: 0.07 });
    }
  }
  // The two sides mirror each other around x = 375: 311 and 439 at row 21, 285 and 465 at row 4,
  // 225 and 525 at the bottom. Move a point on one side and its partner must move the other way.
  const way = `M${column(9) - 4},${row(21)} C${column(9) - 10},${row(14)} ${column(8) - 8},${row(10)} ${column(8)},${row(4)}
    C${column(8) + 6},${row(0)} ${column(7)},${row(-8)} ${column(6)},${height} H${column(16)}
    C${column(15)},${row(-8)} ${column(14) - 6},${row(0)} ${column(14)},${row(4)} C${column(14) + 8},${row(10)} ${column(13) + 10},${row(14)} ${column(13) + 4},${row(21)}Z`;
  pen.path(way, road, { stroke: grass[2], width: 5 });
  pen.path(way, between(0, 560, 0, 1300, ["#FFF6D8", 0, 0.35], ["#FFF6D8", 1, 0]));
  // Spans columns 2 to 20 and y = 86 to 620. The road begins higher, at y = 526, so the court has
  // to be painted after it to hide its end.
  const court = rounded(column(2), row(36) + 10, 540, 534, 40);
  pen.group({ y: 8 }, () => pen.path(court, grass[2], { opacity: 0.6 }));
  pen.path(court, down(...yard), { stroke: "#8C7C50", width: 5 });
  const joints: string[] = [];
  for (let r = 19; r < 36; r += 2) {
    joints.push(`M${column(2) + 14},${row(r)} H${column(20) - 14}`);
    // Upright joints start at column 4 or 3 in turn, which staggers the slabs like bricks. Each
    // rises 60 to the next level joint; at r = 35 it would start at y = 106 and stick out above
    // the court's edge at 86, so that row gets none.
    for (let c = r % 4 === 1 ? 4 : 3; c < 20 && r < 35; c += 2) joints.push(`M${column(c)},${row(r)} v-60`);
  }
  pen.line(joints.join(""), { stroke: "#9A8555", opacity: 0.2, width: 2 });
  drawGrowth(pen);
}

/** Tufts, pines and rocks; the middle, where people fight, stays clear. */
function drawGrowth(pen: Pen): void {
  // The fixed seed puts the tufts in the same places at every drawing.
  const chance = random(77);
  for (let index = 0; index < 64; index++) {
    const [x, y] = [20 + chance() * 710, row(15) + chance() * 900];
    // Skips x between 255 and 495, after both numbers were taken, so another clear strip leaves
    // the remaining tufts where they are. Fewer than 64 tufts may therefore appear.
    if (x > column(7) && x < column(15)) continue;
    pen.line(`M${x},${y} q-3,-9 -6,-12 M${x},${y} q0,-9 1,-15 M${x},${y} q3,-8 7,-11`, {
      stroke: "#47653F",
      opacity: 0.55,
      width: 2.4,
    });
  }
  for (const [x, y, scale] of [
    [22, 330, 1],
    [10, 470, 0.9],
    [734, 352, 1],
    [744, 500, 0.9],
    [16, 700, 1.1],
    [736, 740, 1.05],
    [10, 930, 1.1],
    [742, 1000, 1],
    [20, 1300, 1.2],
    [730, 1360, 1.2],
  ] as const) {
    pen.group({ x, y, scale }, () => {
      pen.ellipse(0, 4, 26, 8, "#000000", { opacity: 0.22 });
      pen.path("M-3,4 L-2,-30 H2 L3,4Z", "#5A4030");
      // The crown is stacked from the wide lowest layer to the narrow top, each lighter one
      // overlapping the one below.
      pen.ellipse(-2, -26, 26, 12, "#2F5A48");
      pen.ellipse(6, -42, 21, 11, "#3C6D55");
      pen.ellipse(-4, -57, 15, 9, "#4C8063");
    });
  }
  for (const [x, y, scale] of [
    [34, 590, 0.8],
    [722, 620, 0.9],
    [20, 1060, 0.9],
    [732, 880, 0.8],
  ] as const) {
    pen.group({ x, y, scale }, () => {
      pen.ellipse(0, 2, 30, 8, "#000000", { opacity: 0.22 });
      pen.path("M-28,2 L-22,-18 L-6,-28 L12,-22 L26,-8 L28,2Z", down("#A9AD9C", "#626A60"));
      pen.path("M-22,-18 L-6,-28 L12,-22 L2,-12Z", "#C9CCB8");
    });
  }
}
