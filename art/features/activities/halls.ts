/** The two activities that have a head and no stage: the token and the sealed gold. */
import { between, box, colours, down, type Pen, rounded } from "../../pen";
import { drawFigure } from "../../people/figure";
import { personOf } from "../../people/personOf";
import { drawChest } from "../../scene/chest";
import {
  drawGlow,
  drawHoard,
  drawPuff,
  drawRays,
  drawStandard,
  drawWall,
  lacquer,
  tone,
} from "../../scene/shapes";
import { giltGround, rungMedal } from "../ornaments";
import { type Place, width } from "./Place";

/**
 * As high as the head, which shows the ground from its lower edge. With a horizon above 0 the
 * ground would sink by that much and leave a bare strip at the top.
 */
const height = 260;

/** The token, 210 high, around 0, 0. */
function drawToken(pen: Pen): void {
  // The cord goes first so that the token covers its beginning at y = -96.
  pen.cord("M0,-96C40,-140 84,-90 76,-30", "#E2452F", 6);
  pen.ink("M76,-34L90,24H62Z", tone("red"), 3);
  pen.ink("M0,-112L62,-70L54,92Q0,108 -54,92L-62,-70Z", tone("gold"), 5);
  pen.ink("M0,-88L46,-58L40,78Q0,90 -40,78L-46,-58Z", down("#C8452C", "#5A120E"), 3);
  pen.text("令", 0, 4, { size: 72, serif: true, fill: colours.gold2, align: "center", outline: 5 });
}

export const token: Place = {
  name: "三国令",
  height,
  horizon: 0,
  ground(pen) {
    pen.rectangle(0, -height, width, height, down("#16283E", "#3A4A6A", "#E0A060"));
    drawRays(pen, 560, -130, 460, "#FFD98A", 0.5, 22);
    drawWall(pen, 0, width, -44, 0, "#4A4450", "#22202A");
  },
  emblem(pen) {
    pen.put(420, -20, 1.05, () => drawStandard(pen, "blue", "魏"));
    pen.put(648, -50, 1.05, () => drawStandard(pen, "jade", "蜀"));
    pen.put(712, -10, 1.05, () => drawStandard(pen, "red", "吴"));
    drawGlow(pen, 536, -126, 150, "#FFF0B4", 0.8);
    // The token is drawn around its own middle, so the tilt of -8 leaves it centred in the glow.
    // Standards and glow come before it, the puff at its foot after it.
    pen.put(536, -124, 0.96, drawToken, -8);
    pen.put(540, 16, 0.9, drawPuff);
  },
  pieces: {
    medal: rungMedal(80, tone("red"), tone("gold")),
    medal_ahead: rungMedal(80, down(colours.ink5, colours.ink7), tone("stone")),
    gilt: giltGround(220, 100),
  },
};

/** A chest with two paper strips over its lid. */
function drawSealedChest(pen: Pen): void {
  drawChest(pen);
  // Both strips turn around 0, -84 and cross there; the letter follows at the same point to sit on
  // the crossing.
  for (const turn of [-32, 32])
    pen.put(0, -84, 1, () => pen.ink(box(-15, -76, 30, 152), tone("cloth"), 3), turn);
  pen.text("封", 0, -84, { size: 30, serif: true, fill: colours.cinnabar5, align: "center" });
}

export const fengjin: Place = {
  name: "封金挂印",
  height,
  horizon: 0,
  ground(pen) {
    pen.rectangle(0, -height, width, height, between(0, -height, 0, -30, "#14281E", "#2E5238", "#8A8A4A"));
    drawRays(pen, 560, -90, 420, "#FFD98A", 0.4, 20);
    pen.rectangle(0, -30, width, 30, down("#5A3422", "#24140C"));
    // The pillar reaches 6 past the left, upper and lower edges, so its outline shows on the inner
    // side, at x = 28. 375 is half the width, which places the second one at the right.
    pen.mirrored(375, () => pen.ink(box(-6, -height - 6, 34, height + 12), lacquer));
  },
  emblem(pen) {
    // Starts at -264, above the head's upper edge at -260, so the seal seems to hang from beyond
    // the picture.
    pen.cord("M452,-264V-196", "#E2452F", 5);
    pen.ink("M436,-176Q434,-202 452,-202Q470,-202 468,-176Z", tone("gold"));
    pen.ink(rounded(424, -178, 56, 40, 5), tone("gold"));
    pen.put(470, -12, 0.56, drawSealedChest);
    pen.put(556, -8, 1, () => drawHoard(pen, 2, 44));
    // The minus turns the figure to face the other way. Its foot lies 44 below the edge, which at
    // a scale of 0.68 cuts off about the lowest 65 units of the drawing.
    pen.put(648, 44, -0.68, () => drawFigure(pen, personOf("guanyu")));
  },
};
