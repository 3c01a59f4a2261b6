/*
 * Checks how a path is split into bundle and rest, with and without a given bundle, including a
 * lone slash for the whole bundle.
 */
import { expect, test } from "vitest";
import { bundlePath } from "./BundlePath";

test.each([
  [null, "common/prefab/sure_tip_view", "common", "prefab/sure_tip_view"],
  [null, "prefab/bag/item_common_tips", "res", "prefab/bag/item_common_tips"],
  [undefined, "data", "data", ""],
  ["data", "/", "data", ""],
  [null, "/", "res", ""],
  ["res", "common/atlas", "res", "common/atlas"],
])("%s and %s lie in %s at %s", (given, full, bundle, path) => {
  expect(bundlePath(given, full)).toEqual({ bundle, path });
});
