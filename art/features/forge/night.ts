/** The night sky of the talents: over their terrace, and as the head of their dialogs. */
import { type Picture, painting, picture } from "../../Picture";
import { across, between, box, colours, disc, down, type Pen, rounded, times } from "../../pen";
import { drawFigure } from "../../people/figure";
import { personOf } from "../../people/personOf";
import { drawClouds, drawGlint, drawGlow, drawMotes, drawRidge } from "../../scene/shapes";
import { drawPlinth, showpiece } from "./showpiece";

/**
 * Builds a night landscape from a sky and a terrace that share one set of coordinates, with the
 * floor starting at y 992. One picture shows them as they are, another mirrors and shifts them
 * into a showpiece as a backdrop, and the flat strip composes a smaller sky of its own with the
 * same moon.
 */
const STARLIGHT = "#E8EEFF";

/**
 * All measures follow r, so the moon can be drawn at any size: at r 44 the glow reaches 132 and
 * the larger spot has a radius of 8.8.
 */
function drawMoon(pen: Pen, x: number, y: number, r: number): void {
  drawGlow(pen, x, y, 3 * r, "#FFF3D2", 0.45);
  pen.circle(x, y, r, down("#FFFBEA", "#E8D6B0"));
  pen.wash(disc(x - r * 0.27, y - r * 0.23, r * 0.2), "#D9C79E", 0.5);
  pen.wash(disc(x + r * 0.32, y + r * 0.32, r * 0.14), "#D9C79E", 0.5);
}

/** The sky down to y = 1000; it reaches far above 0, for tall phones. */
function drawSky(pen: Pen): void {
  // The gradient runs from y 92 to 1000 rather than over the whole rectangle, which starts at
  // -200. The stop at 0.88 thus falls near y 891, just above the terrace.
  const sky = between(
    0,
    92,
    0,
    1000,
    "#0B1228",
    ["#18224E", 0.45],
    ["#34397E", 0.7],
    ["#7E6BAA", 0.88],
    "#E2B4B0",
  );
  pen.rectangle(0, -200, 750, 1200, sky);
  pen.path(
    "M-40,640C160,420 420,330 790,90V300C480,440 260,560 -40,800Z",
    across(["#8FA8FF", 0, 0.05], ["#B9A8FF", 0.5, 0.16], ["#8FA8FF", 1, 0.04]),
  );
  drawMotes(pen, 4, 260, [0, -200, 750, 1076], STARLIGHT);
  drawMoon(pen, 104, 736, 44);
  drawRidge(pen, {
    seed: 4,
    y: 960,
    peaks: [
      [30, 170, 80],
      [150, 110, 66],
      [590, 130, 70],
      [700, 210, 84],
    ],
    colour: "#3C3F86",
    fade: 20,
  });
  // Lies between the two ridges in order, so the nearer ridge covers the clouds where they meet.
  drawClouds(pen, [
    [100, 792, 0.56],
    [650, 742, 0.5, -1],
  ]);
  drawRidge(pen, {
    seed: 7,
    y: 990,
    peaks: [
      [-10, 150, 90],
      [90, 80, 60],
      [660, 96, 70],
      [770, 150, 80],
    ],
    colour: "#232A5E",
    foot: 0.5,
  });
  drawGlint(pen, 206, 716, 14);
  drawGlint(pen, 548, 700, 18);
  drawGlint(pen, 604, 790, 11);
}

/** A stone rail, and a floor engraved with rings. */
function drawTerrace(pen: Pen): void {
  const stone = down("#9A9CC8", "#4A4E84");
  // Haze that thickens from nothing at y 900 to full at about 956, which hides the feet of the
  // ridges behind the rail.
  pen.rectangle(0, 900, 750, 94, down(["#8A78B4", 0, 0], ["#8A78B4", 0.6, 1], ["#5A5496", 1, 1]));
  pen.ink(box(-4, 946, 758, 10), stone, 3);
  pen.ink(box(-4, 970, 758, 24), down("#565A92", "#34386A"), 3);
  // Eight posts from x 14 to 736 leave 14 free on both sides; each knob sits on its post's middle,
  // 14 + 11 = 25.
  for (const post of times(8)) {
    pen.ink(rounded(14 + post * 100, 930, 22, 64, 4), stone, 3);
    pen.ink(disc(25 + post * 100, 925, 10), stone, 3);
  }
  // Reaches y 1212, past the terrace picture's lower edge at -196 + 1400 = 1204, so no gap shows
  // there.
  pen.rectangle(0, 992, 750, 220, down("#4A4E88", ["#262B58", 0.4], "#12172E"));
  pen.stroke("M0,992H750", colours.line, 4);
  // Only the near half of each ring is drawn, flattened to 0.3: a radius of 230 dips 69 below the
  // floor's edge.
  for (const r of [230, 330, 450])
    pen.stroke(`M${375 - r},994A${r},${r * 0.3} 0 0 0 ${375 + r},994`, "#B9C4FF", 2.5, 0.22);
  drawGlow(pen, 375, 1010, 300, "#9FE4FF", 0.5, 60);
}

export const night: Record<string, Picture> = {
  terrace: painting(750, 1400, -196, (pen) => {
    drawSky(pen);
    drawTerrace(pen);
  }),
  vigil: showpiece((pen) => {
    // The scale of -1 flips the scene sideways, which brings the moon from x 104 to 646, away from
    // the figure on the left. The shift puts the floor's edge at 992 - 1046 = -54.
    pen.put(750, -1046, -1, () => {
      drawSky(pen);
      drawTerrace(pen);
    });
    pen.put(124, 14, 0.74, () => drawFigure(pen, personOf("zhugeliang")));
    pen.put(375, -78, 1.4, () => drawPlinth(pen, 70));
  }),
  stars: picture(678, 240, (pen) => {
    pen.rectangle(0, 0, 678, 240, down("#0B1228", ["#232C62", 0.55], "#6A5CA0"));
    drawMotes(pen, 2, 90, [0, 0, 678, 220], STARLIGHT);
    drawGlow(pen, 339, 150, 220, "#8FDCFA", 0.3, 120);
    drawMoon(pen, 596, 148, 26);
    drawRidge(pen, {
      seed: 7,
      y: 244,
      peaks: [
        [10, 100, 80],
        [120, 50, 60],
        [560, 56, 70],
        [680, 90, 70],
      ],
      colour: "#232A5E",
      foot: 0.8,
    });
    drawClouds(pen, [[590, 186, 0.36, -1]]);
  }),
};
