/** The signs on the round buttons of the generals' screens. */
import cycle from "virtual:icon/cycle";
import linkedRings from "virtual:icon/linked-rings";
import magnifyingGlass from "virtual:icon/magnifying-glass";
import rollingDices from "virtual:icon/rolling-dices";
import { type Picture, picture } from "../../Picture";
import { colours, down, type Pen, rounded } from "../../pen";
import { drawBust } from "../../people/bust";
import { personOf } from "../../people/personOf";
import { drawLantern, tone } from "../../scene/shapes";
import { strike } from "../../thing/strike";

const SIZE = 48;

/** A sign, drawn around its middle. */
const sign = (draw: (pen: Pen) => void) =>
  picture(SIZE, SIZE, (pen) => pen.put(SIZE / 2, SIZE / 2, 1, draw), { bleed: [4, 4, 4, 4] });

export const signs: Record<string, Picture> = {
  sign_roster: sign((pen) => strike(pen, "rally-the-troops", 0, 0, SIZE, "iron")),
  sign_bonds: sign((pen) => strike(pen, linkedRings, 0, 0, SIZE, "red")),
  sign_atlas: sign((pen) => strike(pen, "open-book", 0, 0, SIZE, "blue")),
  sign_change: sign((pen) => strike(pen, cycle, 0, 0, SIZE, "jade")),
  sign_look: sign((pen) => strike(pen, magnifyingGlass, 0, 0, SIZE, "gold")),
  sign_odds: sign((pen) => strike(pen, rollingDices, 0, 0, SIZE, "paper")),
  sign_wish: sign((pen) => pen.put(0, -24, 0.56, () => drawLantern(pen, 0))),
  sign_frame: sign((pen) => {
    pen.ink(rounded(-23, -23, 46, 46, 9), tone("gold"), 3);
    pen.ink(rounded(-17, -17, 34, 34, 5), down(colours.ink5, colours.ink8), 2);
    pen.within(rounded(-16, -16, 32, 32, 5), () =>
      pen.put(-19, -19, 0.19, () => drawBust(pen, personOf("zhaoyun"))),
    );
  }),
};
