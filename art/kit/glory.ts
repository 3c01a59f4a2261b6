/** The frame of every gain, win and level-up: light, scroll and ribbon. */

import { centred, type Picture, picture } from "../Picture";
import { across, between, colours, down, glow, type Pen, random, rounded, type Stop } from "../pen";
import { drawGlint } from "../scene/light";
import type { Frames } from "./Frames";

/**
 * The order is relied on by index as well as by spreading: [0] is the light, [1] the middle and
 * [2] the dark tone.
 */
export type Tones = [light: string, middle: string, dark: string];

export const GOLD: Tones = ["#FFF0B4", "#E3AC4C", "#96601E"];
export const IRON: Tones = ["#D5DFE0", "#8FA0A6", "#4D5E66"];
export const CINNABAR: Tones = ["#EE6444", "#B9321F", "#7E1C12"];
export const SLATE: Tones = ["#5A7078", "#35484F", "#1B282E"];

/** Long and short rays around the origin, which fade outwards. */
function drawWheel(pen: Pen, reach: number, colour: string, count = 24): void {
  // Even rays are long and odd ones short, so `count` should be even, or two long ones would meet
  // where the circle closes. With a reach of 220, a long ray is 220 by 37.4 and a short one 158.4
  // by about 12.7.
  for (let i = 0; i < count; i++) {
    const length = i % 2 ? reach * 0.72 : reach;
    const half = length * (i % 2 ? 0.04 : 0.085);
    // The ray points up from the origin, so a gradient from top to bottom starts clear at its tip
    // and ends nearly solid at the centre.
    pen.group({ rotate: (i * 360) / count + 4 }, () =>
      pen.path(
        `M0,0 L${-half},${-length} H${half}Z`,
        down([colour, 0, 0], [colour, 0.6, 0.57], [colour, 1, 0.95]),
      ),
    );
  }
}

/**
 * Falls off quickly and reaches zero at the rim, so no edge shows: an opacity of 0.6 is down to
 * 0.252 at 45 percent of the way.
 */
const light = (colour: string, opacity: number) =>
  glow([colour, 0, opacity], [colour, 0.45, opacity * 0.42], [colour, 1, 0]);

/** A sheet of ink brocade; it stretches between the light above and the waves below. */
function sheet(cloth: Tones, metal: Tones, shine: number): Picture {
  // The insets keep the upper 140 and the lower 100 as they are, and only the 10 between them
  // stretch. The picture is laid out for this: the light ends at y 140, the ground's stops 0.56
  // and 0.6 are y 140 and 150, and the waves begin just below 150. A change to one of these has to
  // be carried into the others.
  const [width, height] = [690, 250];
  const draw = (pen: Pen) => {
    pen.rectangle(0, 12, width, height, "#000000", 0.4);
    pen.rectangle(0, 0, width, height, down("#2F505A", ["#1B3038", 0.56], ["#172A31", 0.6], colours.ink8));
    pen.group({ clip: `M0,0H${width}V${height}H0Z` }, () => {
      pen.ellipse(width / 2, 0, 360, 140, light("#FFC870", shine));
      // All arcs go into one path and are stroked once. Each scale is three arcs around one
      // middle, 60 apart, with the odd row shifted by 30; thirteen of them span more than the 690,
      // and the clip cuts off the rest.
      let waves = "";
      for (let row = 0; row < 3; row++)
        for (let i = 0; i < 13; i++)
          for (const r of [28, 18, 8])
            waves += `M${i * 60 + (row % 2) * 30 - r - 30},${height - 18 - row * 28} a${r},${r * 0.9} 0 0 1 ${2 * r},0`;
      // Runs over the lowest 100 in the sheet's own coordinates, so the waves fade in from nothing
      // as one field rather than each arc by itself.
      const stroke = between(0, height - 100, 0, height, [metal[1], 0, 0], [metal[1], 1, 0.22]);
      pen.line(waves, { stroke, width: 2 });
    });
    const shade = across(
      ["#000000", 0, 0.4],
      ["#000000", 0.07, 0],
      ["#000000", 0.93, 0],
      ["#000000", 1, 0.4],
    );
    pen.rectangle(0, 0, width, height, shade);
    for (const y of [0, height - 16]) {
      pen.path(`M0,${y}H${width}v16H0Z`, down(cloth[1], cloth[2]), { width: 3 });
      pen.line(`M0,${y + 8}H${width}`, { stroke: metal[1], width: 2.5 });
    }
  };
  return picture(width, height, draw, { insets: [0, 140, 0, 100], bleed: [0, 2, 0, 12] });
}

/** One of the scroll's two rollers, as high as the sheet; its knobs reach beyond. */
function roller(cloth: Tones, metal: Tones): Picture {
  // Of the 80, 24 at each end stay fixed and the 32 between them stretch. Both metal bands, at 4
  // to 18 and 62 to 76, lie within the fixed parts and keep their shape. The knobs reach 60 beyond
  // the ends, which the bleed of 64 covers.
  const height = 80;
  const round = across(metal[2], [metal[0], 0.35], metal[2]);
  const knob = "M-13,0 V-10 H13 V0Z M-9,-10 C-24,-22 -14,-38 0,-46 C14,-38 24,-22 9,-10Z";
  const draw = (pen: Pen) => {
    const wood = across(cloth[2], [cloth[0], 0.35], [cloth[1], 0.65], cloth[2]);
    pen.path(rounded(0, -14, 34, height + 28, 7), wood, { width: 4 });
    for (const y of [4, height - 18]) pen.path(`M0,${y}h34v14h-34Z`, round, { width: 2.5 });
    pen.group({ x: 17, y: -14 }, () => pen.path(knob, round, { width: 3.5 }));
    pen.group({ x: 17, y: height + 14, scale: [1, -1] }, () => pen.path(knob, round, { width: 3.5 }));
  };
  return picture(34, height, draw, { insets: [0, 24, 0, 24], bleed: [4, 64, 4, 64] });
}

