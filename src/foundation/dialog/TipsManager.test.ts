/*
 * Drives TipsManager in an empty scene, moving time on with pass() and reading what stands among
 * the children of tipsNode. The waits follow from a tip's life of 0.2 + 1.4 + 0.25 = 1.85 seconds,
 * so pass(2) outlasts a tip.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { placeholder } from "@/foundation/view/placeholder";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { Triumph } from "@/foundation/widget/frames/Triumph";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { TipsManager } from "./TipsManager";

const { SURE_TIP } = ViewConfig;
const tips = TipsManager.Instance;
const shown = () => ViewManager.Instance.tipsNode.children;
const words = () => shown().map((tip) => tip.seek("label")!.getComponent(Label)!.text);

beforeEach(async () => {
  await openEmptyScene({ [SURE_TIP.path]: placeholder(SURE_TIP) });
  // Puts the real showTips back in place of the mock; with the mock no text would reach tipsNode.
  vi.mocked(tips.showTips).mockRestore();
});

test("tips move up for newer ones, the oldest make room, and all go by themselves", () => {
  // The fifth tip exceeds the limit of four and destroys "1". New tips are added as last children,
  // so the oldest is read first and the heights must fall.
  for (const text of ["1", "2", "3", "4", "5"]) tips.showTips(text);
  pass(0.3);
  expect(words()).toEqual(["2", "3", "4", "5"]);
  const heights = shown().map(({ y }) => Math.round(y));
  expect(heights).toEqual([...heights].sort((a, b) => b - a));
  expect(new Set(heights).size).toBe(4);
  pass(2);
  expect(shown()).toEqual([]);
});

test("the same words stand there once, for as long as they are said", () => {
  // Each repeat finds the standing tip and restarts its time, so one tip lasts through all five
  // seconds.
  for (let i = 0; i < 10; i++) {
    tips.showTips("1");
    pass(0.5);
  }
  expect(words()).toEqual(["1"]);
  pass(2);
  expect(shown()).toEqual([]);
});

test("a name with many line ends stays on its band", () => {
  tips.showTips(`甲${"\r\n官方公告".repeat(2)}加入了虎豹营`);
  expect(words()).toEqual(["甲 官方公告 官方公告加入了虎豹营"]);
});

test("gained items wait until a result has gone, and show those that exist, a few on each band", async () => {
  const result = await ViewManager.Instance.showView(SURE_TIP);
  result.addComponent(Triumph);
  // Id 1 has no row and is dropped; the other four split into bands of three and one.
  tips.showItemTips([101000, 1, 101001, 103000, 103101].map((id) => ({ id, amount: 5 })));
  pass(2);
  expect(shown()).toEqual([]);
  ViewManager.Instance.closeView(SURE_TIP);
  pass(1);
  const items = shown().map((tip) => tip.getComponentsInChildren(ItemBase).map(({ itemId }) => itemId));
  expect(items).toEqual([[101000, 101001, 103000], [103101]]);
});

test("of many gained things none is pushed out by the others", () => {
  tips.showItemTips(Array(18).fill({ id: 101000, amount: 5 }));
  pass(0.5);
  expect(shown()).toHaveLength(4);
  // The 18 things make six bands: four have gone by now, and the two that waited for room still
  // stand.
  pass(2);
  expect(shown()).toHaveLength(2);
});
