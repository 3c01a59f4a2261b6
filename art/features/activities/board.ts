/** The guy hunt's scroll, whose painting shows as its tiles are turned. */
import { picture } from "../../Picture";
import { across, bitten, box, colours, down, type Pen, qualities, radial, rounded, times } from "../../pen";
import { drawClouds, drawGlint, drawGlow, drawPine } from "../../scene/shapes";
import { drawHut } from "./grove";

const CELL = 88;
/**
 * A cell of 88 and a gap of 3. Five cells and four gaps make 5 * 88 + 4 * 3 = 452, the side of the
 * painting, so these three numbers change together.
 */
const PITCH = 91;
const PAINTING = 452;

// biome-ignore format: x, foot, half width, height
const PEAKS = [[226, 200, 76, 176], [120, 200, 70, 98], [40, 214, 64, 84], [330, 196, 70, 92], [420, 206, 66, 104]];
// biome-ignore format: x, y, scale
const PINES = [[416, 250, 0.6], [150, 236, 0.55], [270, 424, 0.45], [22, 216, 0.45], [70, 400, 0.7]];
/**
 * Two pieces, broken between y = 340 and 270, where the bridge is drawn. The first starts at 456,
 * below the painting, so that its end is clipped away.
 */
const WAY = "M226,456C196,410 250,380 228,340M230,270C236,246 290,256 322,236";

/** Peaks, a river, a bridge and the way to a hut. */
function drawPainting(pen: Pen): void {
  pen.rectangle(0, 0, PAINTING, PAINTING, down("#F8D9A0", ["#F6EBC4", 0.4], "#B9CC8E"));
  drawGlow(pen, 50, 48, 80, "#FF9A6A", 0.6);
  pen.circle(48, 46, 24, "#E8603F");
  // The first and tallest peak lies behind the others: its foot at 200 less 176 puts its top at y
  // = 24. The last colour stop has no opacity, so the feet melt into the land.
  for (const [x, y, reach, rises] of PEAKS)
    pen.path(
      `M${x - reach},${y}C${x - reach * 0.6},${y - rises * 0.4} ${x - reach / 2},${y - rises} ${x},${y - rises}C${x + reach / 2},${y - rises} ${x + reach * 0.6},${y - rises * 0.4} ${x + reach},${y}Z`,
      down("#23648E", ["#7FB89A", 0.55, 0.9], ["#F0E2B4", 1, 0]),
    );
  drawClouds(pen, [
    [150, 160, 0.46],
    [330, 146, 0.36, -1],
  ]);
  pen.stroke("M62,108q7,-7 12,0q5,-7 12,0M88,96q6,-6 10,0q4,-6 10,0", "#3A2918", 2);
  pen.path(
    "M0,226C90,206 120,268 200,280C290,292 360,300 452,350V400C340,340 280,334 190,322C100,310 80,250 0,262Z",
    down("#A9DCD8", "#58A8B4"),
  );
  pen.stroke("M30,238q12,-6 24,0M124,284q12,-6 24,0M300,318q12,-6 24,0", "#FFFFFF", 2.5, 0.8);
  pen.stroke(WAY, "#E9CF94", 18);
  // Butt ends keep the dashes 8 long; round ones would add 2 at each end and narrow the gaps from
  // 8 to 4.
  pen.line(WAY, { stroke: colours.cinnabar5, width: 4, dash: [8, 8], cap: "butt" });
  pen.path("M208,340Q200,304 212,270H248Q240,304 248,340Z", "#C98A4E", {
    stroke: colours.bronze9,
    width: 2.5,
  });
  for (const plank of times(5)) pen.stroke(`M208,${282 + plank * 12}h36`, colours.bronze9, 2);
  pen.put(338, 236, 0.46, drawHut);
  for (const [x, y, scale] of PINES) pen.put(x, y, scale, drawPine);
  pen.path("M44,242Q66,250 90,240Q80,256 52,254Z", colours.bronze9);
  // Folds at 89, 180, 271 and 362 fall into the gaps between cells, the first of which runs from
  // 88 to 91. They come last, to crease everything painted before.
  for (const fold of times(4))
    pen.stroke(`M${89 + fold * PITCH},0V452M0,${89 + fold * PITCH}H452`, colours.bronze9, 1.5, 0.16);
}

