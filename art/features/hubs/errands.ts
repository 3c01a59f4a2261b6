/** The doors of 历练. */
import { drawHorse } from "../../horse";
import { horseOf } from "../../horse/coats";
import { box, disc, down, times } from "../../pen";
import { drawFigure } from "../../people/figure";
import { personOf } from "../../people/personOf";
import {
  drawCrystals,
  drawFlame,
  drawGateTower,
  drawGlints,
  drawGlow,
  drawHoard,
  drawLantern,
  drawMotes,
  drawOrders,
  drawPagoda,
  drawPeak,
  drawPine,
  drawRampart,
  drawRays,
  drawSun,
  drawTree,
  drawWarFlag,
  tone,
} from "../../scene/shapes";
import { type Door, drawGround, drawRange } from "./Door";

/**
 * Paints the scenes of the errand doors, from the order board to the burning gate. Each `paint`
 * works from the far things to the near ones, and the later shapes hide the feet and cut ends of
 * the earlier. index.ts spreads this record last into `doors`, so a key that another record also
 * had would show the scene from here. openings.ts borrows some of these doors by name, and a
 * change to one shows in both places.
 */
export const errands: Record<string, Door> = {
  /** The day's orders on a roofed board. */
  missions: {
    sky: ["#4A7F88", "#C4D2B0", "#FFE4A8"],
    ink: "#16302E",
    paint(pen) {
      drawSun(pen, 320, 70, 26);
      drawRange(pen, 172, "#5A8A84");
      drawGround(pen, 172, "#D9BC84", "#8E7448");
      pen.put(618, 190, 1.5, drawTree);
      pen.put(462, 200, 1, drawOrders);
    },
  },
  /** A cart of ore before the mouth of the mine. */
  mine: {
    sky: ["#1C2C44", "#4A6078", "#C8A880"],
    ink: "#121C2C",
    paint(pen) {
      drawRange(pen, 190, "#2E4058");
      pen.put(520, 250, 2.5, () => drawPeak(pen, ["#A9A08C", "#54504C"], 1));
      pen.path(box(476, 78, 100, 126), down("#120C0A", "#7A4420"));
      pen.cord("M474,204 V76 M578,204 V76 M460,74 H592", "#B57B3D", 12);
      pen.put(526, 80, 0.42, drawLantern);
      // The ground starts at y = 190 and hides the last 14 of the mouth and its posts, which run
      // down to 204. The rail has to come after it.
      drawGround(pen, 190, "#7A6A54", "#4A4034");
      pen.cord("M240,192 H640", "#AFC0C4", 3);
      pen.put(616, 196, 0.9, drawCrystals);
      drawGlow(pen, 384, 100, 100, "#FFE08A", 0.7);
      pen.put(356, 128, 0.9, drawCrystals);
      // The load is painted before the cart's body. Its base at y = 132 is below the rim at 122,
      // so the planks hide it and the hoard seems to lie inside.
      pen.put(410, 132, 1, () => drawHoard(pen, 2, 50));
      pen.ink("M316,122 H452 L438,174 H330Z", tone("wood"), 4);
      pen.cord("M314,124 H454 M352,126 L356,172 M416,126 L412,172", "#74848A", 5);
      // Wheels of radius 15 about y = 176 reach down to 191, which sets them on the rail at 192.
      for (const x of [350, 418]) pen.ink(disc(x, 176, 15) + disc(x, 176, 4), tone("steel"));
      drawGlints(pen, 3, 9, [320, 40, 140, 70]);
    },
  },
  /** A saddled horse above the river and the far towers of the nine provinces. */
  adventure: {
    sky: ["#4F9AB4", "#CFE6D6", "#FFF0C4"],
    ink: "#123440",
    paint(pen) {
      drawSun(pen, 420, 56, 26);
      // Odd places get scale 1 and even ones 0.8, so the range looks uneven. The water painted
      // next begins at y = 160 and covers the peaks' feet at 170.
      for (const [index, x] of [90, 200, 290, 372, 600].entries())
        pen.put(x, 170, 0.8 + (index % 2) * 0.2, drawPeak);
      drawGround(pen, 160, "#9AD0D0", "#4A8A9A");
      pen.path("M250,166 Q330,138 410,166Z", down("#A9C47E", "#5E8A50"));
      pen.put(330, 158, 0.72, drawPagoda);
      pen.put(380, 164, 0.5, drawTree);
      pen.path("M370,204 C420,176 520,178 646,166 V204Z", down("#B5CC80", "#5E8A50"));
      pen.put(622, 184, 1.3, drawPine);
      pen.put(408, 28, 0.48, () => drawHorse(pen, horseOf("chitu")));
    },
  },
  /** A strategist unrolls the bamboo book of war. */
  trial: {
    sky: ["#14302E", "#3F7462", "#C4D49A"],
    ink: "#0C201E",
    paint(pen) {
      drawRays(pen, 500, 100, 260, "#F0FFD0", 0.55, 24);
      drawRange(pen, 196, "#1F4A42");
      // The group tilts slips, cords and signs as one. Eight slips of 19 make 152, the length of
      // the cords, so a change of count or width must reach the cords too; odd slips hang 3 lower.
      pen.group({ x: 300, y: 52, rotate: -5 }, () => {
        for (const slip of times(8)) pen.ink(box(slip * 19, (slip % 2) * 3, 19, 126), tone("thatch"), 2.5);
        pen.stroke("M0,16 H152 M0,112 H152", "#8E2015");
        for (const [index, sign] of [..."兵法"].entries())
          pen.text(sign, 44 + index * 56, 64, { size: 52, serif: true, fill: "#3A2918", align: "center" });
      });
      // The figure's origin lies 78 below the banner's edge, so he shows from the upper body up.
      // He comes after the book, which puts his hand in front of it.
      pen.put(548, 282, -0.66, () =>
        drawFigure(pen, personOf("zhugeliang"), {
          pose: {
            tilt: -6,
            foreArm: [
              [70, -160],
              [96, -176],
            ],
          },
        }),
      );
    },
  },
  /** Ladders against a burning gate. */
  siege: {
    sky: ["#2A1C28", "#8A4434", "#F6B45A"],
    ink: "#221216",
    paint(pen) {
      drawRange(pen, 180, "#4A2830");
      drawGlow(pen, 490, 110, 190, "#FFC85A", 0.8);
      pen.put(580, 150, 1.2, drawFlame);
      pen.put(414, 146, 0.9, drawFlame);
      pen.put(494, 202, 1, () => drawRampart(pen, 330, 56));
      pen.put(494, 202, 1.08, () => drawGateTower(pen, "tile"));
      // Each repeat draws a rung of 24, then steps back and 17 up: rungs lie at -14, -31, -48, -65
      // and -82, below the ends of the poles at -96.
      for (const x of [350, 584])
        pen.put(
          x,
          208,
          1,
          () => pen.cord(`M-12,0 V-96 M12,0 V-96 M-12,-14${"h24 m-24,-17".repeat(5)}`, "#D9A566", 4),
          14,
        );
      pen.put(290, 214, 0.96, () => drawWarFlag(pen, "jade"), 8);
      drawMotes(pen, 8, 30, [280, 10, 360, 150], "#FFD27A");
    },
  },
};
