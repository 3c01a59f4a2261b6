/*
 * Checks the cells and the newbie rule at the week's edges, above all at seven check-ins, where
 * permission alone decides between a full week and a new one.
 */
import { expect, test } from "vitest";
import { isNewbieWeek, signWeek } from "./signWeek";

// Each digit is a day's SignState: 3 check-ins with permission give three 3s, one 2 and three 1s.
test.each([
  [0, true, "2111111", true],
  [3, true, "3332111", true],
  [3, false, "3331111", true],
  [7, false, "3333333", true],
  [7, true, "2111111", false],
  [9, false, "3311111", false],
  [14, false, "3333333", false],
])("after %i check-ins, allowed: %s", (total, isAllowed, states, isNewbie) => {
  expect(signWeek(total, isAllowed, 7).join("")).toBe(states);
  expect(isNewbieWeek(total, isAllowed)).toBe(isNewbie);
});
