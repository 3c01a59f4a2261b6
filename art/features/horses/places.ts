/** Where horses live: the pasture with its stone, the open meadow, the patrol's trail and the stable. */

import { drawHorse } from "../../horse";
import { horseOf } from "../../horse/coats";
import { type Picture, picture } from "../../Picture";
import { between, box, type Drawing, down, type Pen, random, times } from "../../pen";
import { drawPasture } from "../../scene/pasture";
import {
  drawBlossom,
  drawCloud,
  drawClouds,
  drawDawn,
  drawFence,
  drawGlow,
  drawLantern,
  drawMotes,
  drawPavilion,
  drawPennant,
  drawPine,
  drawRock,
  drawTree,
  drawTuft,
  drawWatchtower,
  tone,
} from "../../scene/shapes";

const WIDTH = 750;
/** Where the dawn's mountains end. */
const HORIZON = 452;

/** A scene whose foot is this line of a landscape. */
const scene = (height: number, foot: number, draw: Drawing) =>
  picture(WIDTH, height, (pen) => {
    // A dark ground for whatever part of the picture the landscape leaves unpainted.
    pen.rectangle(0, 0, WIDTH, height, "#142B35");
    // Moves the landscape so that its line `foot` falls on the picture's lower edge. The pasture
    // moves down by 1000 - 600 = 400 and gains sky above its y 0; the meadow moves by 540 - 700 =
    // -160 and loses its top 160.
    pen.put(0, height - foot, 1, draw);
  });

/** Hills of grass from the horizon down to `foot`. */
function drawGrassland(pen: Pen, foot: number) {
  drawDawn(pen, false);
  // The hills' edge swings about y 410 to 450 and so covers the place where the dawn's mountains
  // end, at 452.
  pen.path(
    `M0,440 C200,410 480,450 750,424 V${foot} H0Z`,
    between(0, 420, 0, 740, "#D3CC88", ["#93B067", 0.25], ["#5E9155", 0.6], "#3F7049"),
  );
  pen.wash(`M0,520 C220,470 460,540 750,486 V${foot} H0Z`, "#5B8F52", 0.3);
  const chance = random(foot);
  // One plant for every 5 units of depth: about 50 for the meadow with its foot at 700, 22 for the
  // trail at 560.
  for (const i of times(Math.round((foot - HORIZON) / 5))) {
    // One number sets both place and size, so that near plants are larger: a tuft at depth 0
    // stands at y 480 with scale 0.5, one near depth 1 close to `foot` with 1.2. The calls of
    // `chance` share one sequence, so adding or reordering them moves every plant.
    const depth = chance();
    const [x, y] = [chance() * WIDTH, 480 + depth * (foot - 480)];
    // Every fourth plant, starting with the first, is a blossom, and a smaller one than a tuft at
    // the same depth.
    if (i % 4) pen.put(x, y, 0.5 + 0.7 * depth, (pen) => drawTuft(pen));
    else pen.put(x, y, 0.3 + 0.4 * depth, drawBlossom);
  }
}

/** The pasture below a high sky, in which the last stars fade and geese fly home. */
function drawHighPasture(pen: Pen) {
  drawPasture(pen);
  // The sky above y 0 is seen only because `scene` moves this landscape down by 400; the stars
  // from -400 to -20 fill just that part.
  drawGlow(pen, 375, 40, 520, "#7FB5AE", 0.42, 400);
  drawMotes(pen, 4, 50, [0, -400, WIDTH, 380], "#FFF3D0", 1.8);
  drawClouds(pen, [
    [90, -150, 0.8],
    [670, -60, 0.7, -1],
  ]);
  // The third goose leads at y 4. The heights grow by 14 for each place away from it, to 32 at the
  // left end and 60 at the right.
  for (const goose of times(7)) {
    const [x, y] = [400 + 34 * goose, 14 * Math.abs(goose - 2) + 4];
    pen.stroke(`M${x - 13},${y - 6} q8,-3 13,6 q5,-9 13,-6`, "#F6E3B8", 3, 0.8);
  }
}

/**
 * The 700 is also the foot given to `scene` in `places`. If the two differ, the grass stops short
 * of the picture's edge or is cut off by it.
 */
function drawMeadow(pen: Pen) {
  drawGrassland(pen, 700);
  pen.put(640, 452, 0.8, (pen) => drawPavilion(pen));
  pen.put(560, 452, 0.6, (pen) => drawPennant(pen));
  pen.put(60, 462, 1.2, (pen) => drawTree(pen));
  pen.put(140, 452, 0.8, (pen) => drawPine(pen));
  // Follows the pavilion and the trees so that the fence runs before them.
  pen.put(375, 486, 0.72, (pen) => drawFence(pen, 19));
  pen.wash("M0,640 C200,600 520,690 750,630 V700 H0Z", "#2F5A41", 0.25);
  pen.put(420, 680, 0.7, (pen) => drawRock(pen));
}

