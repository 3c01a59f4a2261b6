/**
 * The ground of a fight: grass, a road, and the paved yard that the defender may
 * build on. It has no lines and no strong colours: those belong to the fighters.
 */
import { between, box, disc, down, fade, type Paint, type Pen, random, rounded, times } from "../../pen";
import { height, width } from "../../scene/land";
import { drawGlow, drawShade, drawTuft } from "../../scene/shapes";

interface Ground {
  grass: [far: string, middle: string, near: string];
  road: string;
  yard: [far: string, near: string];
  /** Joints of the paving, and its kerb. */
  joint: string;
  /** The three crowns of a pine, from below. */
  crowns: string[];
  /** Flowers, embers or snow between the tufts. */
  specks: string;
  /** The character in the middle of the yard. */
  sign: string;
}

/** By map number: a meadow, the scorched land of the bosses, the sand of the arena, the frontier in frost. */
const grounds: Record<number, Ground> = {
  1: {
    grass: ["#7F9460", "#98A468", "#62805A"],
    road: "#CDB783",
    yard: ["#DFCB9C", "#CDB581"],
    joint: "#94804F",
    crowns: ["#2F5A48", "#3C6D55", "#4C8063"],
    specks: "#FFF6D8",
    sign: "營",
  },
  4: {
    grass: ["#6E5248", "#9A7A5C", "#64504A"],
    road: "#BC9C76",
    yard: ["#C9A884", "#B8946E"],
    joint: "#7A5638",
    crowns: ["#7A3426", "#9A4A2C", "#B8683A"],
    specks: "#FFB45A",
    sign: "戰",
  },
  5: {
    grass: ["#A39468", "#C0B07E", "#8E845E"],
    road: "#DCC99A",
    yard: ["#E8DCB8", "#D6C496"],
    joint: "#9A8555",
    crowns: ["#9A7428", "#BC9436", "#D6B452"],
    specks: "#FFF0A8",
    sign: "武",
  },
  6: {
    grass: ["#6C8888", "#8CA69E", "#587470"],
    road: "#C2C8B4",
    yard: ["#DADECE", "#BCC2AE"],
    joint: "#7E8878",
    crowns: ["#2C4E4C", "#4A706A", "#D5E4DE"],
    specks: "#FFFFFF",
    sign: "關",
  },
};

/** Units that the ground has to spare beyond the screen's sides and lower edge, for when it shakes or is seen from afar. */
export const SPARE = 40;

/** The left edge of a column of tiles, and the lower edge of a row. */
const column = (index: number) => 45 + 30 * index;
const row = (index: number) => 1510 - 30 * index;

const MIDDLE = column(11);
const YARD = { left: column(0) - 10, top: row(36) - 26, width: 680, height: 21 * 30 + 36 };

export function drawField(pen: Pen, map: number): void {
  const ground = grounds[map] ?? grounds[1];
  drawGrass(pen, ground);
  drawRoad(pen, ground);
  drawYard(pen, ground);
  drawCamp(pen, ground);
  drawWoods(pen, ground);
  // Dawn from the upper left, and shade at the edges, keep the eye in the middle.
  drawGlow(pen, 150, 500, 620, "#FFF0C0", 0.16);
  const edges = between(
    0,
    0,
    width,
    0,
    ["#13242A", 0, 0.26],
    ["#13242A", 0.11, 0],
    ["#13242A", 0.89, 0],
    ["#13242A", 1, 0.26],
  );
  drawAcross(pen, height + SPARE, edges);
}

/** Fills the upper part of the ground, from edge to edge. */
const drawAcross = (pen: Pen, depth: number, fill: Paint) =>
  pen.rectangle(-SPARE, 0, width + 2 * SPARE, depth, fill);

