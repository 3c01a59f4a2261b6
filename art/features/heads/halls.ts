/** Heads within walls. */
import { colours, type Drawing, down, type Pen } from "../../pen";
import {
  drawGlints,
  drawGlow,
  drawHoard,
  drawLantern,
  drawPuff,
  drawRays,
  drawRidge,
  lacquer,
  tone,
} from "../../scene/shapes";
import { drawSky, height, width } from "./ground";

/** Two cinnabar pillars at the sides. */
function drawPillars(pen: Pen): void {
  pen.mirrored(width / 2, () => {
    pen.ink(`M6,4 V${-height} H46 V4Z`, lacquer);
    pen.ink("M0,4 V-22 H52 V4Z", tone("gold"));
  });
}

export const halls: Record<string, Drawing> = {
  /** Ink with a light at the left, where an item stands; its words lie on the dark. */
  shrine(pen) {
    drawSky(pen, colours.ink6, colours.ink7, colours.ink8);
    drawRidge(pen, {
      seed: 2,
      y: 0,
      peaks: [
        [480, 70, 90],
        [610, 130, 80],
        [730, 90, 70],
      ],
      colour: colours.ink5,
      opacity: 0.5,
      light: 0.08,
    });
    drawRays(pen, 122, -114, 230, "#FFD98A", 0.5, 20);
    drawGlow(pen, 122, -114, 150, "#FFC870", 0.6);
    drawGlints(pen, 5, 8, [20, -220, 210, 200]);
  },
  /** A dim hall between pillars, for light words. */
  court(pen) {
    drawSky(pen, "#2A1614", "#3A1E1A", colours.ink8);
    drawRays(pen, width / 2, -250, 420, "#FFB648", 0.22, 24);
    drawPillars(pen);
  },
  /** A heap of treasure under lanterns. */
  feast(pen) {
    drawSky(pen, "#4E120C", "#8E2015", "#C8502A");
    drawRays(pen, width / 2, -40, 420, "#FFD98A", 0.55, 24);
    drawGlow(pen, width / 2, -60, 220, "#FFE9A0", 0.8);
    pen.rectangle(0, -20, width, 20, down("#6A1510", "#3A0C08"));
    pen.put(width / 2, -6, 1, () => drawHoard(pen, 4, 70));
    pen.mirrored(width / 2, () => {
      pen.put(190, 4, 0.8, drawPuff);
      pen.put(116, -height, 0.9, () => drawLantern(pen, 376));
    });
    drawGlints(pen, 7, 20, [180, -220, 390, 180]);
    drawPillars(pen);
  },
};
