/** The map of the thirteen provinces, and a landmark for each. */
import { drawHorse } from "../../horse";
import { horseOf } from "../../horse/coats";
import { type Picture, painting } from "../../Picture";
import { box, type Drawing, down, type Pen, radial } from "../../pen";
import {
  drawArch,
  drawCauldron,
  drawClouds,
  drawCottage,
  drawEaves,
  drawGlow,
  drawGranary,
  drawPagoda,
  drawPavilion,
  drawPeak,
  drawPennant,
  drawPine,
  drawRampart,
  drawRooms,
  drawShade,
  drawTree,
  drawWatchtower,
  tone,
} from "../../scene/shapes";
import { drawCitadel } from "./houses";
import { onGround } from "./onGround";

/**
 * Heights are in the coordinates of the whole screen: the map covers 158 to 1096 and is therefore
 * 938 high.
 */
const TOP = 158;
const FOOT = 1096;
/**
 * Left open on purpose of use: the strokes follow it as a shore, and drawWaters adds the right
 * edge to close it into the sea. It has to run from top to bottom for that to work.
 */
const COAST =
  "M720,300 C660,310 610,336 590,372 C600,400 660,384 700,404 C716,440 668,480 664,520 C690,570 700,640 690,700 C706,780 680,860 630,920 C600,970 560,980 540,1020 C520,1060 490,1070 470,1100";
/**
 * Both rivers end at or just beyond the shore, where the sea painted after them covers their ends.
 */
const YELLOW_RIVER =
  "M30,476 Q140,476 173,419 Q222,330 240,423 Q236,450 290,434 Q330,440 372,466 Q520,470 545,428 Q560,404 604,376";
const LONG_RIVER =
  "M30,806 Q130,850 190,785 Q240,730 305,771 Q370,810 435,773 Q470,756 540,758 Q610,724 700,722";
/**
 * Separate strokes in one path, drawn as dashes before the waters so that rivers lie over them.
 */
const BORDERS =
  "M206,240 Q190,320 206,370 M400,226 Q380,300 372,350 Q360,410 380,466 M470,210 Q480,300 580,340 M540,450 Q556,520 546,600 Q520,660 560,750 M546,600 Q470,620 380,606 Q300,640 200,620 M380,480 Q396,540 380,606 M300,630 Q290,700 300,756 M200,620 Q226,700 206,770 M196,800 Q190,880 170,940 Q260,920 380,930 Q450,900 446,780 M380,930 Q470,950 540,1010";

type Pair = [string, string];
const green: Pair = ["#8FC2A0", "#2F7A74"];
const snow: Pair = ["#FFFFFF", "#7F9FB8"];
const ochre: Pair = ["#E9C488", "#A8743E"];
const peach: Pair = ["#FFD9DC", "#E8809A"];
/**
 * Entries are painted in the order of their list, so a later one overlaps an earlier one: the
 * green peak at 90,620 stands before the snowy one at 60,590.
 */
type Strewn = [x: number, y: number, scale: number, tones: Pair][];

const mountains: Strewn = [
  [660, 260, 0.5, snow],
  [700, 280, 0.4, snow],
  [418, 320, 0.42, ochre],
  [384, 304, 0.3, ochre],
  [96, 430, 0.34, ochre],
  [60, 590, 0.7, snow],
  [122, 580, 0.56, snow],
  [90, 620, 0.46, green],
  [166, 610, 0.42, green],
  [246, 722, 0.46, green],
  [66, 940, 0.62, green],
  [124, 924, 0.46, green],
  [100, 1040, 0.56, green],
  [56, 1070, 0.46, green],
  [536, 984, 0.36, green],
];
const trees: Strewn = [
  [530, 716, 0.42, peach],
  [500, 728, 0.32, peach],
  [648, 800, 0.38, peach],
  [170, 1070, 0.42, green],
  [400, 1010, 0.5, green],
  [430, 1030, 0.36, peach],
];

