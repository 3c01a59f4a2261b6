/** Small pieces of the talents' page and of the comparison. */
import cycle from "virtual:icon/cycle";
import { type Picture, picture } from "../../Picture";
import { across, bitten, colours, disc, down, rounded } from "../../pen";
import { drawGlow, tone } from "../../scene/shapes";
import { pictureOf, struck } from "../../thing/Look";
import { softLight } from "../ornaments";

const WHITE = "#FFFFFF";

export const fittings: Record<string, Picture> = {
  /** White, as code tints it: the light behind a star, and the band and line that join the stars of a fight type. */
  light: softLight(120),
  constellation: picture(440, 120, (pen) => {
    pen.rectangle(0, 0, 440, 120, across([WHITE, 0, 0.26], [WHITE, 1, 0.02]));
    for (const y of [0, 118]) pen.rectangle(0, y, 440, 2, across([WHITE, 0, 0.6], [WHITE, 1, 0]));
    drawGlow(pen, 64, 60, 60, WHITE, 0.5);
    const line = "M64,60L170,52L272,68L374,52L440,60";
    pen.stroke(line, WHITE, 12, 0.25);
    pen.stroke(line, WHITE, 4);
  }),
  card: picture(208, 208, (pen) => {
    pen.ink(rounded(3, 3, 202, 202, 28), tone("gold"), 5);
    pen.ink(rounded(11, 11, 186, 186, 21), down("#34397E", "#0B1228"), 3);
  }),
  plaque: picture(140, 56, (pen) => {
    pen.ink(bitten(2, 2, 136, 52, 10), tone("gold"), 3);
    pen.ink(bitten(7, 7, 126, 42, 8), down("#3E4A9A", "#1A2050"), 2);
  }),
  running: picture(
    200,
    60,
    (pen) => {
      pen.ink("M134,52l14,20l14,-20Z", colours.gold4, 3);
      pen.path(rounded(2, 2, 196, 56, 28), "#101C22", { width: 2.5, stroke: colours.gold4 });
    },
    { bleed: [0, 0, 0, 16] },
  ),
  stop: picture(60, 60, (pen) => {
    pen.ink(disc(30, 30, 27.5), tone("gold"), 3);
    pen.circle(30, 30, 22, down(colours.cinnabar3, "#8A1E14"));
    pen.path(rounded(22, 22, 16, 16, 3), "#FFF1D2");
  }),
  potential: pictureOf("", struck("jade", "lotus-flower")),
  automatic: pictureOf("", struck("gold", cycle)),
  /** The gold light around the stronger of two pieces. */
  better: picture(
    120,
    120,
    (pen) => {
      const rim = bitten(18, 18, 84, 84, 12);
      for (const width of [32, 24, 16]) pen.stroke(rim, "#FFC24A", width, 0.22);
      pen.stroke(rim, "#FFF0A8", 7);
    },
    { insets: [48, 48, 48, 48] },
  ),
};
