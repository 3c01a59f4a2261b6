import { expect, test } from "vitest";
import { mapDepth } from "./mapDepth";

const LOW = 1340;
const TALL = 1624;

test.each([
  ["the whole camp shows until the fight begins", LOW, 500, false, 0],
  ["then the base comes out from under the panels", LOW, 500, true, 150],
  ["but nobody is left behind the deploy bar", LOW, 140, true, 60],
  ["and the base is never pushed out above", LOW, 15, true, 0],
  ["a tall phone shows all at once", TALL, 500, true, 0],
  ["and lifts the names of the first row", TALL, 45, false, -35],
])("%s", (_, screen, hindmost, hasBegun, depth) => {
  expect(mapDepth(screen, hindmost, hasBegun)).toBe(depth);
});
