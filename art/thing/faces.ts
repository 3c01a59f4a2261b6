/** The chat's twelve faces: a young soldier with a red headband. */
import { type Picture, picture } from "../Picture";
import { down, type Pen } from "../pen";

/**
 * Paths are in the units of the 100 by 100 picture. Brow and eye keep to the right of x 50, while
 * mouth and sign are drawn once, just where their coordinates say.
 */
interface Face {
  /** Brows and eyes of the right half; the left one mirrors it. */
  brow: string;
  eye: string;
  /** Eyes that are shut are lines, open ones are filled. */
  shut?: boolean;
  mouth: string;
  /** An open mouth is filled. */
  open?: boolean;
  blush?: boolean;
  /** Sweat, tears, anger, sleep. */
  sign?: [path: string, fill: string];
}

/**
 * An ellipse around 64,52, 10 wide and 12 high; mirroring puts its twin around 36,52.
 */
const ROUND = "M59,52 a5,6 0 1 0 10,0 a5,6 0 1 0 -10,0Z";
const SMILE = "M38,66 Q50,78 62,66";
/**
 * Lies at the left cheek and stays single, because signs are drawn outside the mirrored part.
 */
const TEAR: Face["sign"] = ["M28,62 C20,74 22,84 29,84 C36,84 36,74 28,62Z", "#7FC4F2"];

/**
 * The place in this list is the face's number, so an entry put in between renumbers those after
 * it.
 */
const faces: Face[] = [
  {
    brow: "M58,38 Q64,33 72,38",
    eye: "M56,50 a8,9 0 1 0 16,0 a8,9 0 1 0 -16,0Z",
    mouth: "M43,70 a7,9 0 1 0 14,0 a7,9 0 1 0 -14,0Z",
    open: true,
  },
  {
    brow: "M58,42 Q64,37 72,41",
    eye: "M57,54 Q64,46 71,54",
    shut: true,
    mouth: "M36,62 H64 Q62,80 50,80 Q38,80 36,62Z",
    open: true,
  },
  { brow: "M56,42 L72,37", eye: ROUND, mouth: "M38,72 Q50,62 62,72", sign: TEAR },
  {
    brow: "M56,46 L72,38",
    eye: ROUND,
    mouth: "M38,72 Q50,64 62,72",
    sign: ["M74,22 l6,6 m0,-6 l-6,6 M84,30 l5,-8", "#D2341F"],
  },
  { brow: "M58,42 Q64,38 72,42", eye: ROUND, mouth: SMILE, blush: true },
  { brow: "M58,42 H72", eye: "M58,53 H71", shut: true, mouth: "M42,70 H58" },
  {
    brow: "M58,40 Q64,35 72,40",
    eye: "M57,50 Q64,58 71,50",
    shut: true,
    mouth: "M44,70 Q50,74 56,70",
    sign: ["M76,18 H88 L76,32 H88", "#4F86C6"],
  },
  {
    brow: "M58,38 L72,42",
    eye: ROUND,
    mouth: "M40,70 Q46,64 50,70 T60,70",
    sign: ["M80,34 C74,44 76,50 81,50 C86,50 87,44 80,34Z", "#7FC4F2"],
  },
  { brow: "M58,44 L72,40", eye: "M58,54 L71,50", shut: true, mouth: "M40,68 Q54,76 62,64" },
  {
    brow: "M58,42 Q64,37 72,41",
    eye: "M64,60 C54,52 56,44 60,45 Q63,46 64,49 Q65,46 68,45 C72,44 74,52 64,60Z",
    mouth: SMILE,
    blush: true,
  },
  { brow: "M58,44 L72,38", eye: ROUND, mouth: "M38,66 H62 V74 H38Z", open: true },
  { brow: "M58,42 Q64,38 72,42", eye: "M57,52 Q64,45 71,52", shut: true, mouth: SMILE, blush: true },
];

const LINE = { stroke: "#2A1A14", width: 4 };

/** The face with this number, from 1 on. */
export function face(number: number): Picture {
  // Numbers past the end start over: 12 gives index 11, the last face, and 13 gives 12 % 12 = 0,
  // the first. A number of 0 gives index −1, where there is no face, and unpacking it throws.
  const { brow, eye, shut, mouth, open, blush, sign } = faces[(number - 1) % faces.length]!;
  const draw = (pen: Pen) => {
    pen.circle(50, 52, 42, down("#FFE9C9", "#F3C793"), { ...LINE, width: 5 });
    pen.path(
      "M9,42 C12,18 30,8 50,8 C70,8 88,18 91,42 C76,26 64,24 50,24 C36,24 24,26 9,42Z",
      down("#4A3A40", "#251C20"),
      LINE,
    );
    // The headband comes after the hair, so that it covers the hair's lower edge.
    pen.path(
      "M10,40 C26,26 38,24 50,24 C62,24 74,26 90,40 L91,32 C76,16 62,14 50,14 C38,14 24,16 9,32Z",
      down("#F0694A", "#A32317"),
      LINE,
    );
    // Everything in here appears on both sides of x 50: the blush at 72 also shows at 28.
    pen.mirrored(50, () => {
      pen.line(brow, LINE);
      if (shut) pen.line(eye, LINE);
      else pen.path(eye, LINE.stroke);
      if (blush) pen.ellipse(72, 64, 8, 5, "#F08A78", { opacity: 0.6 });
    });
    if (open) pen.path(mouth, "#9C2A1C", LINE);
    else pen.line(mouth, LINE);
    // Filled and stroked in one colour: the anger strokes of the fourth face enclose no area and
    // would not show by the fill alone.
    if (sign) pen.path(sign[0], sign[1], { stroke: sign[1], width: 3 });
  };
  return picture(100, 100, draw, { bleed: [2, 2, 2, 2] });
}
