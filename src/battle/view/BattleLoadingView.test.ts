/*
 * Builds the loading view from its prefab and checks that its input blocker follows the banners'
 * direction, even when a new covering interrupts an uncovering.
 */
import { expect, test } from "vitest";
import { engine } from "@/engine/Engine";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import layout from "../../../assets/battle/view/battle_loading_view.prefab";
import { BattleLoadingView } from "./BattleLoadingView";

test("the banners take all touches while they cover, and none while they part", async () => {
  await openEmptyScene({});
  const node = engine.scene.addChild(layout.create());
  const view = node.getComponent(BattleLoadingView)!;
  const takesTouches = () => engine.touches.under({ x: 0, y: 0 }).includes(node);
  view.showLoading();
  expect(takesTouches()).toBe(true);
  // Outlasts the half second of the slide; until that ends, hideLoading would reject and leave the
  // blocker on.
  pass(1);
  view.hideLoading();
  expect(takesTouches()).toBe(false);
  view.showLoading();
  expect(takesTouches()).toBe(true);
});
