/** Things that are seen everywhere, or that no glyph shows as they were in this age: drawn by hand, in a box of 100. */
import { down, type Material, materials, type Pen } from "../pen";

/**
 * The order is the one in which `down` takes its colours and `materials` keeps them; swapping two
 * turns the shading upside down.
 */
export type Tones = readonly [light: string, middle: string, dark: string];
type Draw = (pen: Pen, tones: Tones) => void;

/**
 * Measured in the box of 100, so it shrinks with the thing: struck at size 44, a width of 6
 * becomes 2.64. Glyphs differ here, as `strike` divides their outline by the scale to keep its
 * width.
 */
const OUTLINE = { stroke: "#1A1310", width: 6 };

/**
 * Takes no tones, so the ingot is golden whatever material is asked for. The seal and both arrows
 * keep their own colours in the same way.
 */
const ingot: Draw = (pen) => {
  pen.path(
    "M6,44 C14,52 24,50 30,46 C28,28 40,20 50,20 C60,20 72,28 70,46 C76,50 86,52 94,44 C96,66 80,84 50,84 C20,84 4,66 6,44Z",
    down("#FFF3B8", "#F2BE48", "#A9661A"),
    OUTLINE,
  );
  pen.line("M30,46 C34,58 66,58 70,46", { stroke: "#9A5A14", width: 4 });
  pen.line("M40,32 C43,27 49,26 54,27 M16,58 C20,68 28,73 36,75", { stroke: "#FFFBE0", width: 5 });
};

const coin: Draw = (pen, tones) => {
  // Compares the array itself, not its colours. It holds for "gold" because `tonesOf` hands out
  // the very entry of `materials`; a copy with equal colours would be drawn in those instead of
  // the warmer set.
  const [light, middle, dark] = tones === materials.gold ? ["#FFE9A8", "#DFA041", "#8E5418"] : tones;
  pen.circle(50, 50, 42, down(light, middle, dark), OUTLINE);
  pen.circle(50, 50, 31, undefined, { stroke: dark, width: 4 });
  // The square hole, 24 wide from 38 to 62, has its middle at 50,50 like the rings.
  pen.path("M38,38H62V62H38Z", "#2A1A10", { stroke: light, width: 4 });
  pen.line("M20,36 C25,25 34,18 44,15", { stroke: "#FFFBE0", width: 5 });
};

/** The jade seal of the realm on its red ink. */
const seal: Draw = (pen) => {
  pen.path("M30,44 C24,20 40,8 50,8 C60,8 76,20 70,44Z", down("#E6FFF2", "#7CCDAA", "#2C7B66"), OUTLINE);
  pen.path("M42,34 C40,22 60,22 58,34Z", "#1D4A45");
  pen.path("M10,54 L22,42 H78 L90,54Z", "#D8FFEC", OUTLINE);
  pen.path("M10,54 H90 V82 H10Z", down("#8FD9B8", "#2F7F69"), OUTLINE);
  pen.path("M10,78 H90 V92 H10Z", down("#F08063", "#A92A1C"), OUTLINE);
  pen.line("M20,62 H46", { stroke: "#E6FFF2", width: 5 });
};

/**
 * Two strokes on one path make an edged cord: 12 dark under 5 red leaves 3.5 on either side.
 * Callers draw it first, so that the body hides its lower end.
 */
const cord = (pen: Pen) => {
  pen.line("M50,16 V6", { stroke: OUTLINE.stroke, width: 12 });
  pen.line("M50,16 V6", { stroke: "#D9452F", width: 5 });
};

/** A commander's token, with the word for order. */
const token: Draw = (pen, [light, middle, dark]) => {
  cord(pen);
  pen.path(
    "M50,10 L68,20 L82,22 V82 Q66,84 50,94 Q34,84 18,82 V22 L32,20Z",
    down(light, middle, dark),
    OUTLINE,
  );
  pen.line("M50,22 L66,30 L72,31 V74 Q60,76 50,82 Q40,76 28,74 V31 L34,30Z", { stroke: dark, width: 3 });
  pen.text("令", 50, 53, { size: 38, serif: true, fill: "#3A1A0C", align: "center" });
};

/** One half of a tiger tally: who holds both may move troops. */
const tally: Draw = (pen, [light, middle, dark]) => {
  pen.path(
    "M8,64 C4,44 14,32 30,32 C40,24 60,24 70,32 L76,20 L86,30 C96,34 96,48 90,54 L78,58 C78,66 82,72 86,82 H66 L62,68 H40 L38,82 H18 L20,68 Q12,70 8,64Z",
    down(light, middle, dark),
    OUTLINE,
  );
  pen.line("M34,36 L38,50 M47,32 L50,48 M60,34 L61,48 M16,48 Q20,40 28,40", { stroke: dark, width: 5 });
  pen.circle(81, 38, 3.5, OUTLINE.stroke);
};

const medal: Draw = (pen, [light, middle, dark]) => {
  // The ribbons go first. Their ends at 44 to 50 vanish under the disc, which begins at 62 − 30 =
  // 32.
  pen.path("M26,6 H46 L56,44 L38,50Z M74,6 H54 L44,44 L62,50Z", down("#F0694A", "#A32317"), OUTLINE);
  pen.circle(50, 62, 30, down(light, middle, dark), OUTLINE);
  pen.circle(50, 62, 20, undefined, { stroke: dark, width: 4 });
  pen.path("M50,48 L60,62 L50,76 L40,62Z", light, { stroke: dark, width: 3 });
};

