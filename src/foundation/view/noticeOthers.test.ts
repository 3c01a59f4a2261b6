/*
 * Taps a cell while its holder is told which things it now shows, and expects the tap to count
 * only if the first place still holds the same thing.
 */
import { beforeEach, expect, test } from "vitest";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { noticeOthers } from "./noticeOthers";
import type { Id } from "./things";

const { touches } = engine;

beforeEach(() => engine.run(new Node("scene")));

test.each<[string, before: Id[], now: Id[], counts: boolean]>([
  ["the same things", [1, 2], [1, 2], true],
  ["one more at the end", ["a"], ["a", "b"], true],
  ["the next one in the place of the first", [1, 2], [2], false],
])("a tap that was on its way counts after %s: $3", (_, before, now, counts) => {
  const holder = engine.scene.addChild(new Node("holder"));
  const cell = holder.addChild(new Node("cell"));
  // What holds other things may have no size of its own.
  cell.resize(100, 100);
  let taps = 0;
  cell.touch.on("end", () => taps++);
  noticeOthers(holder, before);
  // Ends the change that the first list may itself have caused, so that only the second list can
  // cost a tap.
  touches.ground.settle();
  touches.begin(1, { x: 0, y: 0 });
  noticeOthers(holder, now);
  touches.end(1, { x: 0, y: 0 });
  touches.begin(1, { x: 0, y: 0 });
  touches.end(1, { x: 0, y: 0 });
  // One tap spans the change and one follows it with no settling between: going from [1, 2] to [2]
  // loses both.
  expect(taps).toBe(counts ? 2 : 0);
});
