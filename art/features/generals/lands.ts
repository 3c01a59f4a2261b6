/** The lands of the four camps, before which their generals stand. */
import { type Picture, picture } from "../../Picture";
import { between, box, down, type Pen, random, type Stop, times } from "../../pen";
import {
  drawBlossom,
  drawClouds,
  drawGatehouse,
  drawGlow,
  drawMotes,
  drawPagoda,
  drawPavilion,
  drawPine,
  drawRays,
  drawRidge,
  drawRoof,
  drawTent,
  drawWall,
  drawWarFlag,
} from "../../scene/shapes";

/** Height of a land; tall phones show all of it, the others its lower 730. */
const HEIGHT = 990;
/** Where the ground begins. */
const HORIZON = 770;

/**
 * What differs from camp to camp. The function land paints the shared scenery from these colours
 * and calls draw last, so whatever draw adds lies over sky, mountains and ground.
 */
interface Land {
  /**
   * Spread from the top of the picture down to the horizon, not to the lower edge.
   */
  sky: Stop[];
  /** The disc behind the general, and the light that it sheds. */
  sun: [light: string, dark: string];
  mountains: [far: string, near: string];
  ground: Stop[];
  /** What stands on the horizon. */
  draw(pen: Pen): void;
}

/** A peach tree far away: no line, only clouds of blossom. */
function drawPeach(pen: Pen) {
  // Created anew in each call from a fixed word, so every tree starts the same sequence and gets
  // the same crown.
  const chance = random("peach");
  pen.path(
    "M-9,0 C0,-24 -12,-44 -40,-80 L-33,-84 L-3,-54 L2,-90 H9 L7,-58 L38,-86 L43,-80 C14,-52 4,-30 10,0Z",
    "#57494A",
  );
  const crowns = [
    [20, "#CE8A8E", -98, 12],
    [17, "#EDB0AC", -106, 9],
    [13, "#FBD9CE", -114, 3],
  ] as const;
  // Painted from dark to light; the lighter layers have fewer and smaller blots and sit higher,
  // which makes the crown look lit from above.
  for (const [count, colour, y, size] of crowns) {
    for (const i of times(count)) {
      // Steps of 2.4 radians, close to the golden angle, keep the blots from lining up, and the
      // square root spreads them evenly over the area. With 20 blots the first lies at 0.16 of the
      // radius and the last at 0.99.
      const [angle, far] = [i * 2.4, Math.sqrt((i + 0.5) / count)];
      pen.circle(Math.cos(angle) * far * 70, y + Math.sin(angle) * far * 32, size + chance() * 8, colour);
    }
  }
}

/** A flowering branch that hangs into the picture, close to the eye. */
function drawBranch(pen: Pen) {
  // Starts at x 760, outside the picture's width of 750, so the cut end of the branch does not
  // show.
  pen.cord("M760,126 C716,130 690,156 646,160 C626,162 610,172 596,186", "#6A4030", 7);
  pen.cord("M704,142 C700,176 712,196 700,226 M664,158 C650,140 636,130 612,126", "#6A4030", 4);
  const blossoms = [
    [728, 120, 2],
    [690, 150, 2.3],
    [648, 164, 1.8],
    [600, 184, 1.4],
    [616, 126, 1.5],
    [712, 190, 1.9],
    [698, 228, 1.3],
  ];
  // Turns each blossom 23 degrees further than the one before, so the repeated shape is less
  // noticeable.
  for (const [i, [x, y, size]] of blossoms.entries()) pen.put(x, y, size, drawBlossom, i * 23);
}

