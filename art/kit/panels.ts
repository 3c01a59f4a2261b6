/** Frames and panels that hold other things: popups, cards, wells, tabs. They stretch both ways. */
import { type Picture, picture, type Sides } from "../Picture";
import { across, between, bitten, colours, down, fade, type Paint, type Pen, rounded } from "../pen";
import type { Frames } from "./Frames";

/**
 * Gives the outline that lies `inset` inside the box on all sides, with corners of size `r`.
 * Callers make `r` smaller as the inset grows.
 */
type Ring = (inset: number, r: number) => string;

/** A frame that stretches both ways, drawn from rings that lie inside one another. */
function frame(
  width: number,
  height: number,
  inset: number | Sides,
  draw: (pen: Pen, ring: Ring) => void,
): Picture {
  // In a box of 56 × 96, ring(2, 9) starts at 2, 2 and measures 52 × 92.
  const ring: Ring = (by, r) => bitten(by, by, width - 2 * by, height - 2 * by, r);
  // A single number stands for all four sides.
  const insets: Sides = typeof inset === "number" ? [inset, inset, inset, inset] : inset;
  // The bleed of 4 below makes room for the shadow that `card` draws; frames without a shadow get
  // it too.
  return picture(width, height, (pen) => draw(pen, ring), { insets, bleed: [0, 0, 0, 4] });
}

/**
 * Both popups share the width; the header height goes to the one with a title.
 */
const POPUP = { width: 112, header: 84 };

/** Bronze frame over paper; with a header, the title and its wings lie on ink. */
function popup(height: number, header: number): Picture {
  const { width } = POPUP;
  // The top inset must hold frame, header and the shade below it: 12 + 84 + 22 = 118, just under
  // 120. A higher header needs a larger value here.
  const [top, bottom] = [header ? 120 : 48, height - 48];
  /** Between the insets every gradient runs on evenly, whatever the height. */
  const along = (...stops: Parameters<typeof between>[4][]) => between(0, top, 0, bottom, ...stops);
  const ring: Ring = (by, r) => bitten(by, by, width - 2 * by, height - 2 * by, r);
  const draw = (pen: Pen) => {
    // Comes first, so the frame covers all but its rim. The shape ends at 14 + height - 4, which
    // is 10 below the box; the wide bleed gives it room.
    pen.shadow(rounded(6, 14, width - 12, height - 4, 30), 16, 0.6);
    pen.path(ring(0, 22), colours.line);
    // This gradient covers the full height but has a stop at each inset: 0.5 and 0.8 for a height
    // of 240, 0.3 and 0.7 for 160. The stretched part thus lies between two neighbouring stops and
    // shows no break.
    pen.path(
      ring(3, 21),
      between(
        0,
        0,
        0,
        height,
        colours.gold2,
        ["#C58D42", top / height],
        ["#8A5A28", bottom / height],
        colours.bronze9,
      ),
    );
    pen.path(ring(9, 19), colours.line);
    const inner = width - 24;
    // The rectangles below have square corners; the clip cuts them to the shape of the frame's
    // inner side.
    pen.group({ clip: ring(12, 18) }, () => {
      pen.rectangle(12, 12, inner, height - 24, along("#F8EED4", colours.paper2, colours.paper3));
      if (!header) return;
      pen.rectangle(12, 12, inner, header, down("#3A5F69", ["#213A43", 0.6], "#182A31"));
      pen.rectangle(12, 12 + header, inner, 22, down(["#6A4A20", 0, 0.42], ["#6A4A20", 1, 0]));
      pen.rectangle(12, 7 + header, inner, 3, colours.gold4);
      pen.rectangle(12, 10 + header, inner, 3, colours.line);
      pen.rectangle(12, 14, inner, 2, "#FFFFFF", 0.25);
    });
  };
  // 112 - 2 × 48 leaves 16 units that stretch sideways.
  return picture(width, height, draw, { insets: [48, top, 48, 48], bleed: [36, 24, 36, 54] });
}

function card(edge: string, fill: Paint): Picture {
  return frame(56, 96, 20, (pen, ring) => {
    // The shadow is the card's own outline moved down by 4, exactly the bleed that `frame` allows.
    pen.group({ y: 4 }, () => pen.path(ring(0, 10), "#7A5A2A", { opacity: 0.28 }));
    pen.path(ring(0, 10), edge);
    // Starting 2 inside the edge colour leaves a rim of 2.
    pen.path(ring(2, 9), fill);
    pen.line(ring(7, 7), { stroke: fade("#D9BF8A", 0.7), width: 1.5 });
  });
}

/**
 * Gradients given as between(0, 20, 0, 76) run from inset to inset: 76 is the height of 96 less
 * 20. For the troughs of 68 the end is 48. Change these numbers along with height or insets.
 */
