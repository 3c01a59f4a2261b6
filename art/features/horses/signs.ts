/** The signs on the horses' buttons, and the pictures of their passive skills. */
import barn from "virtual:icon/barn";
import bullseye from "virtual:icon/bullseye";
import crossedAxes from "virtual:icon/crossed-axes";
import cycle from "virtual:icon/cycle";
import dodging from "virtual:icon/dodging";
import featheredWing from "virtual:icon/feathered-wing";
import fist from "virtual:icon/fist";
import hearts from "virtual:icon/hearts";
import knockout from "virtual:icon/knockout";
import lasso from "virtual:icon/lasso";
import linkedRings from "virtual:icon/linked-rings";
import meditation from "virtual:icon/meditation";
import muscleUp from "virtual:icon/muscle-up";
import padlock from "virtual:icon/padlock";
import padlockOpen from "virtual:icon/padlock-open";
import returnArrow from "virtual:icon/return-arrow";
import rollingDices from "virtual:icon/rolling-dices";
import shieldReflect from "virtual:icon/shield-reflect";
import spikyExplosion from "virtual:icon/spiky-explosion";
import turtleShell from "virtual:icon/turtle-shell";
import yinYang from "virtual:icon/yin-yang";
import { type Picture, picture } from "../../Picture";
import { type Material, rounded } from "../../pen";
import type { strike } from "../../thing/strike";
import { sign } from "../ornaments";

/**
 * Taken from the second parameter of `strike`, so the table of passives accepts just what `strike`
 * does: here both names in strings and imported icons. The import is for types only and loads
 * nothing at run time.
 */
type Glyph = Parameters<typeof strike>[1];

/**
 * Shared by the stamp's frame and its words, which should look like one print.
 */
const STAMP = "#2E7D3A";

/**
 * The keys are looked up under `ui/horse/` together with those of `places`. They are spread into
 * one object after them, so a key used in both would hide the place. The second argument is the
 * material; the `tamed` stamp takes none, as it is a picture of its own and not a button's sign.
 */
export const signs: Record<string, Picture> = {
  sign_catch: sign(lasso, "wood"),
  sign_patrol: sign("horseshoe", "iron"),
  sign_bonds: sign(linkedRings, "red"),
  sign_stable: sign(barn, "wood"),
  sign_feed: sign("wheat", "gold"),
  sign_fusion: sign(yinYang, "purple"),
  sign_change: sign(cycle, "jade"),
  sign_release: sign(featheredWing, "paper"),
  sign_skill: sign("crossed-swords", "iron"),
  sign_passive: sign("open-book", "blue"),
  sign_odds: sign(rollingDices, "paper"),
  sign_lock: sign(padlock, "gold"),
  sign_unlock: sign(padlockOpen, "dark"),
  tamed: picture(160, 90, (pen) =>
    pen.group({ x: 80, y: 45, rotate: -8 }, () => {
      // The group's origin is the middle of the picture, so frame and words tilt together about
      // it. Tilted by 8 degrees, the frame of 136 by 56 reaches about 71 to the sides and 37 up
      // and down, which stays within the 80 and 45 there are. A longer text needs a wider frame,
      // and then that sum again.
      pen.line(rounded(-68, -28, 136, 56, 10), { stroke: STAMP, width: 4 });
      pen.text("已驯服", 0, 0, { size: 34, serif: true, fill: STAMP, align: "center" });
    }),
  ),
};

/** What strikes is of paper and what guards of iron: neither is the colour of a plate. */
const PASSIVES: Record<number, [Glyph, Material]> = {
  1001: ["broadsword", "paper"],
  1002: [hearts, "red"],
  1005: [muscleUp, "paper"],
  1006: [turtleShell, "iron"],
  1007: [fist, "paper"],
  1008: ["round-shield", "iron"],
  1009: [dodging, "paper"],
  1010: [bullseye, "iron"],
  1011: [returnArrow, "paper"],
  1012: [crossedAxes, "iron"],
  1013: [knockout, "paper"],
  1014: [meditation, "iron"],
  1017: [spikyExplosion, "paper"],
  1018: [shieldReflect, "iron"],
};

/** The picture of the passive skill of this number. */
export const passiveSkill = (id: number) => sign(...(PASSIVES[id] ?? PASSIVES[1001]), 76);