const scroll = picture(734, 696, (pen) => {
  pen.ink(box(32, 21, 670, 654), down("#3F7068", "#244A48"), 3);
  pen.stroke(box(42, 26, 650, 644), colours.gold4, 2, 0.6);
  // 367 is half the width of 734, so the roller at x = 6 to 36 has its twin at 698 to 728. The
  // knobs are painted over the roller's ends.
  pen.mirrored(367, () => {
    pen.ink(rounded(6, 12, 30, 672, 8), across("#8A6A38", ["#FFF3D2", 0.4], "#A9854A"));
    for (const y of [2, 676])
      pen.ink(rounded(2, y, 38, 18, 7), across(colours.jade7, [colours.jade3, 0.4], colours.jade7));
  });
  // 141 is (734 - 452) / 2, which centres the painting. The clip is needed because peaks and way
  // run past its edges; the frame is drawn afterwards, outside the group, so that its line covers
  // the cut.
  pen.group({ x: 141, y: 122, clip: box(0, 0, PAINTING, PAINTING) }, () => drawPainting(pen));
  pen.ink(box(141, 122, PAINTING, PAINTING), undefined, 3);
});

/** The plate of a cell on the edge. */
export const edgePlate = (quality: number) =>
  picture(CELL, CELL, (pen) => {
    // The quality must be an index that the table has, otherwise taking it apart throws. The three
    // shapes then nest at insets 0, 2.5 and 6 with shrinking corners, each leaving a rim of the
    // one before.
    const { edge, plate } = qualities[quality];
    pen.path(bitten(0, 0, CELL, CELL, 10), colours.line);
    pen.path(bitten(2.5, 2.5, CELL - 5, CELL - 5, 9), down(edge[0], edge[1]));
    pen.path(bitten(6, 6, CELL - 12, CELL - 12, 8), radial(0.5, 0.28, 0.85, ...plate));
  });

const emptied = picture(CELL, CELL, (pen) => {
  // The wash is partly clear, so what lies under the cell still shows through.
  pen.wash(bitten(2, 2, CELL - 4, CELL - 4, 9), colours.ink9, 0.6);
  pen.circle(44, 44, 20, undefined, { stroke: colours.gold4, width: 2.5, opacity: 0.3 });
  drawGlint(pen, 44, 44, 13, colours.bronze5);
});

const tile = picture(CELL, CELL, (pen) => {
  // The body reaches down to y = 87 and the face laid over it to 81, which leaves a rim of 6 as
  // the tile's thickness.
  pen.ink(rounded(1, 5, CELL - 2, CELL - 6, 9), "#8A6A38", 2.5);
  pen.ink(rounded(1, 1, CELL - 2, CELL - 8, 9), down(colours.paper1, colours.paper3), 2.5);
  pen.stroke("M8,70c-2,-12 14,-14 14,-4c0,5 -7,5 -7,1M24,71h16", colours.paper4, 2.5);
});

/** The light around a cell that fills the middle 88 of its 140. */
export const cellLight = picture(140, 140, (pen) => {
  const ring = rounded(24, 24, 92, 92, 12);
  // The strokes share one middle line, so their light adds up inwards: 0.2 at the outside, then
  // 0.36, then about 0.49. The widest reaches 20 beyond the ring at 24 and so stays 4 inside the
  // picture.
  for (const wide of [40, 30, 20]) pen.stroke(ring, "#FFE066", wide, 0.2);
  pen.wash(ring, "#FFE066", 0.22);
  pen.stroke(ring, "#B5601C", 10);
  pen.stroke(ring, "#FFF0A8", 5);
  drawGlint(pen, 28, 28, 18, "#FFFFFF");
});

export const boardPieces = { scroll, emptied, tile, light: cellLight };
