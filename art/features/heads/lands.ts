/** Heads under the open sky. */

import { box, colours, type Drawing, down, type Pen, times } from "../../pen";
import { toast } from "../../people/toast";
import { drawRider } from "../../scene/rider";
import {
  drawCauldron,
  drawCottage,
  drawFence,
  drawGateTower,
  drawGlints,
  drawGlow,
  drawGranary,
  drawHoard,
  drawMotes,
  drawOrders,
  drawPagoda,
  drawPine,
  drawRampart,
  drawRays,
  drawRock,
  drawStandard,
  drawSun,
  drawTree,
  tone,
} from "../../scene/shapes";
import { drawHero, drawLand, drawSky, width } from "./ground";

/**
 * A sky's colours run from the top to the horizon, a ground's from its far edge to its near one.
 * The two pairs for trees are handed to `drawTree`.
 */
const DAWN = ["#1F4450", "#5E9694", "#F6E3B8"];
const PEACH = ["#FFD9D6", "#E8808A"];
const PLUM = ["#A9CF86", "#3F7A52"];
const ROAD = ["#D9BC84", "#8E7448"];
const GRASS = ["#A9C47E", "#5E8A50"];

/** An iron-bound chest, 110 wide. */
function drawChest(pen: Pen): void {
  // The chest stands on y 0 with x 0 at its middle, so `put` places it by its foot. The lid
  // overhangs the body by 3 on each side, and its control points at -92 pull the curve up only
  // three quarters of the way, to -82.
  pen.ink(box(-55, -52, 110, 52), tone("red"));
  pen.ink("M-58,-52 C-58,-92 58,-92 58,-52Z", tone("red"));
  // The straps start at -77 because the lid's curve has about that height at x 32; a higher start
  // would stick out above it.
  pen.cord("M-32,-77 V-3 M32,-77 V-3", colours.gold4, 6);
  pen.ink(box(-11, -62, 22, 26), tone("gold"), 2.5);
}

/**
 * Each scene uses the frame of `ground`: x from 0 to 750, the foot at y 0 and the top at -520.
 * Order is depth, so sky, sun and land come before what stands on them. The keys are the names
 * looked up for `ui/head/<name>`, and `rampart` is also drawn for the player's card, so renaming a
 * key changes what is found.
 */
