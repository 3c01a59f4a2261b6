/** The land through which each chapter leads: the same hills under another sky. */
import { between, down, type Pen, random, times } from "../../pen";
import {
  drawClouds,
  drawGlow,
  drawMotes,
  drawPeak,
  drawPine,
  drawRidge,
  drawRock,
  drawTree,
  drawTuft,
} from "../../scene/shapes";

/**
 * Light comes before dark because pairs are spread straight into the gradient calls: the first
 * colour lands at the top, the second at the bottom.
 */
type Pair = [light: string, dark: string];

interface Season {
  /** From the zenith to the horizon. */
  sky: [string, string, string];
  sun: Pair;
  peaks: Pair;
  /** The farthest terrace and the nearest. */
  far: Pair;
  /**
   * Laid over the far pair with growing opacity, so only the nearest terrace shows it pure. Its
   * dark colour also paints the grass tufts.
   */
  near: Pair;
  /**
   * The fourth entry of a row in the list of trees picks the pair by its index, 0 or 1.
   */
  leaves: [Pair, Pair];
  /**
   * The light colour also tints the foot of the fall and its foam, the dark one the streaks in the
   * falling water.
   */
  water: Pair;
  /** Stars, petals, snow or sparks in the air. */
  motes?: string;
}

const maple: Pair = ["#F59A4A", "#B93A22"];
const ginkgo: Pair = ["#FFE07A", "#D9962E"];
const peach: Pair = ["#FFD9DC", "#E8809A"];
const willow: Pair = ["#C8E890", "#5C9A4A"];
const frost: Pair = ["#FFFFFF", "#A9C4D6"];

/**
 * The complete season that fills whatever a chapter leaves out, so every required field must stay
 * here. Chapter 3 is an empty entry and shows exactly these colours. There are no motes here, so a
 * chapter has them only if it names a colour itself.
 */
const autumn: Season = {
  sky: ["#2B5560", "#5F9498", "#F6DDA8"],
  sun: ["#FFB98C", "#E4603F"],
  peaks: ["#5F9296", "#1F4650"],
  far: ["#D9D69A", "#8FAE72"],
  near: ["#A9BF6C", "#4C7C4E"],
  leaves: [maple, ginkgo],
  water: ["#CFEDE0", "#4F9FB0"],
};

/** By chapter, from 1. */
const seasons: Partial<Season>[] = [
  { sky: ["#2F6A80", "#86C0C0", "#FBEFC0"], near: ["#A4CC70", "#47884E"], leaves: [willow, ginkgo] },
  {
    sky: ["#4A5A8A", "#C89AB0", "#FFE6D0"],
    peaks: ["#8A86AA", "#3F4470"],
    leaves: [peach, willow],
    motes: "#FFD9DC",
  },
  {},
  {
    sky: ["#33474F", "#6F8C92", "#D6E0D0"],
    sun: ["#FFFBEA", "#E4DDB8"],
    far: ["#BCCFA8", "#7A9E84"],
    near: ["#86B084", "#356A5A"],
    leaves: [willow, willow],
  },
  {
    sky: ["#5A4A3A", "#C8945A", "#FFE2A0"],
    peaks: ["#B98A5A", "#6A4428"],
    far: ["#F0D9A0", "#D2AE6C"],
    near: ["#DDB872", "#96703C"],
    leaves: [ginkgo, ginkgo],
    water: ["#F2D68A", "#C9923E"],
  },
  {
    sky: ["#235A78", "#6FB5C8", "#E6F6E0"],
    sun: ["#FFFBE0", "#FFD75A"],
    peaks: ["#6FB0A0", "#1F5A5A"],
    far: ["#CBE4A0", "#7AB876"],
    near: ["#86C46C", "#2F7A50"],
    leaves: [willow, peach],
  },
  {
    sky: ["#2F3F62", "#8AA4C4", "#F2F0EA"],
    sun: ["#FFFFFF", "#FFE0B4"],
    peaks: ["#B4C8DC", "#4F6E8E"],
    far: ["#FFFFFF", "#C8DAE6"],
    near: ["#EEF5F8", "#8FAEC6"],
    leaves: [frost, peach],
    water: ["#E2FFFF", "#7FB5D6"],
    motes: "#FFFFFF",
  },
  {
    sky: ["#2A2450", "#A05A7A", "#FFB878"],
    peaks: ["#7A5E8E", "#33284F"],
    far: ["#D6B890", "#8E8A6A"],
    near: ["#9A9E68", "#3F5648"],
    water: ["#FFD0B0", "#7A78B0"],
  },
  {
    sky: ["#2A0E1A", "#9A2A20", "#FFA850"],
    sun: ["#FFF0B4", "#FF8A3A"],
    peaks: ["#A84A32", "#4A1416"],
    far: ["#E6A468", "#A8663F"],
    near: ["#B9794A", "#5A3428"],
    leaves: [maple, maple],
    water: ["#FFC878", "#C2482A"],
    motes: "#FFD27A",
  },
  {
    sky: ["#0E1A38", "#27497C", "#8FB5C8"],
    sun: ["#FFFBEA", "#E6E2C4"],
    peaks: ["#4F729A", "#182B49"],
    far: ["#8FB5B0", "#527E88"],
    near: ["#5C9088", "#234650"],
    leaves: [frost, willow],
    water: ["#CFE8FF", "#3F6FB0"],
    motes: "#FFF6D2",
  },
  {
    sky: ["#3F6A8A", "#E0B878", "#FFF3C0"],
    sun: ["#FFF6D2", "#F0A030"],
    peaks: ["#8FB08A", "#3F6A58"],
    far: ["#F6E49A", "#C8BE62"],
    near: ["#D6CC62", "#6E8E40"],
    leaves: [peach, ginkgo],
    motes: "#FFF0A8",
  },
];