function drawGrass(pen: Pen, { grass, specks, crowns }: Ground) {
  const chance = random(77);
  drawAcross(pen, height + SPARE, between(0, 370, 0, height, grass[0], [grass[1], 0.55], grass[2]));
  for (const across of times(15)) {
    for (const up of times(14)) {
      if ((across + up) % 2 === 0)
        pen.wash(rounded(column(2 * across - 4) + 1, row(2 * up - 11) + 1, 58, 58, 10), "#F6F3C8", 0.06);
    }
  }
  for (const _ of times(12))
    pen.ellipse(
      chance() * width,
      row(13) + chance() * 700,
      70 + chance() * 80,
      22 + chance() * 20,
      crowns[1],
      { opacity: 0.1 },
    );
  for (const index of times(130)) {
    const [x, y] = [10 + chance() * 730, row(13) + chance() * 760];
    if (index % 3)
      pen.group({ x, y, scale: 0.7 + chance() * 0.4, opacity: 0.5 }, () => drawTuft(pen, crowns[0]));
    else pen.wash(disc(x, y, 2.6) + disc(x + 9, y + 4, 2) + disc(x + 3, y - 7, 1.8), specks, 0.6);
  }
}

function drawRoad(pen: Pen, { road, grass, joint }: Ground) {
  const chance = random(5);
  const way = `M${column(9) - 8},${row(16)} C${column(9) - 10},${row(11)} ${column(8) - 8},${row(9)} ${column(8)},${row(4)}
    C${column(8) + 6},${row(0)} ${column(7)},${row(-6)} ${column(6)},${height + SPARE} H${column(16)}
    C${column(15)},${row(-6)} ${column(14) - 6},${row(0)} ${column(14)},${row(4)} C${column(14) + 8},${row(9)} ${column(13) + 10},${row(11)} ${column(13) + 8},${row(16)}Z`;
  pen.stroke(way, road, 22, 0.3);
  pen.path(way, road);
  pen.stroke(way, grass[2], 4, 0.35);
  pen.mirrored(MIDDLE, () =>
    pen.stroke(
      `M${MIDDLE - 30},${row(15)} C${MIDDLE - 34},${row(9)} ${MIDDLE - 46},${row(4)} ${MIDDLE - 62},${height + SPARE}`,
      joint,
      7,
      0.13,
    ),
  );
  for (const _ of times(34))
    pen.ellipse(
      MIDDLE + (chance() - 0.5) * 130,
      row(13) + chance() * 740,
      3 + chance() * 5,
      2 + chance() * 2,
      joint,
      { opacity: 0.25 },
    );
}

function drawYard(pen: Pen, { yard, joint, sign }: Ground) {
  const chance = random(12);
  const court = rounded(YARD.left, YARD.top, YARD.width, YARD.height, 26);
  pen.group({ y: 12 }, () => pen.wash(court, "#1F2A1E", 0.25));
  pen.group({ y: 7 }, () => pen.path(court, joint));
  pen.path(court, down(...yard));
  pen.within(court, () => {
    for (const up of times(12)) {
      for (const across of times(13)) {
        const slab = rounded(column(2 * across - 2 + (up % 2)) + 1, row(2 * up + 15) + 1, 58, 58, 5);
        pen.wash(slab, chance() < 0.5 ? "#FFFAEA" : joint, chance() * 0.11);
        pen.stroke(slab, joint, 1.6, 0.14);
      }
    }
    const avenue = box(column(9), YARD.top, 120, YARD.height);
    pen.wash(avenue, "#FFFAEA", 0.16);
    pen.stroke(avenue, joint, 3, 0.22);
    pen.put(MIDDLE, row(24), 1, () => {
      pen.wash(disc(0, 0, 118), yard[0], 0.85);
      pen.stroke(disc(0, 0, 118) + disc(0, 0, 84), joint, 3, 0.3);
      for (const index of times(16))
        pen.put(0, 0, 1, () => pen.stroke("M-11,-94V-108H11V-94H-2V-101H4", joint, 2.4, 0.3), index * 22.5);
      pen.text(sign, 0, 0, { size: 108, serif: true, fill: joint, align: "center", opacity: 0.2 });
    });
    pen.stroke(court, "#FFFAEA", 20, 0.28);
  });
  pen.stroke(court, joint, 4, 0.9);
}

