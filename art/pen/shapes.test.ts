import { expect, it } from "vitest";
import { bitten, bounds } from "./shapes";

it.each([
  ["M10,20H30V60Z", [10, 20, 20, 40]],
  ["m10 20 l-5-5 h20z", [5, 15, 20, 5]],
  [bitten(0, 0, 100, 60, 12), [0, 0, 100, 60]],
  // A whole circle from two arcs, with flags that stand without a gap.
  ["M80,105 a4,4 0 108,0 a4,4 0 1 0 -8,0Z", [80, 101, 8, 8]],
  // The curve stays inside its handles.
  ["M0,0 C0,40 100,40 100,0", [0, 0, 100, 30]],
  ["", [0, 0, 0, 0]],
])("finds the box around %s", (path, [x, y, width, height]) => {
  const box = bounds(path);
  expect([box.x, box.y, box.width, box.height].map(Math.round)).toEqual([x, y, width, height]);
});