/** The painting begins so far above a screen of the design's height, and ends below the verge of the highway. */
export const LAND_TOP = -340;
/**
 * The terraces are closed at this height, and the picture rule for the land takes 930 + 340 = 1270
 * as the height of the painting, so both move together.
 */
export const LAND_FOOT = 930;

function drawSky(pen: Pen, { sky, sun, peaks }: Season): void {
  // Reaches from -340 to 420, well below the farthest terrace, whose edge lies no lower than 316,
  // so no gap opens between sky and land. The last stop, 0.84 of 760, falls near 298, about at the
  // horizon.
  pen.rectangle(0, LAND_TOP, 750, 760, down([sky[0], 0.1], [sky[1], 0.55], [sky[2], 0.84]));
  drawGlow(pen, 130, 200, 220, "#FFE6B8", 0.8);
  pen.circle(130, 196, 46, down(...sun));
  drawRidge(pen, {
    seed: 3,
    y: 300,
    peaks: [
      [20, 90, 80],
      [220, 110, 70],
      [310, 150, 60],
      [600, 130, 70],
      [720, 170, 70],
    ],
    colour: peaks[0],
    foot: 0.6,
  });
  // The cloud at -110 lies in the strip that only a screen taller than the design reveals.
  drawClouds(pen, [
    [250, 190, 0.5],
    [690, 176, 0.45, -1],
    [520, 10, 0.7],
    [140, -110, 0.6, -1],
  ]);
}

/** Four terraces, each a lit edge that darkens downwards. */
function drawTerraces(pen: Pen, { far, near, peaks }: Season): void {
  // Each row holds the edge, the height where its gradient begins, and its nearness. The order
  // must stay from far to near, since each terrace is filled down to the foot and covers the one
  // before.
  const edges: [string, number, number][] = [
    ["M0,316 C140,290 260,310 360,280 C460,256 600,280 750,304", 270, 0],
    ["M0,400 C160,370 300,420 440,396 C560,370 660,360 750,376", 370, 0.35],
    ["M0,520 C140,500 260,470 380,486 C520,500 620,560 750,540", 480, 0.7],
    ["M0,700 C140,660 300,690 430,660 C560,610 660,610 750,630", 630, 1],
  ];
  for (const [edge, y, nearness] of edges) {
    const ground = `${edge}V${LAND_FOOT}H0Z`;
    pen.path(ground, between(0, y, 0, y + 230, ...far));
    // The near colours go over the opaque far ones with nearness as their strength: 0 leaves the
    // far pair, 0.35 tints it by about a third, 1 hides it.
    pen.wash(ground, between(0, y, 0, y + 230, ...near), nearness);
    pen.stroke(edge, "#FFF3C0", 3, 0.45);
    // Only the first terrace has nearness 0, so one peak is drawn, and the later terraces are
    // painted over whatever of it reaches below their edges.
    if (!nearness) pen.put(706, 350, 0.9, () => drawPeak(pen, peaks));
  }
  const chance = random(77);
  for (const _ of times(46))
    pen.put(chance() * 750, 400 + chance() * 480, 0.7 + chance() * 0.4, () => drawTuft(pen, near[1]));
}

