import { beforeEach, expect, test } from "vitest";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { noticeOthers } from "./noticeOthers";

const { ground } = engine.touches;
const member = (uid: number, grade = 1) => ({ info: { uid, grade }, needsHelp: 1 });
const wildHorse = (tmpId: number) => ({ hid: "", tmpId });

beforeEach(() => engine.run(new Node("scene")));

test.each<[string, before: unknown[], now: unknown[], isFirm: boolean]>([
  ["the same things with other numbers", [member(1), member(2)], [member(1, 2), member(2)], true],
  ["one more at the end", ["a"], ["a", "b"], true],
  ["the next one in the place of the first", [member(1), member(2)], [member(2)], false],
  ["another horse that has no id yet", [wildHorse(1)], [wildHorse(2)], false],
])("a tap that was on its way to a list counts after %s: $3", (_, before, now, isFirm) => {
  const list = engine.scene.addChild(new Node("list"));
  list.resize(100, 100);
  noticeOthers(list, before);
  ground.settle();
  noticeOthers(list, now);
  expect([ground.isFirmAt({ x: 0, y: 0 }), ground.isFirmAt({ x: 200, y: 0 })]).toEqual([isFirm, true]);
});
