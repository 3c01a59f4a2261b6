/*
 * Checks where the map rests and how large it is drawn on a low, a middling and a tall screen. The
 * first table fixes depths, the second that the hall's ridge stays below the panels.
 */
import { expect, test } from "vitest";
import { marginsOn } from "@/foundation/view/margins";
import { MAP_SIZE } from "../map/MapConst";
import { barEdge, mapDepth, mapScale } from "./mapDepth";

const LOW = 1340;
const BETWEEN = 1440;
const TALL = 1624;
/** How far the hall's ridge rises above the map's last row, and the panels come down from the upper edge. */
const HALL_ROOF = 36;
const PANELS = 74;

// The limit for the hindmost fighter is his height less 86: 140 gives 54, which beats the 150 that
// the base asks for, and 15 gives -71, a lift.
test.each([
  ["the whole camp shows until the fight begins", LOW, 500, false, 0],
  ["then the base comes out from under the panels", LOW, 500, true, 150],
  ["but nobody is left behind the deploy bar", LOW, 140, true, 54],
  ["and whoever stands in the first row shows his name", LOW, 15, false, -71],
  ["a tall phone shows all at once", TALL, 500, true, 0],
  ["and lifts the names of the first rows", TALL, 45, false, -41],
])("%s", (_, screen, hindmost, hasBegun, depth) => {
  expect(mapDepth(screen, hindmost, hasBegun)).toBe(depth);
});

test.each([
  ["a low screen shows the hall below the panels from the start", LOW, 0],
  ["also while the map is lifted for the first row", LOW, -71],
  ["and so does one that is a little taller, where the panels stand lower", BETWEEN, 0],
  ["a tall one has room for both", TALL, -71],
])("%s", (_, screen, depth) => {
  // The map is scaled from the bar's edge upwards.
  const hallTop = barEdge(screen) + (MAP_SIZE.height + HALL_ROOF - depth) * mapScale(screen, depth);
  expect(hallTop).toBeLessThan(screen - marginsOn(screen).top - PANELS);
});
