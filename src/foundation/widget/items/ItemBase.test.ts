/*
 * Checks the item cell by filling it through `updateData` and reading back its nodes or the calls
 * it makes. Each test builds fresh cells in a scene emptied beforehand.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { build, node } from "@/engine/layout";
import { itemCell } from "@/foundation/kit/items";
import { EffectManager } from "@/foundation/picture/EffectManager";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { openEmptyScene, press } from "@/foundation/view/testing";
import { ItemBase } from "./ItemBase";

const YUANBAO = 101000;

const create = (size?: number) =>
  engine.scene.addChild(build(node("row", {}, itemCell("item", { size })))).getComponentInChildren(ItemBase)!;
/**
 * A hidden count comes back as an empty list, so one comparison covers both visibility and looks.
 */
const count = (cell: ItemBase) => {
  const label = cell.node.find("lblCounts")!.getComponent(Label)!;
  return label.node.active ? [label.text, label.color, label.size] : [];
};

beforeEach(async () => {
  await openEmptyScene();
});

// Zero and negative counts fail the cell's `count > 0` test, so only `forceCount` makes them
// visible.
test.each<[shown: number, force: boolean, label: (string | number)[]]>([
  [7, false, ["7", "#ffffff", 24]],
  [0, false, []],
  [0, true, ["0", "#ffffff", 24]],
  [-5, true, ["-5", "#ff0000", 24]],
])("%i of an item, forced: %s", (shown, force, label) => {
  const cell = create();
  cell.updateData(YUANBAO, shown, true, false, false, force);
  expect(count(cell)).toEqual(label);
});

test("letters grow as the cell shrinks", () => {
  const cell = create(0.8 * 116);
  cell.updateData(YUANBAO, 1);
  // At scale 0.8 the size is 24 * (2 - 0.8) = 28.8, rounded down to 28.
  expect(count(cell)[2]).toBe(28);
});

test("a rare item glows, but not when it is grey", () => {
  const play = vi.spyOn(EffectManager.Instance, "showEft").mockReturnValue(undefined);
  const cell = create();
  cell.updateData(YUANBAO, 1, true, true);
  expect(play).not.toHaveBeenCalled();
  cell.updateData(YUANBAO, 1);
  // The effect's name ends in the item's quality, here 5, the lowest that glows.
  expect(play.mock.calls[0].slice(0, 2)).toEqual(["tx_ui_kuang_05", 0]);
});

test("a cell that gets an unknown item shows nothing of the one before", () => {
  const cell = create();
  const open = vi.spyOn(JumpViewUtils, "clickItemShowView").mockReturnValue();
  cell.updateData(YUANBAO, 3);
  press("item");
  expect(open).toHaveBeenCalledWith(YUANBAO, 3, cell.node);
  // Id 1 has no row in the item table, so `openView` stops early and the call count stays at one.
  cell.updateData(1, 3);
  press("item");
  expect(open).toHaveBeenCalledTimes(1);
  expect({
    picture: cell.node.find("itemIcon")!.getComponent(SpriteExtends)!.picture,
    count: count(cell),
  }).toEqual({ picture: "", count: [] });
});

test("a cell filled twice in one frame wears the glow of the last filling alone", async () => {
  const [rare, grey] = [create(), create()];
  for (const cell of [rare, grey]) cell.updateData(YUANBAO, 1);
  rare.updateData(YUANBAO, 1);
  grey.updateData(YUANBAO, 1, true, true);
  // The effects may arrive after `updateData` returns; waiting for a timer lets pending promise
  // callbacks run before the children are counted. A glow that was not cancelled would make it two
  // for `rare` or one for `grey`.
  await new Promise((done) => setTimeout(done));
  expect([rare, grey].map((cell) => cell.node.seek("actNode")!.children.length)).toEqual([1, 0]);
});
