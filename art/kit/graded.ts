/** Pieces that come once for every quality, beside the item cell: frames without ground, plates, rings, stars. */
import { type Picture, picture } from "../Picture";
import {
  bitten,
  colours,
  diagonal,
  down,
  type Paint,
  type Pen,
  type Quality,
  qualities,
  radial,
  rounded,
  star,
} from "../pen";
import { CELL, drawGoldCorners, drawJewel } from "./cells";
import type { Frames } from "./Frames";

const edgeOf = ({ edge }: Quality): Paint => diagonal(...edge);

/** The cell's frame alone: it may lie over the picture. */
function cellFrame(quality: number): Picture {
  const line = (by: number, r: number, stroke: Paint, width: number) => (pen: Pen) =>
    pen.line(rounded(by, by, CELL - 2 * by, CELL - 2 * by, r), { stroke, width });
  return picture(
    CELL,
    CELL,
    (pen) => {
      line(6, 11.5, colours.line, 12)(pen);
      line(6, 11.5, edgeOf(qualities[quality]!), 6)(pen);
      if (quality >= 5) drawGoldCorners(pen);
      if (quality >= 8) drawJewel(pen, quality);
    },
    { bleed: [0, 8, 0, 0] },
  );
}

/** A panel in the colour of a quality, for heads of tips and rows. */
function plate(quality: number): Picture {
  const { plate: ground } = qualities[quality]!;
  const ring = (by: number, r: number) => bitten(by, by, 56 - 2 * by, 96 - 2 * by, r);
  return picture(
    56,
    96,
    (pen) => {
      pen.path(ring(0, 12), colours.line);
      pen.path(ring(2.5, 11), down(...qualities[quality]!.edge));
      pen.path(ring(5, 10), down(...ground));
      pen.line(ring(8, 8), { stroke: "#FFFFFF33", width: 1.5 });
    },
    { insets: [20, 20, 20, 20] },
  );
}

/** A round frame for heads and coins. */
const ring = (quality: number): Picture =>
  picture(96, 96, (pen) => {
    pen.circle(48, 48, 43, undefined, { width: 10 });
    pen.circle(48, 48, 43, undefined, { stroke: edgeOf(qualities[quality]!), width: 5.5 });
  });

/** The jewel above a head's frame. */
const crest = (quality: number): Picture =>
  picture(40, 24, (pen) => pen.group({ x: 20 - CELL / 2, y: 9 }, () => drawJewel(pen, quality)));

const gradedStar = (quality: number): Picture => {
  const { text, edge } = qualities[quality]!;
  const fill = edge.length > 3 ? diagonal(...edge) : radial(0.4, 0.3, 0.8, "#FFFFFF", text);
  return picture(28, 28, (pen) => pen.path(star(14, 14.8, 12.5), fill, { width: 2.4 }), {
    bleed: [1, 1, 1, 1],
  });
};

export const graded: Frames = {};
for (let quality = 1; quality <= 10; quality++) {
  graded[`cell_frame_${quality}`] = cellFrame(quality);
  graded[`plate_${quality}`] = plate(quality);
  graded[`ring_${quality}`] = ring(quality);
  graded[`crest_${quality}`] = crest(quality);
  graded[`star_${quality}`] = gradedStar(quality);
}