/** The fall between two crags, and the river that it feeds. */
function drawFall(pen: Pen, { water, peaks, far }: Season): void {
  // The left bend runs out to -10, so the bank's outline along that side falls outside the
  // picture.
  const river =
    "M96,392 C40,410 60,440 84,460 C130,520 60,570 -10,584 V664 C80,640 180,580 152,500 C136,450 200,420 150,392Z";
  pen.path(river, down(...water), { stroke: far[0], width: 5 });
  pen.stroke(
    "M112,450 q10,6 10,18 M124,510 q4,14 -4,28 M60,592 q-16,12 -40,16 M98,574 l-12,10",
    "#FFFFFF",
    3,
    0.6,
  );
  // This crag stands behind the water and must come first. The other two follow the fall and frame
  // its sides, and the glow and foam come last to cover its foot.
  pen.put(124, 400, 0.8, () => drawPeak(pen, peaks, 1));
  pen.path("M112,300 Q124,294 136,300 L146,404 H100Z", down("#FFFFFF", water[0]));
  pen.stroke("M117,312 l-4,50 M128,326 l2,60 M135,310 l3,34", water[1], 2.5, 0.6);
  pen.put(52, 412, 1.05, () => drawPeak(pen, peaks, 0.3));
  pen.put(186, 408, 0.74, () => drawPeak(pen, peaks, 0.1));
  drawGlow(pen, 124, 404, 84, "#FFFFFF", 0.95, 34);
  // Subtracting the radius rests every ball of foam on the same line, 414: the one of radius 17
  // has its centre at 397.
  for (const [x, r] of [
    [92, 13],
    [110, 16],
    [134, 17],
    [154, 11],
  ])
    pen.circle(x, 414 - r, r, down("#FFFFFF", water[0]));
}

/** Trees: place, scale, and which leaves; without any it is a pine. */
const trees: [x: number, y: number, scale: number, leaves?: number][] = [
  [400, 310, 0.42, 1],
  [440, 322, 0.46, 0],
  [706, 470, 0.6],
  [176, 640, 0.7],
  [36, 530, 0.7, 0],
  [726, 612, 0.7],
  [84, 730, 0.8, 1],
  [34, 800, 0.9],
  [720, 780, 0.95, 0],
];

/** The land of a chapter. */
export function drawChapterLand(pen: Pen, chapter: number): void {
  // Chapters count from 1 and begin again after the last season: with 11 entries, chapter 12 gives
  // 11 % 11 = 0, the first. Chapter 0 finds no entry, and spreading undefined leaves plain autumn.
  // The merge is shallow, so a season that names leaves replaces both pairs.
  const season = { ...autumn, ...seasons[(chapter - 1) % seasons.length] };
  drawSky(pen, season);
  drawTerraces(pen, season);
  drawFall(pen, season);
  // The test is for undefined because 0 is a valid choice of leaves; a plain truth test would turn
  // those trees into pines.
  for (const [x, y, scale, leaves] of trees)
    pen.put(x, y, scale, () => (leaves === undefined ? drawPine(pen) : drawTree(pen, season.leaves[leaves])));
  pen.put(690, 872, 0.6, drawRock);
  pen.put(70, 872, 0.7, drawRock);
  // The chapter number is passed on, so chapters 2 and 13, which share a season, still hand over
  // different numbers.
  if (season.motes) drawMotes(pen, chapter, 110, [0, LAND_TOP, 750, 1150], season.motes, 3);
}