function drawWaters(pen: Pen): void {
  for (const [river, water, bank] of [
    [YELLOW_RIVER, "#E2AE52", "#B9822E"],
    [LONG_RIVER, "#7FC2CC", "#3F8AA0"],
  ]) {
    // The bank is 16 wide and the water 12, which leaves 2 of bank on either side; the bank has to
    // come first.
    pen.stroke(river, bank, 16);
    pen.stroke(river, water, 12);
  }
  // The outline is not closed between 330 and 356 at the top. The fill closes it by itself, but
  // the stroke leaves that gap, which lies within the long river, so no bank separates river and
  // lake.
  const lake =
    "M330,790 C300,820 230,820 226,862 C226,896 290,892 330,892 C390,896 412,860 380,836 C350,820 352,806 356,790";
  pen.path(lake, down("#7FC2CC", "#5FA9BC"), { stroke: "#3F8AA0", width: 2 });
  // Painted before the sea, which covers the outer half and leaves a pale beach 11 wide on land.
  // The narrower line after the sea marks the water's edge.
  pen.stroke(COAST, "#FFF0C0", 22, 0.8);
  pen.path(`${COAST}H750V300Z`, down("#6FB5B8", "#2A6A80"));
  pen.stroke(COAST, "#CFEDE0", 7, 0.9);
  // Each place gets three scales 28 wide: two side by side, then one 9 lower that covers the point
  // where they meet.
  for (const [x, y] of [
    [676, 354],
    [682, 926],
    [676, 1074],
    [544, 1078],
    [610, 1062],
    [640, 1000],
  ])
    for (const [dx, dy] of [
      [-14, 0],
      [14, 0],
      [0, 9],
    ])
      pen.path(`M${x + dx - 14},${y + dy} a14,13 0 0 1 28,0Z`, "#4A93A0", { stroke: "#CFEDE0", width: 2 });
}

function drawLongWall(pen: Pen): void {
  const wall = "M30,196 L90,188 L150,212 L220,234 L300,196 L400,214 L470,190 L530,204";
  pen.stroke(wall, "#8C7A58", 13);
  pen.stroke(wall, "#D9CBA4", 7);
  // Raised by 7, the dashes stand out above the wall as battlements. Butt ends matter here: round
  // ends on a 7 wide line would add 3.5 at each side and close the gaps of 6.
  pen.put(0, -7, 1, () => pen.line(wall, { stroke: "#8C7A58", width: 7, dash: [6, 6], cap: "butt" }));
  // The towers repeat three corners of the wall's path and have to move with it.
  for (const [x, y] of [
    [150, 212],
    [300, 196],
    [470, 190],
  ])
    pen.path(box(x - 9, y - 20, 18, 26), down("#D9CBA4", "#8C7A58"));
}

/** From northern sand to southern green. */
function drawMap(pen: Pen): void {
  // Used twice, for the ground and for the shading at the end, so both cover the same area. The
  // 678 is also the width of the finished picture.
  const whole = [36, TOP, 678, FOOT - TOP] as const;
  pen.rectangle(...whole, down("#EED9A6", ["#E6D8A0", 0.3], ["#C4D08E", 0.6], "#8FB87C"));
  drawGlow(pen, 90, 290, 250, "#E2A456");
  drawGlow(pen, 600, 190, 200, "#FFFFFF", 0.75, 110);
  drawGlow(pen, 375, 560, 260, "#FFF6D2", 0.6);
  pen.line(BORDERS, { stroke: "#7A5A2A", width: 2.5, dash: [7, 8], opacity: 0.38 });
  // Waters follow the borders, and the wall, peaks and trees follow the waters, so that whatever
  // stands on the land covers what lies flat on it.
  drawWaters(pen);
  drawLongWall(pen);
  for (const [x, y, scale, tones] of mountains) pen.put(x, y, scale, () => drawPeak(pen, tones, 0.15));
  for (const [x, y, scale, tones] of trees) pen.put(x, y, scale, () => drawTree(pen, tones));
  pen.put(486, 268, 0.36, drawPine);
  pen.put(176, 900, 0.44, drawPine);
  drawClouds(pen, [
    [96, 634, 0.42],
    [100, 958, 0.42, -1],
  ]);
  // Clear up to 0.7 of the radius and darker beyond; it comes last so that the edges of mountains,
  // sea and clouds darken too.
  pen.rectangle(...whole, radial(0.5, 0.5, 0.74, ["#5A3A14", 0.7, 0], ["#5A3A14", 1, 0.45]));
}

/**
 * Stands on its own as a landmark and again, smaller, on the bridge. The roof comes last and
 * covers the tops of the posts.
 */