/** An arched ribbon with folded swallow tails. */
const ribbon = (cloth: Tones, metal: Tones): Picture =>
  picture(656, 184, (pen) =>
    pen.group({ x: 328, y: 92 }, () => {
      // Tails and folds are painted first, then the shadow, then the band, so that the band seems
      // to lie in front and darken what is behind it.
      const band = "M-236,-36 Q0,-84 236,-36 L228,64 Q0,18 -228,64Z";
      pen.mirrored(0, () => {
        const tail = "M196,-12 C240,-16 272,-2 316,-24 L294,28 L322,62 C280,90 240,76 190,84Z";
        pen.path(tail, down(...cloth), { width: 4.5 });
        pen.line("M236,-2 C260,0 278,0 298,-6 M226,71 C254,70 280,74 304,61", {
          stroke: metal[1],
          width: 2.5,
        });
        pen.path("M228,64 L190,84 V52Z", "#2A0E0A", { width: 4 });
      });
      pen.group({ y: 8 }, () => pen.path(band, "#000000", { opacity: 0.35 }));
      pen.path(band, down(...metal), { width: 5 });
      pen.path("M-228,-29 Q0,-75 228,-29 L221.5,54 Q0,10 -221.5,54Z", down(...cloth), { width: 2 });
      pen.line("M-216,-25 Q0,-68 216,-25", { stroke: "#FFFFFF", width: 2.5, opacity: 0.35 });
    }),
  );

/** Words along the ribbon's arch. */
export function ribbonTitle(words: string, isDull: boolean): Picture {
  // Spreading splits by code point, so a rare character made of two code units stays whole. Empty
  // words give no letters and an empty picture.
  const letters = [...words.replaceAll(" ", "")];
  // Up to five letters stand at the full 60; from six on they shrink to fit, to 44.5 for eight.
  const size = Math.min(60, 356 / letters.length);
  // Two letters alone are set wider apart: 96 between their middles, against 69.6 for three.
  const step = size * (letters.length === 2 ? 1.6 : 1.16);
  const fill = isDull ? down("#FFFFFF", "#C9D6DA", "#8FA0A6") : down("#FFFFFF", ["#FFE9A8", 0.45], "#F0B048");
  return picture(440, 120, (pen) =>
    letters.forEach((letter, i) => {
      // Counts from the middle of the row, so three letters stand at -69.6, 0 and 69.6.
      const x = (i - (letters.length - 1) / 2) * step;
      // Follows the ribbon's upper edge, which drops 24 over 236, or about x² / 2320. The turn is
      // the slope of that curve in degrees: at 69.6 a letter sits about 2 lower and leans by 3.3.
      // If the band's arch changes, both divisors must too.
      pen.group({ x: 220 + x, y: 50 + (x * x) / 2350, rotate: x / 21 }, () =>
        pen.text(letter, 0, 0, {
          size,
          serif: true,
          align: "center",
          fill,
          outline: 8,
          outlineColour: "#2A0E0A",
        }),
      );
    }),
  );
}

/**
 * Lets the shade name just place and opacity; the colour is the same at each stop, so only its
 * strength varies.
 */
const night = (place: number, opacity: number): Stop => ["#0A1216", place, opacity];

export const glory: Frames = {
  result_shade: picture(8, 200, (pen) =>
    pen.rectangle(
      0,
      0,
      8,
      200,
      down(night(0.24, 0.62), night(0.42, 0.9), night(0.68, 0.92), night(0.78, 0.62)),
    ),
  ),
  result_light: picture(200, 200, (pen) => {
    // The wide red light goes below and the smaller pale one over it, for a hot core.
    pen.circle(100, 100, 100, light("#E8501E", 0.6));
    pen.circle(100, 100, 62, light("#FFE9A0", 1));
  }),
  rays: centred(440, 440, (pen) => drawWheel(pen, 220, "#FFB648")),
  rays_white: picture(212, 212, (pen) =>
    pen.group({ x: 106, y: 106 }, () => drawWheel(pen, 106, "#FFFFFF", 16)),
  ),
  glint: picture(32, 32, (pen) => drawGlint(pen, 16, 16, 16)),
  confetti: picture(60, 60, (pen) => {
    // Each piece takes three values in turn: x, y and angle. Another call in between would shift
    // what the later pieces get.
    const chance = random("confetti");
    for (const colour of ["#FFD75A", "#E4654A", "#FFF3D2"])
      pen.group({ x: 10 + chance() * 40, y: 10 + chance() * 40, rotate: chance() * 180 }, () =>
        pen.path("M-8,-4 Q0,-8 8,-4 V4 Q0,0 -8,4Z", colour),
      );
  }),
  scroll: sheet(CINNABAR, GOLD, 0.3),
  scroll_dull: sheet(SLATE, IRON, 0),
  roller: roller(CINNABAR, GOLD),
  roller_dull: roller(SLATE, IRON),
  ribbon: ribbon(CINNABAR, GOLD),
  ribbon_dull: ribbon(SLATE, IRON),
};
