/*
 * Runs parseGameLink with one set of arguments: only mode 2 swaps the value for an argument.
 */
import { expect, test } from "vitest";
import { parseGameLink } from "./GameLink";

test.each([
  ["jumpView:28", "jumpView", "28"],
  ["uid:uid,2", "uid", 1001],
  ["itemId:uid,1", "itemId", "uid"],
  ["nonsense", "nonsense", ""],
])("%s", (parameter, kind, value) => {
  expect(parseGameLink(parameter, { uid: 1001 })).toEqual({ kind, value });
});
