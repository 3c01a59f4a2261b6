/** The treasure hunt: by moonlight a digger has found a chest before the walls of Luoyang. */
import { makePortrait } from "../../motion/portrait";
import { picture } from "../../Picture";
import { between, box, disc, down, type Pen } from "../../pen";
import { type Act, drawFigure } from "../../people/figure";
import type { Person } from "../../people/Person";
import { drawChest } from "../../scene/chest";
import {
  drawCauldron,
  drawCoin,
  drawGatehouse,
  drawGlints,
  drawGlow,
  drawRays,
  drawRock,
  drawRoof,
  drawShade,
  drawTuft,
  drawWall,
  tone,
} from "../../scene/shapes";
import { type Place, width } from "./Place";

const height = 1080;
const DIGGER: Person = { camp: "turban", hat: "turban", beard: "moustache", skin: "tanned", calm: true };

// biome-ignore format: a pose reads best as a few rows
const digging: Act = {
  mood: "smile",
  cloak: false,
  pose: { lean: 5, nod: 4, tilt: -20, foreArm: [[84, -176], [122, -160]], rearArm: [[-84, -160], [-52, -128]] },
  // The spade is drawn around the point handed in, so it follows the digger's grip and no position
  // of its own has to be kept in step with the arms.
  hold: (pen, [x, y]) =>
    pen.put(x, y, 1, () => {
      pen.cord("M0,-130V84M-20,-130H20", "#C98A4E", 11);
      // The blade starts at 76 while the shaft runs on to 84; being painted later, it hides the
      // shaft's end.
      pen.ink("M-28,76H28V122Q24,152 0,164Q-24,152 -28,122Z", tone("steel"), 4.5);
      pen.stroke("M0,80V140", "#55666F");
    }, -10),
};

/** Walls, gate and towers against the sky. */
function drawCity(pen: Pen): void {
  const [light, dark] = ["#3C5A78", "#22364E"];
  for (const [x, storeys] of [
    [90, 4],
    [665, 3],
  ])
    for (let storey = 0; storey < storeys; storey++) {
      // Storeys rise by 44 but are 50 high, so each overlaps the one below by 6 and no sky shows
      // between them. The third storey sits at -508, is 52 wide and has a roof 96 wide.
      const y = -420 - storey * 44;
      pen.rectangle(x - 34 + storey * 4, y, 68 - storey * 8, 50, dark);
      pen.rectangle(x - 6, y + 18, 12, 16, "#FFC870", 0.8);
      drawRoof(pen, x, y - 14, 124 - storey * 14, 26, [light, dark]);
    }
  drawWall(pen, 0, width, -384, -300, light, dark);
  pen.put(400, -300, 0.62, () => drawGatehouse(pen, "洛阳"));
  // The haze has to come last to lie over towers, wall and gate. It starts clear at -640, thickens
  // downwards and ends at -298, just past the foot of the wall.
  pen.rectangle(0, -640, width, 342, down(["#16284A", 0, 0], ["#16284A", 0.5, 0.3], ["#5E86A0", 1, 0.55]));
}

/**
 * Painted from the pit outwards: hollow, rays, chest, then the heap of earth, which covers the
 * chest's foot so that it looks half buried. The coins come last because they lie on the heap.
 */
function drawFind(pen: Pen): void {
  pen.path(disc(0, -8, 190, 50), down("#1A1210", "#4A2E1A"));
  drawRays(pen, 0, -110, 300, "#FFD98A", 0.45);
  pen.put(0, 4, 1.1, () => drawChest(pen, true), -4);
  pen.ink(
    "M-206,4Q-180,-34 -132,-8Q-90,-22 -50,0Q10,-18 56,-2Q120,-30 150,-6Q190,-26 210,6Q120,58 0,56Q-130,56 -206,4Z",
    down("#A87A48", "#4E3420"),
  );
  for (const [x, y, turn] of [
    [-130, 14, -20],
    [-20, 26, 10],
    [112, 18, 30],
  ])
    pen.put(x, y, 0.4, drawCoin, turn);
}

export const ruins: Place = {
  name: "洛阳寻宝",
  height,
  horizon: 262,
  ground(pen) {
    // The origin is the lower left corner and y grows downwards, so everything inside the picture
    // has a negative y and the sky starts at -height.
    pen.rectangle(0, -height, width, height, between(0, -860, 0, -320, "#0E1634", "#1E3A66", "#5E8CA8"));
    drawGlints(pen, 4, 90, [0, -height, width, 600], "#E6F0FF");
    drawGlow(pen, 230, -520, 220, "#DCEBFF", 0.6);
    pen.circle(230, -520, 70, down("#FFFDF0", "#D6E4EE"));
    drawCity(pen);
    // The earth begins at -304, 4 above the foot of the wall, and is painted after the city, so it
    // covers both the wall's lower edge and the end of the haze.
    pen.path(box(0, -304, width, 304), down("#5A6468", ["#4E4436", 0.3], "#241C18"));
    for (const [x, y, scale] of [
      [40, -250, 1.1],
      [290, -280, 0.6],
      [720, -240, 1.3],
    ])
      pen.put(x, y, scale, () => drawRock(pen, ["#8A98A0", "#3A464E"]));
    for (const [x, y] of [
      [120, -270],
      [610, -276],
      [30, -60],
      [700, -70],
    ])
      pen.put(x, y, 1.4, () => drawTuft(pen, "#2A3A34"));
  },
  props(pen) {
    drawGlow(pen, 470, -150, 340, "#FFB85A", 0.5, 130);
    pen.put(185, -110, 1, () => drawShade(pen, 130, 20));
    pen.put(700, -210, 0.6, drawCauldron, 12);
    pen.put(505, -150, 0.95, drawFind);
  },
  emblem(pen) {
    // The digger goes before the find, so the heap and the chest overlap him.
    pen.put(470, 30, 0.62, () => drawFigure(pen, DIGGER, digging));
    pen.put(636, -22, 0.56, drawFind);
  },
  // Uses the same person and pose as the emblem, so a change to either shows in both the still and
  // the moving figure.
  actor: () => makePortrait("digger", DIGGER, digging),
  pieces: {
    chest: picture(400, 400, (pen) => pen.put(200, 360, 1.6, () => drawChest(pen))),
    chest_open: picture(400, 400, (pen) => pen.put(200, 360, 1.6, () => drawChest(pen, true)), {
      bleed: [12, 28, 12, 0],
    }),
  },
};
