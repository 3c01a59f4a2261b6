/** Each tactic is a medallion: its sign before a sky of its own. */
import { disc, down, type Material } from "../../pen";
import { drawGlow, drawRays, tone } from "../../scene/shapes";
import type { Glyph } from "../../thing/glyphs";
import type { Look } from "../../thing/Look";
import { strike } from "../../thing/strike";

/** Above, at the horizon, and the hills. */
const skies = {
  day: ["#2B579B", "#A8D8F0", "#1F4650"],
  dusk: ["#5A1E3A", "#FF9A4E", "#3A1418"],
  night: ["#141A3A", "#5C5CB8", "#10122A"],
  forest: ["#1F4C49", "#A6DB8A", "#163A26"],
  fire: ["#4E0C0A", "#F0582A", "#2A0A08"],
} satisfies Record<string, [string, string, string]>;

/**
 * Calling this draws nothing; it gives back a Look that paints once it is handed a pen. The table
 * below can thus be built on loading.
 */
const medallion =
  (sky: keyof typeof skies, material: Material, sign: Glyph): Look =>
  (pen) => {
    const [above, horizon, hills] = skies[sky];
    // Gold of 51 under a sky of 46 leaves a rim of 5.
    pen.ink(disc(0, 0, 51), tone("gold"), 3);
    pen.ink(disc(0, 0, 46), down(above, horizon), 2);
    // The clip is 1 smaller than the sky, which is half of the sky's line of 2, so rays and hills
    // leave that line uncovered. The hills are drawn out to 50 and get their round edge from here.
    pen.within(disc(0, 0, 45), () => {
      drawRays(pen, 0, 4, 70, "#FFF3C8", 0.55, 14);
      drawGlow(pen, 0, 4, 44, "#FFF3C8", 0.5);
      pen.path("M-50,30 Q-34,8 -18,26 Q0,36 16,24 Q32,6 50,28 V50 H-50Z", hills);
    });
    // Struck outside the clip, so that a broad sign may reach over the rim instead of being cut.
    strike(pen, sign, 0, -1, 70, material, { outline: 2.5 });
  };

/**
 * The key picks the tactic from the digits of `icon_zhanfa_…`. Keep 261001, which `index.ts` shows
 * for an unknown number. Neighbours vary in sky and material so that they are told apart at a
 * small size.
 */
export const tactics: Record<string, Look> = {
  261001: medallion("day", "iron", "defensive-wall"),
  261002: medallion("night", "jade", "turtle-shell"),
  261003: medallion("dusk", "blue", "big-wave"),
  261004: medallion("forest", "gold", "meditation"),
  261005: medallion("fire", "paper", "broken-pottery"),
  262001: medallion("forest", "paper", "sprint"),
  262002: medallion("dusk", "iron", "spears"),
  262003: medallion("day", "red", "drum"),
  262004: medallion("night", "blue", "lightning-storm"),
  262005: medallion("fire", "gold", "cavalry"),
  263001: medallion("forest", "iron", "striking-arrows"),
  263002: medallion("day", "white", "heron"),
  263003: medallion("night", "red", "flaming-arrow"),
  263004: medallion("forest", "red", "archery-target"),
  263005: medallion("fire", "iron", "arrow-cluster"),
  264001: medallion("night", "paper", "yin-yang"),
  264002: medallion("day", "wood", "arrow-flights"),
  264003: medallion("dusk", "paper", "love-letter"),
  264004: medallion("dusk", "gold", "gate"),
  264005: medallion("fire", "jade", "whirlwind"),
};
