/*
 * Checks how the text of a frame becomes entries, and how many complaints bad input costs.
 */
import { expect, test, vi } from "vitest";
import { readFrame } from "./frames";

// Entries are given as [kind, number of records]; [0, 0] is the empty `FrameUpdate` entry of a
// frame without commands.
test.each([
  [
    "kinds in the order of their numbers",
    '{"19":[{}],"3":[{}],"12":[{},{}]}',
    [
      [3, 1],
      [12, 2],
      [19, 1],
    ],
    0,
  ],
  ["no text", "", [[0, 0]], 0],
  ["no commands", "{}", [[0, 0]], 0],
  ["no JSON", "{oh", [[0, 0]], 1],
  ["no object", "null", [[0, 0]], 1],
  ["an unknown kind, and one without a list", '{"77":[{}],"12":5,"15":[{}]}', [[15, 1]], 2],
  ["a record that is none", '{"13":[null,{}]}', [[13, 1]], 1],
])("a frame with %s", (_, json, entries, complaints) => {
  // Resetting drops the calls counted in earlier rows.
  const error = vi.spyOn(console, "error").mockReset().mockReturnValue();
  expect(readFrame(7, json).map(({ key, cmds }) => [key, cmds.length])).toEqual(entries);
  expect(error).toHaveBeenCalledTimes(complaints);
});
