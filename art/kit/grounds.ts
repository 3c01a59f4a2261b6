/** Bars and grounds that reach from one side of the screen to the other: stretch them to its width. */
import { type Picture, picture, type Sides } from "../Picture";
import { across, colours, down, type Pen, rounded, type Stop } from "../pen";
import { drawRidge, type Peak } from "../scene/land";
import type { Frames } from "./Frames";

/**
 * Drawing width shared by the full-width grounds. They are stretched sideways as a whole, so their
 * drawings hold nothing that would suffer from it: flat colours and gradients, no shapes.
 */
const WIDTH = 128;

/** `top` and `bottom` keep their height when the ground is made taller. */
function ground(height: number, draw: (pen: Pen) => void, top = 0, bottom = 0, bleed?: Sides): Picture {
  // Insets run left, top, right, bottom. With 0 at both sides the whole width stretches, and only
  // the strips `top` and `bottom` are held.
  return picture(WIDTH, height, draw, { insets: [0, top, 0, bottom], bleed });
}

/**
 * Both ends have the same colour, so the light spot stays in the middle of the screen at whatever
 * width.
 */
const hairline = across(colours.bronze7, "#FFE7A6", colours.bronze7);

/** Dark line and gold hairline where a desk begins. */
function edge(pen: Pen): void {
  // The two strips end at 5 and at 8. Footer and desk pass 8 as their top inset for this reason; a
  // thicker edge needs a larger inset there.
  pen.rectangle(0, 0, WIDTH, 5, colours.line);
  pen.rectangle(0, 5, WIDTH, 3, hairline);
}

/**
 * Turns [place, opacity] pairs into stops of one colour: [0.2, 0.9] becomes [colours.ink9, 0.2,
 * 0.9].
 */
const ink = (places: [number, number][]): Stop[] =>
  places.map(([place, opacity]) => [colours.ink9, place, opacity]);

/**
 * The entries further down call `listFade`, `sideFade`, `well` and `strip` while this object is
 * being built. That works because they are function declarations, which are hoisted; as `const`
 * arrows below this point they would throw on load.
 */
export const grounds: Frames = {
  title_notch: ground(80, (pen) => pen.rectangle(0, 0, WIDTH, 80, down("#57858F", "#35575F"))),
  title_bar: ground(
    92,
    (pen) => {
      // The gradient fills the whole box of 92, and the strips below are painted over its lower
      // end, so their order matters.
      pen.rectangle(0, 0, WIDTH, 92, down("#35575F", ["#1D333B", 0.6], colours.ink8));
      // The hairline covers 88 to 91. The bottom inset of 8 begins at 84, so the line keeps its
      // thickness when the bar grows taller.
      pen.rectangle(0, 88, WIDTH, 3, hairline);
      // What begins below the bar fades at its edge: nothing may shine through there.
      pen.rectangle(0, 91, WIDTH, 3, colours.line);
      // The shadow covers 94 to 98 and thus lies outside the box of 92; the bleed of 6 below is
      // just enough to hold it.
      pen.rectangle(0, 94, WIDTH, 4, down(["#000000", 0, 0.4], ["#000000", 1, 0]));
    },
    0,
    8,
    [0, 0, 0, 6],
  ),
  footer: ground(
    140,
    (pen) => {
      // Starts at 4 although the dark line of `edge` reaches 5: the overlap of 1 leaves no gap
      // between them. 4 + 136 makes the full height of 140.
      pen.rectangle(0, 4, WIDTH, 136, down(colours.ink6, ["#172930", 0.35], colours.ink9));
      edge(pen);
    },
    8,
  ),
  desk: ground(
    160,
    (pen) => {
      pen.rectangle(0, 4, WIDTH, 156, down(colours.ink7, colours.ink8));
      edge(pen);
    },
    8,
  ),
  paper: ground(
    160,
    (pen) => {
      // Paper has no gold hairline: a dark line down to 4, then a brown shade that is gone at 20.
      // The top inset of 24 holds both, so a taller sheet does not draw out the shade.
      pen.rectangle(0, 4, WIDTH, 156, down("#F6EACD", "#E0CA9A"));
      pen.rectangle(0, 0, WIDTH, 4, colours.line);
      pen.rectangle(0, 4, WIDTH, 16, down(["#6A4A20", 0, 0.4], ["#6A4A20", 1, 0]));
    },
    24,
  ),
  head_edge: ground(24, (pen) => {
    // Here gold comes first and the dark line second, with the shade running from 6 down to the
    // lower edge at 24.
    pen.rectangle(0, 0, WIDTH, 3, hairline);
    pen.rectangle(0, 3, WIDTH, 3, colours.line);
    pen.rectangle(0, 6, WIDTH, 18, down(["#6A4A20", 0, 0.4], ["#6A4A20", 1, 0]));
  }),
  tip_band: ground(
    68,
    (pen) => {
      // Ink at 0.9 between a fifth and four fifths of the width, fading to nothing at both sides.
      // Stretched to 750, it is full from 150 to 600.
      pen.rectangle(
        0,
        0,
        WIDTH,
        68,
        across(
          ...ink([
            [0, 0],
            [0.2, 0.9],
            [0.8, 0.9],
            [1, 0],
          ]),
        ),
      );
      // Gold begins at 0.06 and ends at 0.94, within the band's own ends, and is strongest in the
      // middle.
      const gold = across([colours.gold4, 0.06, 0], ["#FFE7A6", 0.5, 1], [colours.gold4, 0.94, 0]);
      pen.rectangle(0, 0, WIDTH, 2.5, gold);
      // 68 - 2.5 = 65.5 puts this line flush with the lower edge; the insets of 4 keep both lines
      // thin.
      pen.rectangle(0, 65.5, WIDTH, 2.5, gold);
    },
    4,
    4,
  ),
  notice_band: ground(36, (pen) => {
    pen.rectangle(
      0,
      0,
      WIDTH,
      36,
      across(
        ...ink([
          [0, 0],
          [0.16, 0.62],
          [0.84, 0.62],
          [1, 0],
        ]),
      ),
    );
  }),
  top_shade: ground(150, (pen) => {
    // Falls slowly from 0.9 to 0.66 over the first 93 of 150 units, then quickly to nothing.
    pen.rectangle(
      0,
      0,
      WIDTH,
      150,
      down(
        ...ink([
          [0, 0.9],
          [0.62, 0.66],
          [1, 0],
        ]),
      ),
    );
  }),
  side_shade: ground(64, (pen) =>
    pen.rectangle(
      0,
      0,
      WIDTH,
      64,
      across(
        ...ink([
          [0, 0.5],
          [1, 0],
        ]),
      ),
    ),
  ),
  list_fade: listFade("#E4D0A4", 0, 1),
  list_fade_top: listFade("#F5E9CC", 1, 0),
  list_fade_ink: listFade(colours.ink8, 0, 1),
  list_fade_top_ink: listFade("#1B3038", 1, 0),
  list_fade_left_paper: sideFade("#EDDDB8", 1, 0),
  list_fade_right_paper: sideFade("#EDDDB8", 0, 1),
  list_fade_left_ink: sideFade(colours.ink8, 1, 0),
  list_fade_right_ink: sideFade(colours.ink8, 0, 1),
  well_paper: well("#8A6A38", 0.13, "#A58A54"),
  well_ink: well(colours.ink9, 0.45, "#6F8A8B"),
  paper_land: picture(750, 300, drawPaperLand),
  veil: picture(8, 8, (pen) => pen.rectangle(0, 0, 8, 8, "#0A1216", 0.76), { insets: [2, 2, 2, 2] }),
  white: picture(8, 8, (pen) => pen.rectangle(0, 0, 8, 8, "#FFFFFF"), { insets: [2, 2, 2, 2] }),
  strip_ink: strip(colours.ink9, 0.7),
  strip_light: strip("#FFFFFF", 0.07),
  price_tag: strip("#1B1510", 1),
};

