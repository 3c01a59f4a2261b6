/** Small signs that say something about what they stand on: dots, badges, stars, stamps, ornaments. */
import { picture } from "../Picture";
import { colours, down, glow, type Pen, radial, rounded, star } from "../pen";
import { strike } from "../thing/strike";
import type { Frames } from "./Frames";

/**
 * The right side is cut in from 62 to 54 at half height. The right inset of 14 begins at 48 and so
 * keeps the cut in shape, while the part from 8 to 48 stretches with the text.
 */
const badge = (light: string, dark: string) =>
  picture(62, 30, (pen) => pen.path("M0,0 H62 L54,15 L62,30 H0Z", down(light, dark), { width: 2.5 }), {
    insets: [8, 0, 14, 0],
    bleed: [2, 2, 2, 2],
  });

/**
 * Hands the same star outline to each variant, so full, empty and white stars cover one another
 * exactly. The quality stars in graded.ts use the same numbers; change them together.
 */
const starOf = (draw: (pen: Pen, path: string) => void) =>
  picture(28, 28, (pen) => draw(pen, star(14, 14.8, 12.5)), { bleed: [1, 1, 1, 1] });

/** Wing beside a title; it points to the right, away from the letters. */
function drawWing(pen: Pen): void {
  const stroke = { stroke: colours.gold4, width: 2.4 };
  // Moves the origin to half the height. The drawing then reaches from x = 1 to 82 in a box of 83,
  // which leaves the same margin when `wing_left` mirrors it by x → 83 - x.
  pen.group({ x: 1, y: 14 }, () => {
    pen.path("M0,0 L7,-7 L14,0 L7,7Z", colours.gold4);
    pen.line("M20,0 H74", stroke);
    // The curl starts on the straight line at 28, rises above it and rolls back in on itself.
    pen.line("M28,0 C34,-13 52,-12 51,-2 C50,5 41,4 42,-2", stroke);
    pen.circle(78, 0, 3, colours.gold4);
  });
}

/**
 * The board of 132 × 54, tilted by 8 degrees, needs about 138 × 72, and its edge of 4 a little
 * more; the box of 148 × 78 leaves room for that. A larger board or tilt needs a larger box.
 */
const stamp = (caption: string, colour: string) =>
  picture(148, 78, (pen) =>
    pen.group({ x: 74, y: 39, rotate: -8, opacity: 0.9 }, () => {
      // Its own paper lets it be read on dark ground.
      pen.path(rounded(-66, -27, 132, 54, 8), colours.paper1, { stroke: colour, width: 4 });
      // The origin is the middle of the board. 120 is 12 less than the board's width, 6 at each
      // side.
      pen.text(caption, 0, 0, { size: 30, serif: true, fill: colour, align: "center", fit: 120 });
    }),
  );