export const panels: Frames = {
  popup: popup(240, POPUP.header),
  popup_small: popup(160, 0),
  card: card(colours.paper4, between(0, 20, 0, 76, colours.paper1, "#F6EACB")),
  card_dull: card(colours.paper4, between(0, 20, 0, 76, "#EFE6CF", "#E3D5B2")),
  card_own: card(colours.jade5, between(0, 20, 0, 76, "#EAF8EC", "#C4E4D2")),
  plate_own: frame(56, 92, 20, (pen) =>
    pen.group({ clip: bitten(0, -30, 56, 122, 18) }, () => {
      // The clip starts 30 above the box and ends at -30 + 122 = 92. Its upper corners fall
      // outside, so the plate is straight at the top and shaped only at its lower corners.
      pen.rectangle(0, 0, 56, 92, down("#35575F", colours.ink8));
      pen.rectangle(0, 0, 56, 4, colours.line);
      pen.rectangle(0, 4, 56, 2.5, colours.gold4);
    }),
  ),
  card_chosen: card("#D9993A", between(0, 20, 0, 76, "#FFF7D2", "#FBE3A0")),

  panel_ink: frame(56, 56, 20, (pen, ring) => {
    pen.path(ring(0, 12), "#102027", { opacity: 0.95 });
    pen.line(ring(2, 11), { stroke: fade("#C8944A", 0.75), width: 2 });
    pen.line(ring(7, 8), { stroke: fade(colours.gold4, 0.18), width: 1.5 });
  }),
  panel_message: frame(56, 96, 20, (pen, ring) => {
    pen.path(ring(0, 12), "#8A6A38");
    pen.path(ring(2, 11), between(0, 20, 0, 76, "#14242A", colours.ink7));
  }),
  paper_panel: frame(56, 96, 20, (pen, ring) => {
    // Fill and edge belong to one path here, set 1 inside the box to give the edge some room.
    pen.path(ring(1, 12), between(0, 20, 0, 76, "#F8EED4", "#E6D3A8"), {
      stroke: colours.bronze7,
      width: 2.5,
    });
  }),

  tab_trough: frame(56, 68, 20, (pen, ring) => {
    pen.path(ring(0, 12), colours.line);
    pen.path(ring(3, 11), between(0, 20, 0, 48, colours.ink7, "#304E56"));
  }),
  tab_plate: frame(56, 60, 20, (pen, ring) => {
    // From outside in: 2 of dark line, 2.5 of gold, then the red field, with a faint line at 9.
    // `tab_plate_paper` has the same size and rings, so the two can be exchanged.
    pen.path(ring(0, 10), colours.line);
    pen.path(ring(2, 9), down(colours.gold2, colours.bronze5));
    pen.path(ring(4.5, 8), down("#D9553B", ["#A93222", 0.5], colours.cinnabar7));
    pen.line(ring(9, 6), { stroke: fade("#FFD9A0", 0.4), width: 1.6 });
  }),
  tab_trough_paper: frame(56, 68, 20, (pen, ring) => {
    pen.path(ring(0, 12), colours.bronze7);
    pen.path(ring(2.5, 11), between(0, 20, 0, 48, "#D9BF8C", "#EAD8AE"));
  }),
  tab_plate_paper: frame(56, 60, 20, (pen, ring) => {
    pen.path(ring(0, 10), colours.line);
    pen.path(ring(2, 9), down(colours.gold2, colours.bronze5));
    pen.path(ring(4.5, 8), down("#FFFAEA", "#F6DFA6"));
    pen.line(ring(9, 6), { stroke: fade("#D9993A", 0.5), width: 1.6 });
  }),
  name_plate: frame(56, 60, 20, (pen, ring) => {
    pen.path(ring(0, 12), colours.line);
    pen.path(ring(2.5, 11), down(colours.gold2, colours.bronze5));
    pen.path(ring(5.5, 10), down("#A93222", "#5A150F"));
  }),
  door: frame(116, 124, 20, (pen, ring) => {
    pen.path(ring(0, 11), colours.line);
    pen.path(ring(2.5, 10), down(colours.ink5, [colours.ink7, 0.5], "#152830"));
    pen.line(ring(6, 8), { stroke: fade(colours.gold4, 0.45), width: 1.8 });
  }),
  input_box: frame(56, 64, 20, (pen, ring) => {
    pen.path(ring(0, 10), colours.line);
    pen.path(ring(2.5, 9), down("#CDB684", ["#EADBB4", 0.25], "#F4E8CB"));
    pen.line(ring(6, 7), { stroke: fade("#A58A54", 0.5), width: 1.5 });
  }),
  wooden_sign: frame(56, 56, 20, (pen, ring) => {
    pen.path(ring(0, 10), colours.line);
    // The rim's gradient runs from side to side, with equal ends, unlike the plates above, where
    // it runs down.
    pen.path(ring(3, 9), across(colours.gold4, colours.gold2, colours.gold4));
    pen.path(ring(6, 8), down("#2A4A54", "#13252B"));
  }),
};