/** A war junk far out on the river. */
function drawJunk(pen: Pen) {
  pen.path("M-70,-26 Q0,-12 76,-32 L56,0 H-52Z", "#4A2622");
  for (const [x, high] of [
    [-24, 110],
    [28, 84],
  ]) {
    pen.stroke(`M${x},-18 v${-high}`, "#4A2622", 4);
    pen.path(
      `M${x - 22},-30 Q${x - 34},${-high / 2 - 20} ${x - 14},${-high - 14} L${x + 26},${-high} Q${x + 36},${-high / 2} ${x + 26},-30Z`,
      down("#D4593F", "#7E1F16"),
    );
    // The ribs are spaced by the mast's height: 110 / 4.4 = 25 puts them at y -48, -73 and -98,
    // while the mast of 84 has them about 19 apart.
    for (const rib of times(3)) pen.stroke(`M${x - 26},${-48 - (rib * high) / 4.4} l56,3`, "#4A2622", 2, 0.6);
  }
}

/** 魏: the northern capital in the snow, under a full moon. */
const north: Land = {
  sky: ["#0E1B33", ["#22406B", 0.4], ["#6F93B8", 0.75], "#DCE8F0"],
  sun: ["#FFFFFF", "#C9DDF2"],
  mountains: ["#6C8FB5", "#3F628C"],
  ground: ["#E9F0F4", ["#A9C0D6", 0.35], ["#55739A", 0.75], "#22365A"],
  draw(pen) {
    drawMotes(pen, 3, 50, [0, 0, 750, 480], "#EAF4FF");
    drawWall(pen, 0, 750, HORIZON - 40, HORIZON + 4, "#8CA3BC", "#566F8F");
    pen.put(618, HORIZON + 4, 0.56, () => drawGatehouse(pen, "许都"));
    // A negative scale flips a tree sideways and leaves it upright, so the one at the right edge
    // leans the other way.
    for (const [x, y, scale] of [
      [30, 24, 1.5],
      [128, 8, 0.9],
      [752, 30, -1.3],
    ])
      pen.put(x, HORIZON + y, scale, () => drawPine(pen, ["#F2F8FC", "#3F6A7A"]));
  },
};

/** 蜀: the peach garden under a pale sun. */
const garden: Land = {
  sky: ["#12292F", ["#2F6664", 0.45], ["#8DB59E", 0.76], "#F6E3B8"],
  sun: ["#FFF8DC", "#FBD58E"],
  mountains: ["#4A8580", "#2F6660"],
  ground: ["#D5D096", ["#86A468", 0.3], ["#3F6A4B", 0.7], "#1B3A35"],
  draw(pen) {
    pen.put(590, HORIZON, 0.8, () => {
      pen.path(box(-62, -10, 124, 10), "#7F958C");
      // These are left edges; with a width of 6 the posts' middles lie at -44, -16, 16 and 44,
      // even about the centre of the roof.
      for (const x of [-47, -19, 13, 41]) pen.path(box(x, -62, 6, 52), "#9C5A48");
      drawRoof(pen, 0, -92, 150, 32, ["#4F7C7C", "#3A6268"]);
    });
    for (const [x, y, scale] of [
      [134, 2, 0.5],
      [708, 10, -0.9],
      [10, 2, 0.7],
    ])
      pen.put(x, HORIZON + y, scale, drawPeach);
    drawMotes(pen, 41, 30, [0, HORIZON + 80, 750, 130], "#F6B4B0", 4);
    // Shorter screens lose the upper 990 - 730 = 260. Moved down by 168, the branch enters at
    // about y 294 and stays in view there.
    pen.put(0, 168, 1, drawBranch);
  },
};

/** 吴: the fleet on the great river at sunset. */
const river: Land = {
  sky: ["#2A1426", ["#742C34", 0.45], ["#DC7A4A", 0.78], "#FFDCA0"],
  sun: ["#FFF3C8", "#FFB060"],
  mountains: ["#A3504A", "#6E3038"],
  ground: ["#FFD59A", ["#D9825A", 0.25], ["#6E3A48", 0.65], "#2A1E32"],
  draw(pen) {
    const chance = random("ripples");
    // Each ripple takes its x, y and length from the sequence in that order, so one more or one
    // fewer call to chance changes all the ripples after it.
    for (const _ of times(34))
      pen.stroke(
        `M${chance() * 720},${HORIZON + 12 + chance() * 190} h${20 + chance() * 60}`,
        "#FFE6B8",
        2.5,
        0.35,
      );
    pen.put(700, HORIZON - 60, 0.8, () => drawPagoda(pen, 4, "red"));
    // Must follow the pagoda: the hill's crest is near y 705 at x 700, and the pagoda's foot at
    // 710 sinks behind it.
    pen.path(`M590,${HORIZON + 6} Q640,${HORIZON - 76} 750,${HORIZON - 66} V${HORIZON + 10}Z`, "#5A2A34");
    for (const [x, y, scale] of [
      [150, 10, 0.6],
      [40, 26, 1],
      [600, 34, -0.7],
    ])
      pen.put(x, HORIZON + y, scale, drawJunk);
  },
};

