/** The doors of 领地 and 社交. */

import { box, colours, disc, down, type Pen, times } from "../../pen";
import { toast } from "../../people/toast";
import {
  drawBrazier,
  drawCloud,
  drawEaves,
  drawGlint,
  drawGlints,
  drawGlow,
  drawHoard,
  drawLantern,
  drawMotes,
  drawPavilion,
  drawPedestal,
  drawRays,
  drawRooms,
  drawStakes,
  drawSun,
  drawTree,
  drawWarFlag,
  drawWatchtower,
  tone,
} from "../../scene/shapes";
import { own, tonesOf } from "../../thing/own";
import { type Door, drawGround, drawRange, width } from "./Door";

/**
 * Paints the scenes of the territory and fellowship doors. Most are built about an upright axis
 * near x = 466: `mirrored` gives the flanking things their twins, and the middle piece is placed
 * on the same x by hand, so the two must be moved together. Light and far hills come first and the
 * nearest things last. `military` is also what index.ts shows for an unknown opening sign, so that
 * key has to stay. The helper gives the garden's two trees the same blossom colours.
 */
const peach = (pen: Pen) => drawTree(pen, ["#FFD9D6", "#E8788A"]);

export const territory: Record<string, Door> = {
  /** The seal of command on its altar, between two fires. */
  seal: {
    sky: ["#2A1014", "#7A2A1E", "#E29A4A"],
    ink: "#240C0E",
    paint(pen) {
      drawRays(pen, 466, 90, 260, "#FFE0A0", 0.7, 24);
      drawRange(pen, 196, "#4A1814");
      drawGlow(pen, 466, 90, 120, "#FFF0C0", 0.9);
      pen.put(466, 164, 0.5, () => drawPedestal(pen, 7));
      // The seal is placed by its corner: 1.4 times 50 is 70, and 396 + 70 = 466, so x = 50 of its
      // drawing meets the axis. A new scale needs a new x.
      pen.put(396, 36, 1.4, () => own.seal(pen, tonesOf("jade")));
      pen.mirrored(466, () => pen.put(600, 200, 1.1, drawBrazier));
      drawGlints(pen, 2, 12, [370, 20, 200, 110]);
    },
  },
  /** Noon over a camp behind its stakes. */
  military: {
    sky: ["#3F7FA6", "#B4D6D0", "#F6E8B8"],
    ink: "#122C38",
    paint(pen) {
      drawRange(pen, 156, "#4F8188");
      pen.put(420, 54, 0.5, drawCloud);
      drawGround(pen, 150, "#B5B878", "#6E7C48");
      pen.put(336, 168, 0.8, () => drawPavilion(pen, "blue"));
      pen.put(378, 176, 0.86, drawWarFlag);
      pen.put(586, 184, 1.22, drawWatchtower);
      pen.put(466, 188, 1.5, drawPavilion);
      // The stakes come last because the camp lies behind them; the twin of x = 590 stands at 342.
      pen.mirrored(466, () => pen.put(590, 208, 1, () => drawStakes(pen, 10, 40)));
    },
  },
  /** A hoard in the lantern light of the treasury. */
  treasure: {
    sky: ["#1E1438", "#5A3478", "#D08A6A"],
    ink: "#160E2A",
    paint(pen) {
      drawRays(pen, 466, 110, 270, "#FFE0A0", 0.7, 24);
      drawGlow(pen, 466, 110, 130, "#FFF0B4", 0.9);
      // One drawing serves both sides: lanterns hang from the upper edge at 600 and 332, hoards
      // lie at 568 and 364. The vase comes later and stays in front.
      pen.mirrored(466, () => {
        pen.put(600, 0, 0.62, drawLantern);
        pen.put(568, 204, 1, () => drawHoard(pen, 3, 56));
      });
      pen.ink(
        "M440,24 H492 C480,40 480,56 490,66 C534,84 530,150 494,178 H438 C402,150 398,84 442,66 C452,56 452,40 440,24Z",
        down("#E6FFF2", "#7CCDAA", "#2C7B66"),
        4.5,
      );
      pen.cord("M442,66 H490 M440,24 H492", colours.gold4, 4);
      pen.mirrored(466, () => pen.stroke("M472,134 V104 H504 V126 H484 V115", "#1F5A4C"));
      pen.stroke("M424,112 Q426,90 442,80", "#FFFFFF", 5, 0.8);
      // The stand begins at y = 178, where the vase's foot ends, and is centred on 466: 422 + 44.
      pen.ink(box(422, 178, 88, 24), tone("darkWood"));
      drawGlints(pen, 4, 18, [330, 20, 280, 130]);
    },
  },
  /** The Dipper over an armillary sphere. */
  talent: {
    sky: ["#0A1430", "#1F3A78", "#5A78B8"],
    ink: "#080F26",
    paint(pen) {
      // biome-ignore format: x, y
      const dipper = [[300, 84], [334, 52], [372, 46], [408, 42], [424, 72], [470, 58], [464, 24]] as const;
      drawMotes(pen, 9, 70, [0, 0, width, 170], "#DCE8FF", 1.8);
      drawRange(pen, 214, "#14244E");
      // Joining the pairs turns each into "x,y", so the path reads M300,84L334,52 and so on. The
      // stars are painted after it and cover the joints.
      pen.stroke(`M${dipper.join("L")}`, "#B4D8FF", 2, 0.7);
      for (const [x, y] of dipper) {
        drawGlow(pen, x, y, 20, "#B4D8FF");
        drawGlint(pen, x, y, 11, "#FFFFFF");
      }
      drawGlow(pen, 536, 108, 110, "#9AD0FF", 0.8);
      pen.ink("M496,204 C520,196 526,184 526,168 H546 C546,184 552,196 576,204Z", tone("bronze"));
      pen.ink(disc(536, 108, 18), down("#FFFFFF", "#6BA9EA"));
      // The rings are drawn about 0, 0 and then put in place, so that each turns about the
      // sphere's middle and not about the banner's corner.
      for (const turn of [-28, 58])
        pen.put(536, 108, 1, () => pen.cord(disc(0, 0, 64, 24), "#E0A94A", 5), turn);
      pen.cord(disc(536, 108, 66), colours.gold4, 7);
    },
  },
  /** Two sworn brothers drink in the peach garden. */
  friends: {
    sky: ["#5A9AA6", "#D6E4C8", "#FFE2C8"],
    ink: "#183438",
    paint(pen) {
      drawSun(pen, 462, 84, 40);
      drawRange(pen, 170, "#6FA39A");
      drawGround(pen, 168, "#A9C47E", "#5E8A50");
      pen.put(286, 186, 1.6, peach);
      pen.put(624, 190, -1.8, peach);
      // The friends stand 84 to either side of the sun's x, 462, with opposite signs of scale, so
      // they face each other across it. Their origin at y = 240 is below the banner's edge.
      pen.put(378, 240, 0.52, toast("liubei"));
      pen.put(546, 240, -0.52, toast("guanyu"));
      drawMotes(pen, 6, 34, [250, 10, 390, 180], "#FFC4C8", 3.4);
    },
  },
  /** The legion's hall at nightfall, under its flags. */
  legion: {
    sky: ["#14203A", "#6A3A52", "#F0A060"],
    ink: "#121428",
    paint(pen) {
      drawGlow(pen, 462, 150, 220, "#FFC878", 0.8);
      drawRange(pen, 184, "#2E2444");
      drawGround(pen, 182, "#7A5A44", "#3A2C28");
      pen.mirrored(462, () => {
        // The second flag is farther out and smaller: 540 at scale 0.92, then 576 at 0.76, with
        // twins at 384 and 348.
        for (const flag of times(2)) pen.put(540 + flag * 36, 186, 0.92 - flag * 0.16, drawWarFlag);
      });
      // Heights are measured up from y = 192. Each storey is painted before its eaves so that the
      // roof overlaps the walls, and the round sign comes last, over both.
      pen.put(462, 192, 1, () => {
        drawRooms(pen, -10, 170, 62, 5);
        drawEaves(pen, -70, 250, 30, "gilt");
        drawRooms(pen, -100, 104, 26, 4);
        drawEaves(pen, -124, 176, 34, "gilt");
        pen.ink("M-112,10 L-104,-10 H104 L112,10Z", tone("stone"));
        pen.ink(disc(0, -44, 27), tone("red"));
        pen.text("盟", 0, -45, { size: 34, serif: true, fill: "#FFF0C0", align: "center" });
      });
      pen.mirrored(462, () => pen.put(600, 206, 0.76, drawBrazier));
    },
  },
};