/** A plain round-cornered ground for one line of text. */
function strip(colour: string, opacity: number): Picture {
  // The insets of 12 are larger than the radius of 9, so the corners stay round while the 16 units
  // between them stretch.
  return picture(40, 40, (pen) => pen.path(rounded(0, 0, 40, 40, 9), colour, { opacity }), {
    insets: [12, 12, 12, 12],
  });
}

/** From one opacity of the ground's colour above to another below. */
function listFade(colour: string, above: number, below: number): Picture {
  // Both stops have the same colour and differ in opacity alone. There are no insets, so the whole
  // fade stretches with the height it is given.
  return ground(40, (pen) => pen.rectangle(0, 0, WIDTH, 40, down([colour, 0, above], [colour, 1, below])));
}

/**
 * Counterpart of `listFade` for the left and right sides. Nothing changes from top to bottom, so a
 * height of 8 is enough.
 */
function sideFade(colour: string, left: number, right: number): Picture {
  return picture(40, 8, (pen) => pen.rectangle(0, 0, 40, 8, across([colour, 0, left], [colour, 1, right])));
}

/** A place that nothing has taken yet. */
function well(colour: string, opacity: number, edge: string): Picture {
  const draw = (pen: Pen) => {
    pen.path(rounded(2, 2, 52, 52, 14), colour, { opacity });
    pen.line(rounded(2, 2, 52, 52, 14), { stroke: edge, width: 2, opacity: 0.35 });
  };
  // The corners end at 2 + 14 = 16, inside the insets of 20.
  return picture(56, 56, draw, { insets: [20, 20, 20, 20] });
}

/** Mountains in thin brown ink, which end in mist above the paper's lower edge. */
function drawPaperLand(pen: Pen): void {
  // Hides the module's `ink` function within this drawing; here the name stands for settings that
  // both ridges share.
  const ink = { colour: "#8A6A38", light: 0 };
  const far: Peak[] = [
    [70, 170, 90],
    [190, 100, 70],
    [470, 90, 80],
    [590, 190, 84],
    [700, 130, 70],
  ];
  const near: Peak[] = [
    [-10, 120, 110],
    [300, 50, 120, 1.8],
    [740, 110, 130],
  ];
  // The far ridge goes first so that the near one, a little stronger at 0.17, is laid over it.
  drawRidge(pen, { ...ink, seed: 4, y: 230, peaks: far, opacity: 0.13, fade: 10 });
  drawRidge(pen, { ...ink, seed: 7, y: 270, peaks: near, opacity: 0.17, fade: 24 });
}
