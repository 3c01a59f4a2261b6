import { expect, test } from "vitest";
import { mapDepth } from "./mapDepth";

const LOW = 1340;
const TALL = 1624;

test.each([
  ["the whole camp shows until the fight begins", LOW, 500, false, 0],
  ["then the base comes out from under the panels", LOW, 500, true, 150],
  ["but nobody is left behind the deploy bar", LOW, 140, true, 60],
  ["and whoever stands in the first row shows his name", LOW, 15, false, -65],
  ["a tall phone shows all at once", TALL, 500, true, 0],
  ["and lifts the names of the first rows", TALL, 45, false, -35],
])("%s", (_, screen, hindmost, hasBegun, depth) => {
  expect(mapDepth(screen, hindmost, hasBegun)).toBe(depth);
});