export const lands: Record<string, Drawing> = {
  /** A courier reaches the post station; wild geese carry letters too. */
  post(pen) {
    drawSky(pen, ...DAWN);
    drawSun(pen, 400, -190, 44);
    drawLand(pen, ["#4F8188", "#2F5E69"], ROAD);
    // The second goose leads: with i from 0 to 4 the heights are -225, -236, -225, -214 and -203,
    // which makes a wedge with one short arm.
    for (const i of times(5))
      pen.stroke(`M${240 + i * 26},${-236 + Math.abs(i - 1) * 11} q7,-7 13,1 q6,-8 13,-3`, colours.ink8, 2.6);
    pen.put(36, -24, 1.7, drawPine);
    pen.put(160, -26, 1.6, drawCottage);
    pen.put(292, -20, 1.05, () => drawStandard(pen, "red", "驿"));
    pen.put(700, -30, 1.2, drawTree);
    pen.put(430, -182, 0.49, () => drawRider(pen, "madai", "chitu"));
  },
  /** The three brothers in the peach garden. */
  garden(pen) {
    drawSky(pen, "#3F7484", "#B9D6C4", "#FFE9C8");
    drawSun(pen, 375, -170, 56);
    drawLand(pen, ["#7FA5A0", "#5A8A84"], GRASS);
    // The big trees stand at the edges and the small ones further in, which leaves the middle free
    // for the figures.
    for (const [x, scale] of [
      [30, 2.5],
      [130, 1.4],
      [630, 1.5],
      [724, 2.6],
    ] as const)
      pen.put(x, -22, scale, () => drawTree(pen, PEACH));
    drawHero(pen, "guanyu", 214, -8, 0.44, { mood: "stern" });
    drawHero(pen, "zhangfei", 540, -8, -0.44, { mood: "smile" });
    // Drawn after the other two and a little larger, so that he stands in front where they
    // overlap.
    drawHero(pen, "liubei", 378, -4, 0.47, { mood: "smile" });
    // The petals come last so that they also fall before the figures. Their area ends at y -20,
    // above the feet.
    drawMotes(pen, 4, 50, [0, -400, 750, 380], "#FFD9D6", 3.4);
  },
  /** Granaries and the chests before them. */
  store(pen) {
    drawSky(pen, ...DAWN);
    drawSun(pen, 560, -150, 36);
    drawLand(pen, ["#5A8A84", "#3E6E6E"], ROAD);
    pen.put(20, -30, 1, () => drawFence(pen, 13));
    pen.put(96, -22, 1.6, drawGranary);
    pen.put(212, -30, 1.2, drawGranary);
    pen.put(670, -22, 1.6, drawGranary);
    // The glow has to come before the chests and the heap, or it would lie over them as a haze.
    drawGlow(pen, 410, -70, 170, "#FFE08A", 0.8);
    pen.put(400, -12, 1.3, drawChest);
    pen.put(530, -8, 0.8, drawChest);
    pen.put(290, -8, 1, () => drawHoard(pen, 2, 50));
    drawGlints(pen, 3, 12, [280, -180, 280, 110]);
  },
  /** A general reads the orders of the day at the camp's gate. */
  orders(pen) {
    drawSky(pen, ...DAWN);
    drawSun(pen, 590, -150, 44);
    drawLand(pen, ["#5A8A84", "#3E6E6E"], ROAD);
    pen.put(375, -34, 1, () => drawFence(pen, 13));
    pen.put(60, -22, 1.6, drawPine);
    pen.put(706, -22, 1.5, () => drawTree(pen, PLUM));
    pen.put(200, -10, 1, () => drawStandard(pen, "red", "令"));
    pen.put(375, -10, 0.98, drawOrders);
    drawHero(pen, "zhaoyun", 600, -4, -0.42, { mood: "smile" });
  },
  /** The standards of the three kingdoms before a gate. */
  realm(pen) {
    drawSky(pen, ...DAWN);
    drawSun(pen, 250, -150, 44);
    drawLand(pen, ["#4F8188", "#2F5E69"], ROAD);
    pen.put(375, -18, 1, () => drawRampart(pen, 770, 52));
    pen.put(375, -16, 1.12, drawGateTower);
    // The standards stand 175 and 285 to either side of the gate's middle at 375, so none of them
    // covers the tower.
    for (const [x, cloth, sign] of [
      [90, "blue", "魏"],
      [200, "jade", "蜀"],
      [550, "red", "吴"],
      [660, "purple", "群"],
    ] as const)
      pen.put(x, -6, 1.05, () => drawStandard(pen, cloth, sign));
  },
  /** The top of a wall at dawn, with room for a lord before the sun. */
  rampart(pen) {
    drawSky(pen, ...DAWN);
    // The whole landscape is raised by 70, so its ground ends at y -70. The walkway painted last
    // starts at -84 and covers that edge, so no strip of sky shows between them. Raising the land
    // by more than 84 would open a gap.
    pen.put(0, -70, 1, () => {
      drawRays(pen, 172, -170, 330, "#FFE9B0", 0.4, 24);
      drawSun(pen, 172, -170, 104);
      drawLand(pen, ["#4F8188", "#2F5E69"], ROAD);
    });
    // The battlements stand on -84, the line at which the walkway begins; move both together.
    pen.put(375, -84, 1.4, () => drawRampart(pen, 560, 26));
    pen.rectangle(0, -84, width, 84, down("#B5A986", "#4A5654"));
  },
  /** A strategist before his thatched hut. */
  hermitage(pen) {
    drawSky(pen, "#14302E", "#4F8470", "#DCE2B0");
    drawSun(pen, 470, -140, 50);
    drawLand(pen, ["#4A7F70", "#1F4A42"], GRASS);
    pen.put(60, -20, 1.8, drawPine);
    pen.put(196, -22, 1.6, drawCottage);
    pen.put(340, -12, 0.9, drawRock);
    pen.put(700, -20, 1.5, drawPine);
    // The feet are at 60, below the picture's foot at 0, so he is seen without them and looks
    // nearer than the hut.
    drawHero(pen, "zhugeliang", 530, 60, -0.62);
  },
  /** Two sisters greet the day's guest with gifts. */
  welcome(pen) {
    drawSky(pen, "#3F7484", "#F2C9A8", "#FFE9C8");
    drawRays(pen, 375, -110, 380, "#FFF3D2", 0.6, 24);
    drawSun(pen, 375, -130, 84);
    drawLand(pen, ["#B79A98", "#7F8A84"], GRASS);
    // The tree at 24 gets its mirror image at 726, as both lie 351 from the middle.
    pen.mirrored(375, () => pen.put(24, -22, 2.6, () => drawTree(pen, PEACH)));
    pen.put(375, -14, 1.4, drawChest);
    // The heaps stand at 296 and 454. Scaled by 1.4 the chest's lid reaches about 81 to each side
    // of 375, so the heaps follow it and lie before its ends.
    pen.mirrored(375, () => pen.put(296, -6, 1, () => drawHoard(pen, 2, 44)));
    drawHero(pen, "daqiao", 168, -4, 0.62, { mood: "smile" });
    drawHero(pen, "xiaoqiao", 582, -4, -0.62, { mood: "smile" });
    drawMotes(pen, 4, 50, [0, -400, 750, 380], "#FFD9D6", 3.4);
  },
  /** Two lords talk of heroes over warm wine, under green plums. */
  plums(pen) {
    drawSky(pen, ...DAWN);
    drawSun(pen, 375, -112, 50);
    drawLand(pen, ["#5A8A84", "#3E6E6E"], GRASS);
    // The small tree is drawn before the large one, which stands nearer to the edge and in front.
    pen.mirrored(375, () => {
      pen.put(130, -26, 1.2, () => drawTree(pen, PLUM));
      pen.put(30, -16, 2, () => drawTree(pen, PLUM));
    });
    pen.put(375, -4, 0.5, drawCauldron);
    // `toast` is called at once and returns the drawing that `put` runs, so it needs no arrow
    // function. With y at 50 the drinkers' lower parts fall below the picture.
    pen.put(240, 50, 0.54, toast("caocao"));
    pen.put(510, 50, -0.54, toast("liubei"));
  },
  /** A pagoda above still water, by night. */
  lake(pen) {
    drawSky(pen, "#101E30", "#24485C", "#7FA59F");
    drawMotes(pen, 2, 60, [0, -520, 750, 420], "#FFF6D2", 1.8);
    drawGlow(pen, 250, -130, 130, "#FFF0C4", 0.6);
    // The disc shares its centre with the glow, which is painted first to stay behind it.
    pen.circle(250, -130, 38, down("#FFFAEA", "#F2DDB4"));
    drawLand(pen, ["#35606C", "#1F4650"], ["#6FA0A4", "#2B5560"]);
    // The moon's reflection: three strokes about x 250, shorter towards the viewer. They must
    // follow `drawLand`, whose ground from -48 to 0 is the water here and would cover them.
    pen.stroke("M200,-36 h100 M222,-24 h60 M238,-12 h28", "#FFF0C4", 3, 0.6);
    // A bank that rises out of the water from x 400 to the right edge, so that the pagoda and the
    // pine at 680 have land to stand on.
    pen.path("M400,0 C450,-50 640,-56 750,-40 V0Z", down("#5E8A60", "#27564A"));
    pen.put(560, -32, 1.05, drawPagoda);
    pen.put(680, -30, 1.3, drawPine);
    pen.put(50, 4, 1.5, drawPine);
  },
};
