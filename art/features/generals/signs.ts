/** The signs on the round buttons of the generals' screens. */
import cycle from "virtual:icon/cycle";
import linkedRings from "virtual:icon/linked-rings";
import magnifyingGlass from "virtual:icon/magnifying-glass";
import rollingDices from "virtual:icon/rolling-dices";
import { centred, type Picture } from "../../Picture";
import { colours, type Drawing, down, rounded } from "../../pen";
import { drawBust } from "../../people/bust";
import { personOf } from "../../people/personOf";
import { drawLantern, tone } from "../../scene/shapes";
import { sign } from "../ornaments";

/** A sign that is no glyph. */
const drawn = (draw: Drawing) => centred(48, 48, draw, { bleed: [4, 4, 4, 4] });

/**
 * The glyphs go through `sign` with a material, while the last two are drawings and go through
 * `drawn`. That gives them a box of 48 by 48 with 0, 0 at its middle, so y -24 for the lantern is
 * the top edge.
 */
export const signs: Record<string, Picture> = {
  sign_roster: sign("rally-the-troops", "iron"),
  sign_bonds: sign(linkedRings, "red"),
  sign_atlas: sign("open-book", "blue"),
  sign_change: sign(cycle, "jade"),
  sign_look: sign(magnifyingGlass, "gold"),
  sign_odds: sign(rollingDices, "paper"),
  sign_wish: drawn((pen) => pen.put(0, -24, 0.56, () => drawLantern(pen, 0))),
  sign_frame: drawn((pen) => {
    pen.ink(rounded(-23, -23, 46, 46, 9), tone("gold"), 3);
    pen.ink(rounded(-17, -17, 34, 34, 5), down(colours.ink5, colours.ink8), 2);
    // The clip lies 1 inside the dark panel on each side. The bust starts further out, at -19, and
    // would otherwise run over the gold rim.
    pen.within(rounded(-16, -16, 32, 32, 5), () =>
      pen.put(-19, -19, 0.19, () => drawBust(pen, personOf("zhaoyun"))),
    );
  }),
};