function drawBellPavilion(pen: Pen): void {
  pen.ink("M-44,0 L-38,-12 H38 L44,0Z", tone("stone"));
  pen.cord("M-26,-14 V-52 M26,-14 V-52", "#C23B28");
  pen.ink("M-11,-22 C-8,-30 -12,-46 0,-46 C12,-46 8,-30 11,-22Z", tone("bronze"), 2.5);
  drawEaves(pen, -52, 104, 30, "jade");
}

/** By place, from 1. */
const landmarks: Drawing[] = [
  (pen) => {
    // The tower comes first because the pavilion stands before it.
    pen.put(-28, -8, 0.66, drawWatchtower);
    pen.put(18, 0, 0.72, () => drawPavilion(pen, "cloth"));
  },
  (pen) => pen.put(-50, -84, 0.245, () => drawHorse(pen, horseOf("zaoliu"))),
  (pen) => {
    // Rooms and roof come before the rampart, which hides their lower part, and the gateway is
    // then set into the rampart.
    drawRooms(pen, -42, 60, 26);
    drawEaves(pen, -66, 104, 24, "blue");
    drawRampart(pen, 100, 40);
    drawArch(pen, 26, 30);
  },
  (pen) => {
    // The smaller pavilion stands 12 higher and comes first, which makes it seem further away.
    pen.put(28, -12, 0.62, () => drawPavilion(pen, "blue"));
    pen.put(-10, 0, 0.9, drawPavilion);
  },
  drawBellPavilion,
  (pen) => {
    pen.put(26, -8, 0.72, drawGranary);
    pen.put(-14, 0, 0.86, drawGranary);
  },
  (pen) => pen.put(0, 0, 0.7, drawCitadel),
  (pen) => {
    pen.put(30, -16, 0.8, () => drawPennant(pen, "red", 92));
    drawCottage(pen);
  },
  (pen) => pen.put(0, 0, 0.62, drawCauldron),
  (pen) => pen.put(0, 0, 0.7, () => drawPagoda(pen, 3, "jade")),
  (pen) => {
    // Masts, then sails, then the hull, whose body covers the masts' lower ends at -14.
    pen.cord("M0,-14 V-96 M-32,-14 V-66", "#6A3F18", 3, 4);
    pen.ink("M-10,-92 L28,-82 Q42,-56 38,-28 H-10Z", tone("red"), 3);
    pen.ink("M-44,-64 L-20,-60 Q-14,-44 -16,-28 H-44Z", tone("cloth"), 3);
    pen.ink("M-58,-28 Q-30,-16 30,-20 L56,-32 Q50,0 30,2 H-32 Q-50,-4 -58,-28Z", tone("wood"));
  },
  (pen) => {
    pen.ellipse(0, -2, 58, 10, "#6FB5C4");
    // The arc cuts a passage 48 wide out of the foot. The top of the curve lies at -38, halfway
    // between -14 and -62, which is where the pavilion is put.
    pen.ink("M-62,0 V-14 Q0,-62 62,-14 V0 H24 A24,24 0 0 0 -24,0Z", tone("stone"));
    pen.put(0, -38, 0.6, drawBellPavilion);
  },
  (pen) => {
    // The stilts reach up to -26, behind the cottage that stands at -22; the floor beam is drawn
    // last along its foot.
    pen.cord("M-28,0 V-26 M0,0 V-26 M28,0 V-26 M44,0 L32,-24", "#8A5528", 4);
    pen.put(0, -22, 0.9, drawCottage);
    pen.cord("M-42,-22 H42", "#B57B3D", 4);
  },
];

/**
 * The map is drawn from x 36 on, so it moves left by 36 to start at 0, while TOP tells the
 * painting at which height it begins. Landmarks get their names from their position in the list,
 * place_1 to place_13, so inserting one renames all that follow.
 */
export const adventureFrames: Record<string, Picture> = {
  map: painting(678, FOOT - TOP, TOP, (pen) => pen.put(-36, 0, 1, drawMap)),
  ...Object.fromEntries(
    landmarks.map((draw, i) => [
      `place_${i + 1}`,
      onGround(190, 130, (pen) => {
        // The shade goes under the landmark, so it has to come first.
        drawShade(pen, 56, 12, 0.16);
        draw(pen);
      }),
    ]),
  ),
};
