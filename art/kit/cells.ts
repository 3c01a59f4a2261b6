/** The item cell, 116 × 116, and everything that can lie on it. Scale the whole cell; never draw a small one. */
import { type Picture, picture } from "../Picture";
import { colours, diagonal, down, type Pen, type Quality, qualities, radial, rounded } from "../pen";
import type { Glyph } from "../thing/glyphs";
import type { OwnThing } from "../thing/own";
import { strike } from "../thing/strike";
import type { Frames } from "./Frames";

export const CELL = 116;

/**
 * A square outline `by` inside the cell's edge; a negative value lies outside it. The radius is
 * given apart and should shrink as the inset grows, as from 16 at 0 to 14 at 3, or the rims get
 * uneven at the corners.
 */
const ring = (by: number, r: number) => rounded(by, by, CELL - 2 * by, CELL - 2 * by, r);

const gold = down("#FFF6CF", "#E3A945");

/** Frame and ground of one quality; from 5 on with gold corners, from 8 on with a jewel on the upper edge. */
export function drawCell(pen: Pen, quality: number): void {
  // The cast only quiets the compiler: `quality` must be a key of `qualities`. The loop at the end
  // of this module asks for 1 to 10.
  const { edge, plate } = qualities[quality] as Quality;
  pen.path(ring(0, 16), colours.line);
  // An edge of more than three tones is passed on as it stands; with three, the middle one is
  // placed at 0.55.
  pen.path(ring(3, 14), edge.length > 3 ? diagonal(...edge) : diagonal(edge[0]!, [edge[1]!, 0.55], edge[2]!));
  pen.path(ring(9, 9), colours.line);
  pen.path(ring(11, 8), radial(0.5, 0.28, 0.85, ...plate));
  pen.path("M13,48.7 V19 Q13,13 19,13 H97 Q103,13 103,19 V34.8 Q58,41.8 13,48.7Z", "#FFFFFF", {
    opacity: 0.13,
  });
  // The ornaments come last, over frame and plate, and they add up: quality 8 has both corners and
  // jewel.
  if (quality >= 5) drawGoldCorners(pen);
  if (quality >= 8) drawJewel(pen, quality);
}

/**
 * Only the upper left corner is written out. Mirroring at 58 gives the right one, and turning the
 * pair over from y 116 gives the lower two, where y 3 lands on 113.
 */
export function drawGoldCorners(pen: Pen): void {
  const corner = () => pen.path("M3,26 V16 Q3,3 16,3 H26 L18,11 Q11,11 11,18Z", gold, { width: 1.5 });
  pen.mirrored(CELL / 2, corner);
  pen.group({ y: CELL, scale: [1, -1] }, () => pen.mirrored(CELL / 2, corner));
}

/** The jewel on the upper edge. */
export function drawJewel(pen: Pen, quality: number): void {
  // The tip rises to -6, above the cell, and its outline a little further; a picture that shows
  // the jewel needs bleed at the top.
  pen.path("M41,3 L58,-6 L75,3 L58,13Z", down("#FFF6CF", "#D9993A"), { width: 2.5 });
  pen.path("M50,3 L58,-1.5 L66,3 L58,8Z", qualities[quality]!.jewel);
}

/** An empty place that shows what belongs there. */
const emptyFor = (shape: Glyph | OwnThing): Picture =>
  onCell((pen) => {
    drawEmpty(pen);
    pen.group({ opacity: 0.5 }, () => strike(pen, shape, 58, 58, 62, "dark", { outline: 0 }));
  });

function drawEmpty(pen: Pen): void {
  pen.path(ring(0, 16), colours.ink9, { opacity: 0.55 });
  // Butt caps keep the gaps of 7 open; round ones would eat into them by half the line's width at
  // both ends.
  pen.line(ring(3, 14), { stroke: "#6F8A8B8C", width: 2.5, dash: [9, 7], cap: "butt" });
}

/**
 * `reach` is the bleed on all four sides for what lies outside the cell. `cell_ring` needs it: its
 * line is centred 4 outside and 5 wide, so it ends at 6.5, within the 7 it asks for.
 */
const onCell = (draw: (pen: Pen) => void, reach = 0): Picture =>
  picture(CELL, CELL, draw, reach ? { bleed: [reach, reach, reach, reach] } : {});

export const cells: Frames = {
  cell_empty_ink: onCell(drawEmpty),
  cell_empty_blade: emptyFor("relic-blade"),
  cell_empty_armour: emptyFor("lamellar"),
  cell_empty_rune: emptyFor("rune-stone"),
  cell_empty_horse: emptyFor("horse-head"),
  cell_empty_general: emptyFor("helmet"),
  cell_empty_paper: onCell((pen) => {
    pen.path(ring(0, 16), "#B3935A", { opacity: 0.55 });
    pen.path(ring(2.5, 14), down("#CDB684", "#DCC898"));
    pen.path(rounded(2.5, 2.5, CELL - 5, 14, 10), "#7A5A2A", { opacity: 0.22 });
  }),
  cell_ring: onCell((pen) => pen.line(ring(-4, 19), { stroke: "#FFF0A8", width: 5 }), 7),
  cell_taken: onCell((pen) => {
    pen.path(ring(3, 14), colours.ink9, { opacity: 0.55 });
    // The same stroke twice: the wide one below leaves a rim of 4 on each side of the green one.
    pen.line("M34,60 L52,78 L84,42", { width: 17 });
    pen.line("M34,60 L52,78 L84,42", { stroke: "#90FF5F", width: 9 });
  }),
  cell_fragment: onCell((pen) => {
    pen.path("M3,3 H52 L3,52Z", down("#FFF0C8", "#D9A95A"), { width: 2.5 });
    pen.text("碎", 11, 19, { size: 22, weight: 800, fill: "#4A2407" });
  }),
  cell_count: onCell((pen) =>
    pen.path(
      "M11,78 H105 V97 Q105,105 97,105 H19 Q11,105 11,97Z",
      down(["#000000", 0, 0], ["#000000", 1, 0.55]),
    ),
  ),
  cell_lock: onCell((pen) => strike(pen, "padlock", 58, 57, 48, "iron")),
  cell_lock_paper: onCell((pen) => strike(pen, "padlock", 58, 57, 48, ["#F3E2B8", "#B99A63", "#80622F"])),
};
// All ten get the 8 of bleed that only the jewel needs, so that every quality has the same bounds.
for (let quality = 1; quality <= 10; quality++)
  cells[`cell_${quality}`] = picture(CELL, CELL, (pen) => drawCell(pen, quality), { bleed: [0, 8, 0, 0] });