/** 群: a war camp in the western dunes at nightfall. */
const dunes: Land = {
  sky: ["#171230", ["#3F2C66", 0.45], ["#9A6A9A", 0.77], "#F6CFA8"],
  sun: ["#FFF0E0", "#EFB0B8"],
  mountains: ["#7A5A96", "#4E3870"],
  ground: ["#EDC79C", ["#B98A78", 0.3], ["#654668", 0.7], "#2A2040"],
  draw(pen) {
    drawMotes(pen, 9, 40, [0, 0, 750, 440], "#F1E2FF");
    pen.wash(
      `M0,${HORIZON + 70} Q200,${HORIZON + 10} 420,${HORIZON + 80} T750,${HORIZON + 50} V${HEIGHT} H0Z`,
      "#4E3060",
      0.25,
    );
    for (const [x, scale] of [
      [150, 0.55],
      [600, 0.6],
    ])
      pen.put(x, HORIZON + 4, scale, () => drawTent(pen));
    // The side sets both place and direction: pavilions stand at 40 and 710, flags at 95 and 655,
    // and the right ones are mirrored.
    for (const side of [1, -1]) {
      pen.put(375 - 335 * side, HORIZON + 14, side, () => drawPavilion(pen, "purple"));
      pen.put(375 - 280 * side, HORIZON + 6, 0.9 * side, () => drawWarFlag(pen, "purple"));
    }
  },
};

/** The land of a camp, 1 to 4. */
export function land(home: number): Picture {
  // A number outside 1 to 4 finds no entry and falls back to north. Since draw is taken out of its
  // object and called alone, a land's draw must not use this.
  const { sky, sun, mountains, ground, draw } = [north, garden, river, dunes][home - 1] ?? north;
  return picture(750, HEIGHT, (pen) => {
    pen.rectangle(0, 0, 750, HEIGHT, between(0, 0, 0, HORIZON, ...sky));
    drawGlow(pen, 375, 578, 340, sun[1], 0.8);
    drawRays(pen, 375, 578, 430, sun[0], 0.45);
    // The disc ends at 578 + 164 = 742, and the ground rises to 760 in the middle, so the full
    // circle stays clear of it.
    pen.circle(375, 578, 164, down(...sun));
    pen.circle(375, 578, 176, undefined, { stroke: sun[0], width: 2, opacity: 0.6 });
    drawRidge(pen, {
      seed: 3,
      y: HORIZON - 12,
      colour: mountains[0],
      foot: 0.2,
      fade: 0,
      peaks: [
        [40, 270, 96],
        [150, 150, 60],
        [600, 170, 66],
        [712, 290, 92],
      ],
    });
    drawClouds(pen, [
      [190, 468, 0.5, -1],
      [600, 150, 0.7],
      [120, 210, 0.45],
    ]);
    drawRidge(pen, {
      seed: 5,
      y: HORIZON + 18,
      colour: mountains[1],
      fade: 30,
      peaks: [
        [-10, 190, 110],
        [760, 180, 120],
      ],
    });
    // Painted over both ridges to hide their feet. The curve passes halfway between its ends at
    // 774 and its control point at 746, so it peaks at 760.
    pen.path(`M0,${HORIZON + 4} Q375,${HORIZON - 24} 750,${HORIZON + 4} V${HEIGHT} H0Z`, down(...ground));
    draw(pen);
  });
}
