/** Capsules: progress bars, counters, slider and scroll bar. They stretch sideways only. */
import { type Picture, picture } from "../Picture";
import { colours, down, fade, type Pen, rounded } from "../pen";
import type { Frames } from "./Frames";

/**
 * `draw` gets a function that gives the outline at any inset. The radius shrinks with the inset,
 * so nested outlines stay parallel: at height 32, ring(2) is 28 high with radius 14.
 */
function capsule(
  width: number,
  height: number,
  draw: (pen: Pen, ring: (inset: number) => string) => void,
): Picture {
  const ring = (by: number) => rounded(by, by, width - 2 * by, height - 2 * by, height / 2 - by);
  // Both round ends are kept out of the stretching, rounded up so that an odd height still covers
  // the whole curve. A trough of 32 keeps 16 on each side, and the 16 left of its 48 stretch.
  const end = Math.ceil(height / 2);
  return picture(width, height, (pen) => draw(pen, ring), { insets: [end, 0, end, 0] });
}

const trough = (height: number) =>
  capsule(48, height, (pen, ring) => {
    // The second outline covers all but a rim 2 wide of the first, so the order matters.
    pen.path(ring(0), colours.line);
    pen.path(ring(2), down("#0F1A1E", "#33474C"));
  });

/** Lies 3 inside its trough. */
const fill = (tones: [string, string, string], height: number) =>
  capsule(40, height - 6, (pen, ring) => {
    pen.path(ring(0), down(...tones));
    // The streak ends above the middle of a number.
    pen.path(rounded(5, 2, 30, height > 18 ? 5 : 3, 2), "#FFFFFF", { opacity: 0.4 });
  });

const fills: Record<string, [string, string, string]> = {
  gold: ["#FFE79A", "#E9A93F", "#B56C1E"],
  jade: ["#B6F2C9", "#4FB07E", "#22694A"],
  red: ["#FFB199", "#DB4630", "#93221A"],
  blue: ["#BFE6FF", "#4F9BE0", "#24599B"],
};

export const bars: Frames = {
  bar_trough: trough(32),
  bar_trough_18: trough(18),
  counter: capsule(80, 44, (pen, ring) => {
    pen.path(ring(0), colours.ink9, { opacity: 0.72 });
    pen.line(ring(1), { stroke: fade(colours.gold4, 0.55), width: 1.8 });
  }),
  counter_strong: capsule(80, 52, (pen, ring) => {
    pen.path(ring(0), colours.line);
    pen.path(ring(2.5), down(colours.ink6, colours.ink8));
    pen.line(ring(4), { stroke: colours.gold4, width: 2 });
  }),
  counter_red: capsule(80, 44, (pen, ring) => {
    pen.path(ring(0), colours.cinnabar7, { opacity: 0.85 });
    pen.line(ring(1), { stroke: fade(colours.gold4, 0.7), width: 1.8 });
  }),
  scroll_thumb: picture(
    8,
    40,
    (pen) => pen.path(rounded(0, 0, 8, 40, 4), colours.bronze5, { opacity: 0.75 }),
    {
      insets: [0, 6, 0, 6],
    },
  ),
};
// The number in a name is the height of the trough, not of the fill: `bar_gold` is 26 high and
// `bar_gold_18` is 12.
for (const [name, tones] of Object.entries(fills)) {
  bars[`bar_${name}`] = fill(tones, 32);
  bars[`bar_${name}_18`] = fill(tones, 18);
}
