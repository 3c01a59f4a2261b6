/** Where the player is tried: the tower of the famous generals and the drill ground of the tactics. */

import { centred, type Picture, painting } from "../../Picture";
import { between, down, type Pen, times } from "../../pen";
import {
  drawBrazier,
  drawClouds,
  drawDawn,
  drawFence,
  drawGlow,
  drawMotes,
  drawPagoda,
  drawPeak,
  drawPine,
  drawRampart,
  drawStandard,
  drawWarFlag,
  drawWatchtower,
} from "../../scene/shapes";
import { strike } from "../../thing/strike";
import { goldSheet, plainSheet, sheet } from "./plates";

function drawTowerAtNight(pen: Pen): void {
  pen.rectangle(0, 0, 678, 260, down("#0E2630", "#2B6A66", "#9CCBB0"));
  drawMotes(pen, 2, 50, [0, 0, 678, 150], "#FFFFFF", 1.8);
  drawGlow(pen, 500, 120, 200, "#FFF6D2", 0.6);
  pen.circle(500, 120, 92, down("#FFFBEA", "#E6DDB0"));
  // Peaks, pagoda and pine stand at 262, 2 below the lower edge of the picture, so no gap shows
  // under their feet. The clouds come last, to lie over them.
  for (const [x, scale] of [
    [30, 1.3],
    [250, 1],
    [340, 0.7],
    [660, 1.2],
  ])
    pen.put(x, 262, scale, () => drawPeak(pen, ["#2F6A70", "#16383E"], 0.5));
  pen.put(140, 262, 1.05, () => drawPagoda(pen, 5));
  pen.put(300, 262, 0.9, () => drawPine(pen, ["#4F7A80", "#1F3A4A"]));
  drawClouds(pen, [
    [90, 264, 0.8],
    [600, 266, 0.9, -1],
  ]);
}

/** The painting of the drill ground begins so far above the common dawn. */
const DRILL_TOP = -200;

function drawDrillGround(pen: Pen): void {
  // The plain sky runs from -200 down to 2, so it overlaps the top of the dawn by 2 and leaves no
  // gap at 0.
  pen.rectangle(0, DRILL_TOP, 750, 202, "#142B35");
  drawDawn(pen);
  pen.rectangle(0, 500, 750, 420, between(0, 500, 0, 920, "#E2CC94", "#B9935A", "#8A6A40"));
  pen.put(375, 504, 1, () => drawRampart(pen, 800, 44));
  // Each thing is placed by its distance from the middle, so 310 gives 65 and 685. For the flag,
  // side also goes into the scale, and -1 turns it round on the left.
  for (const side of [-1, 1]) {
    pen.put(375 + side * 310, 520, 1.2, drawWatchtower);
    pen.put(375 + side * 190, 530, side * 1.05, drawWarFlag);
    pen.put(375 + side * 300, 610, 1, () => drawFence(pen, 3));
    pen.put(375 + side * 270, 880, 1.2, drawBrazier);
  }
  drawGlow(pen, 375, 520, 300, "#FFF3C0", 0.5);
  for (const [x, sign] of [
    [60, "兵"],
    [690, "法"],
  ] as const)
    pen.put(x, 760, 1.1, () => drawStandard(pen, "blue", sign));
  for (const ring of times(2))
    pen.ellipse(375, 740, 290 - ring * 24, 92 - ring * 9, undefined, {
      stroke: "#FFF3C0",
      width: 4,
      opacity: 0.5,
    });
}

/**
 * The drill ground is 900 + 200 = 1100 high and starts at -200, so its lower edge lies at 900; the
 * earth, painted down to 920, runs past it.
 */
export const trialFrames: Record<string, Picture> = {
  tower: painting(678, 260, 0, drawTowerAtNight),
  bg_challenge_01: plainSheet,
  bg_challenge_02: goldSheet,
  drill_ground: painting(750, 900 - DRILL_TOP, DRILL_TOP, drawDrillGround),
  book: centred(80, 80, (pen) => strike(pen, "open-book", 0, 0, 64, "paper")),
};

/**
 * goldSheet is the very picture that trialFrames uses, so a change to it shows in both places.
 */
export const maneuverFrames: Record<string, Picture> = {
  bg_Practicing_02: sheet("#8C9496", "#F2F2EA", "#D9DCD4"),
  bg_Practicing_03: goldSheet,
};
