import { beforeEach, expect, test } from "vitest";
import { Label } from "@/engine/components/Label";
import { openStage, pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { TipsManager } from "./TipsManager";

const tips = TipsManager.Instance;
const shown = () => ViewManager.Instance.tipsNode.children;
const words = () => shown().map((tip) => tip.seek("label")!.getComponent(Label)!.text);

beforeEach(async () => {
  await openStage();
});

test("tips move up for newer ones, the oldest make room, and all go by themselves", () => {
  for (const text of ["1", "2", "3", "4", "5"]) tips.showTips(text);
  pass(0.3);
  expect(words()).toEqual(["2", "3", "4", "5"]);
  const heights = shown().map(({ y }) => Math.round(y));
  expect(heights).toEqual([...heights].sort((a, b) => b - a));
  expect(new Set(heights).size).toBe(4);
  pass(2);
  expect(shown()).toEqual([]);
});

test("gained items show those that exist, a few on each band", () => {
  tips.showItemTips([101000, 1, 101001, 103000, 103101].map((id) => ({ id, amount: 5 })));
  const items = shown().map((tip) => tip.getComponentsInChildren(ItemBase).map(({ itemId }) => itemId));
  expect(items).toEqual([[101000, 101001, 103000], [103101]]);
});