/** Where the attackers have camped: trodden earth, cold fires, and tents at both sides. */
function drawCamp(pen: Pen, { road, joint }: Ground) {
  const chance = random(41);
  for (const _ of times(26))
    pen.ellipse(
      column(0) + chance() * 660,
      row(10.4) + chance() * 300,
      40 + chance() * 70,
      14 + chance() * 22,
      road,
      { opacity: 0.16 },
    );
  for (const [x, y] of [
    [column(4), row(8)],
    [column(18), row(7)],
    [column(3), row(3)],
    [column(19), row(2)],
  ])
    pen.put(x, y, 1, () => {
      pen.ellipse(0, 0, 26, 11, "#2A2420", { opacity: 0.22 });
      for (const index of times(8))
        pen.ellipse(26 * Math.cos(index * 0.785), 11 * Math.sin(index * 0.785), 6, 4.5, joint, {
          opacity: 0.7,
        });
      pen.stroke("M-12,3L12,-4M-10,-4L11,4", "#4A3628", 4, 0.6);
    });
}

/** A tent of pale cloth, without lines like all that only stands around. */
function drawTent(pen: Pen) {
  drawShade(pen, 56, 12, 0.25);
  pen.path("M-54,2Q-18,-24 0,-72Q18,-24 54,2Q0,14 -54,2Z", down("#F0E2BC", "#B79C6C"));
  pen.wash("M0,-72Q18,-24 54,2Q34,8 14,9Z", "#5E3B1B", 0.22);
  pen.wash("M-12,8Q-3,-14 0,-34Q3,-14 12,8Z", "#3A2918", 0.7);
  pen.path("M0,-90V-70", "#5E3B1B", { stroke: "#5E3B1B", width: 3 });
  pen.path("M1,-90L24,-83L1,-76Z", "#417F77");
}

/** Pines and rocks beyond the tiles: a wood behind the yard, and a few along both sides. */
function drawWoods(pen: Pen, { crowns }: Ground) {
  const chance = random(31);
  const pine = () => {
    drawShade(pen, 28, 8, 0.22);
    pen.stroke("M0,2C-5,-16 5,-30 -1,-52", "#4A3628", 6);
    for (const [index, [x, y, half]] of [
      [-4, -24, 30],
      [7, -41, 24],
      [-3, -57, 17],
    ].entries())
      pen.path(
        `M${x - half},${y + 6}C${x - half},${y - 16} ${x + half},${y - 18} ${x + half},${y + 6}Q${x},${y + 12} ${x - half},${y + 6}Z`,
        crowns[index],
      );
  };
  const rock = () => {
    drawShade(pen, 30, 8, 0.22);
    pen.path("M-28,2 L-22,-18 L-6,-28 L12,-22 L26,-8 L28,2Z", down("#A9AD9C", "#626A60"));
    pen.path("M-22,-18 L-6,-28 L12,-22 L2,-12Z", "#C9CCB8");
  };
  for (const line of times(7)) {
    for (const index of times(12))
      pen.put(
        index * 68 + (line % 2) * 34 + chance() * 20 - 14,
        50 + line * 54 + chance() * 14,
        (1 + chance() * 0.3) * (index % 2 ? 1 : -1),
        pine,
      );
  }
  // Far trees stand in the morning's mist.
  drawAcross(pen, 380, down(fade("#D9E6D2", 0.5), fade("#D9E6D2", 0)));
  for (const index of times(15)) {
    const y = 500 + index * 94;
    const inCamp = y > row(11) && index % 2 > 0;
    const out = y < row(13) ? 0 : 12;
    const shape = (at: number) => (inCamp ? drawTent : index % 4 === at ? rock : pine);
    pen.put(out + chance() * 8, y + chance() * 30, index % 4 === 3 ? 0.85 : 1.05, shape(3));
    pen.put(width - out - chance() * 8, y + 40 + chance() * 30, index % 4 === 1 ? -0.85 : -1.05, shape(1));
  }
}
