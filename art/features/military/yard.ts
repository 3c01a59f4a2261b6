/** The defender's yard as a plan, with the land around it. */
import { picture } from "../../Picture";
import { down, radial, random, rounded, times } from "../../pen";
import { drawGlow, drawPine, drawTuft, drawWarFlag } from "../../scene/shapes";

const TILE = 30;
/**
 * 22 tiles of 30 make 660, which with LEFT at 45 leaves 45 on the right as well. Changing the
 * count or the tile calls for a new LEFT.
 */
const COLUMNS = 22;
const ROWS = 21;
const LEFT = 45;
/** Land above and below the yard, enough for the tallest phone. */
const AROUND = 330;
/**
 * 330 + 21 * 30 = 960; with the same land below, the picture is 1290 high.
 */
const FOOT = AROUND + ROWS * TILE;

/** The yard lies in the picture's very middle. */
export const yard = picture(750, FOOT + AROUND, (pen) => {
  // Tufts and then pines draw on one generator, so a change to the tufts also shifts the pines.
  const next = random(41);
  const slab = rounded(LEFT - 5, AROUND - 5, COLUMNS * TILE + 10, ROWS * TILE + 10, 8);
  pen.rectangle(0, 0, 750, FOOT + AROUND, down("#5C7A55", ["#8C9A62", 0.5], "#4A6648"));
  pen.path(
    `M318,${FOOT} C314,${FOOT + 70} 290,${FOOT + 140} 230,${FOOT + AROUND} H520 C460,${FOOT + 140} 436,${FOOT + 70} 432,${FOOT}Z`,
    down("#D9C492", "#B39E6E"),
  );
  for (const _ of times(18))
    pen.mirrored(375, () => pen.put(next() * 240, FOOT + 60 + next() * 260, 1, drawTuft));
  for (const row of times(4))
    for (const i of times(13))
      pen.put(i * 62 + next() * 24 - 12, 86 + row * 84 + next() * 8, 0.8 + next() * 0.25, drawPine);

  // Painted after the pines, whose last row stands at 338 to 346, so that the slab from 325 down
  // covers their feet.
  pen.path(slab, down("#E2CE9E", "#CDB581"), { stroke: "#7C6C42", width: 4 });
  // Counts the tiles row by row: 23 is column 1, row 1, whose even sum makes it light, while 22 is
  // column 0, row 1 and stays dark.
  for (const n of times(COLUMNS * ROWS)) {
    const [column, row] = [n % COLUMNS, Math.floor(n / COLUMNS)];
    if ((column + row) % 2 === 0)
      pen.rectangle(LEFT + column * TILE, AROUND + row * TILE, TILE, TILE, "#FFF6D8", 0.2);
  }
  for (const column of times(COLUMNS))
    pen.stroke(`M${LEFT + column * TILE},${AROUND} V${FOOT}`, "#8A7445", 1.4, 0.3);
  for (const row of times(ROWS))
    pen.stroke(`M${LEFT},${AROUND + row * TILE} h${COLUMNS * TILE}`, "#8A7445", 1.4, 0.3);
  // Clipped to the slab, or the light would spill onto the grass.
  pen.within(slab, () => drawGlow(pen, 330, AROUND + 150, 420, "#FFF6D8", 0.4, 330));
  // Clear up to 0.6 of the radius, then darkening to 0.34 at the edge, over tiles and lines alike.
  pen.path(slab, radial(0.5, 0.45, 0.75, ["#5E3B1B", 0.6, 0], ["#5E3B1B", 1, 0.34]));

  pen.mirrored(375, () => {
    // Trunks 16 outside the picture let only the inner branches show at either edge.
    for (const y of [110, 280, 410, 560]) pen.put(-16, AROUND + y, 1, drawPine);
    pen.put(262, FOOT + 150, -0.6, (pen) => drawWarFlag(pen, "jade"));
  });
});