const pill: Draw = (pen, [light, middle, dark]) => {
  pen.circle(50, 50, 38, down(light, middle, dark), OUTLINE);
  pen.line("M24,44 C27,32 36,24 46,22", { stroke: "#FFFBF0", width: 7 });
  pen.line("M36,66 C46,72 58,70 66,62 M40,52 C48,56 56,54 60,49", { stroke: dark, width: 4 });
};

/** A jade ring on a cord with a tassel. */
const pendant: Draw = (pen, [light, middle, dark]) => {
  cord(pen);
  // The tassel starts at 74, and the ring drawn next reaches down to 46 + 32 = 78, so no gap shows
  // between them.
  pen.path("M44,74 H56 L60,96 H40Z", down("#F0694A", "#A32317"), { ...OUTLINE, width: 5 });
  pen.circle(50, 46, 32, down(light, middle, dark), OUTLINE);
  pen.circle(50, 46, 11, "#2A1A10", { stroke: light, width: 4 });
  pen.line("M27,40 C30,31 36,26 43,24", { stroke: "#FFFFFF", width: 5 });
};

/** Money in red paper. */
const packet: Draw = (pen, [light, middle, dark]) => {
  pen.path("M18,8 H82 V92 H18Z", down(light, middle, dark), OUTLINE);
  pen.path("M18,8 H82 V34 Q50,54 18,34Z", middle, { ...OUTLINE, width: 4 });
  // Sits on the tip of the flap: the curve from 34 by way of 54 back to 34 is lowest at y 44, in
  // the middle.
  pen.circle(50, 44, 13, down("#FFF3B8", "#E0A039"), { ...OUTLINE, width: 4 });
};

/** A general's helmet: dome, cheek guards, gold brim and a red plume. */
const helmet: Draw = (pen, [light, middle, dark]) => {
  const metal = down(light, middle, dark);
  // The paths inside have their middle at x 100. Scaled by 0.67 and moved by −17, that comes to 67
  // − 17 = 50, the middle of the box.
  pen.group({ x: -17, y: 8, scale: 0.67 }, () => {
    pen.path("M60,84 H140 L130,138 Q100,150 70,138Z", "#3A2A26");
    // The axis is 100 and not 50, since it counts in the group's own units.
    pen.mirrored(100, () =>
      pen.path("M54,82 C42,104 44,130 54,146 L72,132 C62,118 60,100 64,84Z", metal, { width: 8 }),
    );
    pen.path(
      "M100,36 C90,20 96,4 112,-6 C108,6 124,10 134,22 C122,20 112,26 106,36Z",
      down("#F0694A", "#A32317"),
      { width: 7 },
    );
    pen.path(
      "M50,90 C46,44 72,30 100,30 C128,30 154,44 150,90 C130,74 118,72 100,72 C82,72 70,74 50,90Z",
      metal,
      { width: 8 },
    );
    pen.line("M100,34 V60 M76,38 C70,48 68,54 68,62 M124,38 C130,48 132,54 132,62", {
      stroke: dark,
      width: 4,
    });
    // Follows the dome and the cheek guards, so that the brim covers the line where they meet.
    pen.path(
      "M46,92 C66,74 82,72 100,72 C118,72 134,74 154,92 L151,76 C134,60 118,58 100,58 C82,58 66,60 49,76Z",
      down("#FFEFB0", "#E0A94A", "#8E5719"),
      { width: 6 },
    );
    pen.path("M100,50 L111,65 L100,84 L89,65Z", down("#FF9A80", "#B02A1C"), { width: 5 });
  });
};

const doubleArrow: Draw = (pen) => {
  const path = "M22,24 L48,50 L22,76 M50,24 L76,50 L50,76";
  // The same path twice: the dark stroke of 22 shows 5.5 on each side of the golden one of 11. The
  // wide stroke must come first, or it would bury the other.
  pen.line(path, { stroke: OUTLINE.stroke, width: 22 });
  pen.line(path, { stroke: "#F0BE52", width: 11 });
};

const backArrow: Draw = (pen) => {
  const path = "M62,18 L30,50 L62,82";
  pen.line(path, { stroke: OUTLINE.stroke, width: 26 });
  pen.line(path, { stroke: "#FFE7A6", width: 14 });
};

/**
 * `strike` looks here before it turns to the glyphs, so a key that is also a glyph's name takes
 * that glyph's place everywhere. A new entry becomes part of `OwnThing` by itself.
 */
export const own = {
  yuanbao: ingot,
  coin,
  seal,
  token,
  tally,
  medal,
  pill,
  pendant,
  packet,
  helmet,
  fold: doubleArrow,
  back: backArrow,
};

export type OwnThing = keyof typeof own;

/**
 * A name is looked up in `materials`, while tones pass through as they are; this lets `stencil`
 * strike in plain white.
 */
export const tonesOf = (material: Material | Tones): Tones =>
  typeof material === "string" ? (materials[material] as Tones) : material;