/**
 * The foot of 560 has to agree with the one in `places`, as for the meadow.
 */
function drawTrail(pen: Pen) {
  drawGrassland(pen, 560);
  pen.put(672, 478, 1.15, drawWatchtower);
  pen.put(52, 476, 1.1, (pen) => drawPine(pen));
  pen.put(120, 466, 0.7, (pen) => drawPine(pen));
  // The track is painted after the grass so that it covers the tufts and blossoms scattered where
  // it runs.
  pen.wash("M0,506 C220,494 520,510 750,498 V544 C500,552 240,538 0,548Z", down("#E4CFA2", "#C2A068"), 0.9);
}

/** Who looks out of the stalls. */
const STALLED = ["dilu", "zaoliu", "", "chitu", "huangbiao"];

function drawStable(pen: Pen) {
  pen.rectangle(0, 0, WIDTH, 220, down("#2A1A0E", "#5E3B1B"));
  for (const plank of times(25)) pen.stroke(`M${plank * 30},0 V220`, "#1C120C", 2, 0.3);
  for (const [stall, name] of STALLED.entries()) {
    const x = stall * 150;
    // The clip of 226 by 220 is about 140 by 136 after scaling, so a horse stays within its stall
    // of 150. Its lower edge, at about y 180, is hidden by the board that starts at 166.
    if (name)
      pen.put(x + 4, 44, 0.62, () => pen.within(box(0, 0, 226, 220), () => drawHorse(pen, horseOf(name))));
    else pen.put(x + 75, 40, 1.1, (pen) => drawLantern(pen));
    pen.ink(box(x, 166, 150, 60), tone("wood"));
    pen.stroke(`M${x},184 h150 M${x + 8},186 l134,34 M${x + 142},186 l-134,34`, "#6A3F18", 3, 0.7);
  }
  // Six posts for five stalls, each centred on a border, so the outer two are half outside the
  // picture. They come after the boards to cover their joints.
  for (const post of times(6)) pen.ink(box(post * 150 - 9, 20, 18, 210), tone("red"));
  // Each tuft goes back 30, and 26 of them make 780: exactly the way from x 770 to -10. A change
  // of the roof's width needs another count.
  const fringe = times(26)
    .map(() => "l-15,10 l-15,-10")
    .join(" ");
  pen.ink(`M-10,-10 H770 V36 ${fringe}Z`, tone("thatch"));
}

/** The fence along the trail, before which and behind which horses stand. */
const fence = picture(750, 60, (pen) =>
  pen.within(box(0, 0, 750, 60), () => pen.put(375, 54, 0.8, (pen) => drawFence(pen, 19))),
);

/** A stall for one horse, open with straw on its floor, or boarded up. */
const stall = (isOpen: boolean) =>
  picture(316, 168, (pen) => {
    pen.ink(box(10, 16, 296, 148), isOpen ? down("#1E120C", "#3E2716") : down("#7A4E28", "#4E2E16"), 4);
    for (const plank of times(9))
      pen.stroke(`M${42 + plank * 29},30 V160`, "#1C120C", 2.5, isOpen ? 0.3 : 0.6);
    if (isOpen) {
      pen.path("M12,162 Q50,132 104,148 T206,144 T304,162Z", down("#D9B45E", "#8E6428"));
      // The straws spread from x 24 to about 286, and the remainders vary their height by up to 12
      // and their lean from -10 to 10 without any chance.
      const straws = times(26).map((i) => `M${24 + i * 10.5},${160 - (i % 4) * 4} l${(i % 5) * 5 - 10},-7`);
      pen.stroke(straws.join(" "), "#F2D68A", 2.5, 0.7);
    } else pen.cord("M14,60 H302 M14,140 H302", "#5E3B1B", 9, 5);
    for (const x of [4, 298]) pen.ink(box(x, 12, 14, 154), tone("red"), 3);
    // 16 tufts of 20 lead from x 318 back to -2, just past the roof's left corner.
    const fringe = times(16).map(() => "l-10,7 l-10,-7");
    pen.ink(`M10,0 H306 L318,20 ${fringe.join(" ")}Z`, tone("thatch"), 3);
  });

/**
 * The keys are the pictures' names under `ui/horse/`. For the three scenes the second number is
 * the foot that its drawing paints down to.
 */
export const places: Record<string, Picture> = {
  pasture: scene(1000, 600, drawHighPasture),
  meadow: scene(540, 700, drawMeadow),
  trail: scene(340, 560, drawTrail),
  fence,
  stall: stall(true),
  stall_shut: stall(false),
  stable: picture(WIDTH, 220, drawStable),
  cloud: picture(170, 70, (pen) => pen.put(85, 62, 0.55, (pen) => drawCloud(pen))),
};
