/** Ranks, grades and results: who won, who leads, what rises and falls. */
import { type Picture, picture } from "../Picture";
import { colours, down, type Material, materials, type Pen, rounded } from "../pen";
import type { Frames } from "./Frames";

/** A medal with the place; the plain one leaves room for a number. */
function rank(place: string, material: Material): Picture {
  return picture(64, 64, (pen) => {
    const tones = materials[material];
    // Draws the ribbon's tail on both sides of x = 32. It comes before the discs, which hide its
    // upper ends; the tails show below the medal's edge at 27 + 25 = 52.
    pen.mirrored(32, () =>
      pen.path("M10,34 L2,58 L13,55 L19,63 L27,42Z", down("#E4654A", "#741C13"), { width: 2.5 }),
    );
    pen.circle(32, 27, 25, colours.line);
    pen.circle(32, 27, 22.5, down(...tones));
    // A thin ring of one tone, 1.5 wide, that parts the rim from the field of radius 15 on top of
    // it.
    pen.circle(32, 27, 16.5, tones[2]);
    pen.circle(32, 27, 15, down(tones[1], tones[2]));
    pen.text(place, 32, 26.5, { size: 26, weight: 800, align: "center", outline: 5 });
  });
}

/** A seal pressed in red or grey: the result of a fight. */
const result = (word: string, colour: string): Picture =>
  picture(64, 64, (pen) =>
    pen.group({ x: 32, y: 32, rotate: -8, opacity: 0.92 }, () => {
      // Coordinates count from the middle of the box. Tilted by 8 degrees, the square of 50 needs
      // about 57 and stays inside 64.
      pen.path(rounded(-25, -25, 50, 50, 7), colour);
      pen.line(rounded(-21, -21, 42, 42, 5), { stroke: "#FFF3D2", width: 1.8 });
      pen.text(word, 0, -0.5, { size: 32, serif: true, fill: "#FFF3D2", align: "center" });
    }),
  );

const grade = (word: string, light: string, dark: string): Picture =>
  picture(40, 40, (pen) => {
    pen.path("M20,1 L39,20 L20,39 L1,20Z", down(light, dark), { width: 2.5 });
    pen.text(word, 20, 19.5, { size: 20, serif: true, align: "center", outline: 3 });
  });

/**
 * Points up and is centred on 14, 14, the point around which `change` turns it.
 */
const rise = "M14,2 L26,15 H19 V26 H9 V15 H2Z";
/**
 * The outer group sets the origin on the middle and turns; the inner one moves the arrow back by
 * 14. At 180 degrees the tip goes from 14, 2 to 14, 26. The gradient turns along, which is why
 * `down` names its dark colour first: the light one ends up on top.
 */
const change = (turn: number, light: string, dark: string): Picture =>
  picture(28, 28, (pen) =>
    pen.group({ x: 14, y: 14, rotate: turn }, () =>
      pen.group({ x: -14, y: -14 }, () => pen.path(rise, down(light, dark), { width: 2.5 })),
    ),
  );

/**
 * Radius 7.5 leaves 2.5 on each side of the box for the outline.
 */
const lamp = (light: string, dark: string): Picture =>
  picture(20, 20, (pen: Pen) => pen.circle(10, 10, 7.5, down(light, dark), { width: 2.5 }));

export const results: Frames = {
  rank_1: rank("1", "gold"),
  rank_2: rank("2", "iron"),
  rank_3: rank("3", "wood"),
  rank: picture(64, 64, (pen) => {
    // The same box as the medals, but without ribbons, so the disc sits in the middle at 32
    // instead of 27.
    pen.circle(32, 32, 24, colours.line);
    pen.circle(32, 32, 21.5, down(colours.ink5, colours.ink8));
    pen.circle(32, 32, 18, undefined, { stroke: colours.bronze5, width: 1.8 });
  }),
  rank_plate: picture(
    64,
    48,
    (pen) => {
      // The slanted ends take up 12 units at each side, within the insets of 20; only the middle
      // 24 widen.
      pen.path("M2,24 L14,2 H50 L62,24 L50,46 H14Z", down(colours.gold2, colours.bronze5), { width: 3 });
      pen.path("M7,24 L17,6.5 H47 L57,24 L47,41.5 H17Z", down(colours.ink5, "#152830"));
    },
    { insets: [20, 0, 20, 0] },
  ),
  won: result("胜", colours.cinnabar5),
  lost: result("败", "#62696C"),
  grade_1: grade("丙", "#79B2FF", "#1C3765"),
  grade_2: grade("乙", "#BE96FF", "#381F66"),
  grade_3: grade("甲", "#FFD75A", "#8C5A10"),
  up: change(0, "#D6FFB8", "#4E9A3A"),
  down: change(180, "#8C2317", "#FF9A80"),
  online: lamp("#D6FFB8", "#4E9A3A"),
  offline: lamp("#B9BAB2", "#666B69"),
};