export const marks: Frames = {
  dot: picture(
    26,
    26,
    (pen) => {
      // The shadow is the same circle 2 lower. It ends at 28 in a box of 26, hence the bleed of 3
      // below.
      pen.circle(13, 15, 13, "#000000", { opacity: 0.35 });
      pen.circle(13, 13, 13, "#FFF3DA");
      // Radius 10 on 13 leaves a pale rim of 3.
      pen.circle(13, 13, 10, radial(0.4, 0.3, 0.8, "#FF8A6A", "#E0341F", "#B31D12"));
    },
    { bleed: [0, 0, 0, 3] },
  ),
  dot_quiet: picture(26, 26, (pen) => {
    // Smaller than `dot` but in the same box around the same centre, so one can replace the other
    // without moving.
    pen.circle(13, 13, 8, colours.line, { opacity: 0.85 });
    pen.circle(13, 13, 6, radial(0.4, 0.3, 0.8, "#FFF0C0", "#F0BE52", "#A8691B"));
  }),
  badge_red: badge(colours.cinnabar3, "#9C2418"),
  badge_jade: badge("#58A08F", "#1F5A50"),
  badge_blue: badge("#5B93D6", "#234F8F"),
  badge_ink: badge("#48646C", "#1B2C33"),
  star: starOf((pen, path) => pen.path(path, down("#FFF7E6", ["#FFC23A", 0.62], "#F0A024"), { width: 2.4 })),
  star_empty: starOf((pen, path) => pen.path(path, "#2A3A3F", { width: 2.4 })),
  star_white: starOf((pen, path) => pen.path(path, down("#FFFFFF", "#E6ECEA"), { width: 2.4 })),
  star_shining: starOf((pen, path) => {
    pen.path(path, "#FFFFFF", { width: 2.4 });
    // A second, smaller star around the same centre, drawn as a line inside the white one.
    pen.line(star(14, 14.8, 5.5), { stroke: "#8A8A8A", width: 1.6 });
  }),
  wing: picture(83, 28, drawWing),
  wing_left: picture(83, 28, (pen) => pen.group({ x: 83, scale: [-1, 1] }, () => drawWing(pen))),
  stamp_taken: stamp("已领取", "#2E7D3A"),
  stamp_sold_out: stamp("已售罄", "#AD3825"),
  hourglass: picture(32, 32, (pen) => strike(pen, "sands-of-time", 16, 16, 30)),
  arrow: picture(40, 32, (pen) =>
    pen.path("M4,11 H20 V3 L37,16 L20,29 V21 H4Z", down("#FFF1B5", "#F0BE52", "#A8691B"), { width: 3 }),
  ),
  arrow_gain: picture(40, 32, (pen) =>
    pen.path("M4,11 H20 V3 L37,16 L20,29 V21 H4Z", down("#9FDC8A", "#2E7D3A")),
  ),
  video: picture(40, 32, (pen) => {
    pen.path(rounded(2, 2, 36, 28, 7), down(colours.paper1, colours.paper3), { width: 3 });
    pen.path("M15,9 L28,16 L15,23Z", colours.cinnabar5);
  }),
  rope: picture(18, 40, (pen) => {
    pen.rectangle(4, 0, 10, 40, colours.line);
    pen.rectangle(6, 0, 6, 40, "#C8944A");
    // Strokes come every 8 units, the last from 38 to 34. 40 is a multiple of 8, so the pattern
    // also runs on when pieces are set end to end; keep it so if the height changes.
    for (let y = 0; y < 40; y += 8) pen.line(`M6.5,${y + 6} L11.5,${y + 2}`, { stroke: "#6A3F18", width: 2 });
  }),
  diamond: picture(20, 20, (pen) => pen.path("M10,1 L19,10 L10,19 L1,10Z", colours.gold4)),
  divider: picture(4, 32, (pen) => pen.rectangle(1, 0, 2, 32, colours.gold4, 0.35), { insets: [0, 4, 0, 4] }),
  rule: picture(64, 4, (pen) => pen.rectangle(0, 1, 64, 2, "#C8944A", 0.6), { insets: [4, 0, 4, 0] }),
  glow: picture(160, 160, (pen) =>
    pen.circle(80, 80, 80, glow(["#FFD98A", 0, 0.85], ["#FFC45A", 0.45, 0.3], ["#FFB45A", 1, 0])),
  ),
  empty: picture(240, 130, (pen) => {
    // Drawn before the scroll so that it lies beneath it as a shadow. It ends at 112 + 15 = 127,
    // inside the height of 130.
    pen.ellipse(120, 112, 116, 15, "#B99A63", { opacity: 0.35 });
    strike(pen, "tied-scroll", 120, 60, 104, "pale", { outlineColour: "#9A8050" });
  }),
  ...speech("speech_own", ["#D9F0DE", "#B4DBC2"], colours.jade5, true),
  ...speech("speech_other", [colours.paper1, "#F0E0BC"], colours.paper4, false),
};

/** A speech bubble whose tail points to the head of who speaks: own words at the right, others' at the left. */
function speech(name: string, fill: [string, string], edge: string, own: boolean): Frames {
  // Drawn with the tail at the left, its tip at x = 2; own words mirror it to 98. The side inset
  // is 28 where the tail is and 16 opposite, so the two swap places with `own`. The top inset of
  // 40 holds the tail, which lies between 20 and 34, and only the strip from 40 to 48 stretches in
  // height.
  const bubble = "M24,2 H88 Q98,2 98,12 V52 Q98,62 88,62 H24 Q14,62 14,52 V34 L2,26 L14,20 V12 Q14,2 24,2Z";
  return {
    [name]: picture(
      100,
      64,
      (pen) =>
        pen.group(own ? { x: 100, scale: [-1, 1] } : {}, () =>
          pen.path(bubble, down(...fill), { stroke: edge, width: 2.5 }),
        ),
      { insets: own ? [16, 40, 28, 16] : [28, 40, 16, 16] },
    ),
  };
}
