/*
 * Builds layouts into an empty scene, feeds their widgets data as a view would, and reads the
 * outcome from the node tree: which nodes are active, where they stand, how high or faded they
 * are. `show` mounts a layout and hands back the widget on its root, `click` presses a button by
 * node name, and `pass` lets time run where a result needs it. Callbacks are counted to prove that
 * something happened once or not at all.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { build, type NodeSpec, node } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { BaseView } from "@/foundation/view/BaseView";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import { AdButton } from "@/foundation/widget/AdButton";
import { DrawResult } from "@/foundation/widget/items/DrawResult";
import { GiftRow } from "@/foundation/widget/items/GiftRow";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ScoreTrack } from "@/foundation/widget/items/ScoreTrack";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";
import { List } from "@/foundation/widget/list/List";
import { starTier } from "@/foundation/widget/StarRow";
import { adButton, drawResult } from "./draws";
import { itemCells, rewardStrip } from "./items";
import { scrollList } from "./lists";
import { giftRow, scoreTrack, thresholdRow } from "./rows";
import { fittedPopup } from "./stages";

const YUANBAO = { id: 101000, amount: 1 };

/**
 * The component must sit on the root node of the layout, since children are not searched.
 */
const show = <T extends Component>(spec: NodeSpec, type: ComponentClass<T>) =>
  engine.scene.addChild(build(spec)).getComponent(type)!;
const click = (root: Node, name: string) => root.seek(name)!.getComponent(Button)!.click();

// `show` adds to the current scene and no test removes its nodes, so each starts with a new one.
beforeEach(async () => {
  await openEmptyScene();
});

// A full tier stays until the next star: 5 is still tier 1 with five lit, 6 opens tier 2 with one.
test.each([
  [0, 1, 0],
  [5, 1, 5],
  [6, 2, 1],
  [46, 10, 1],
  [50, 10, 5],
])("%i stars are tier %i with %i lit", (stars, tier, lit) => {
  expect(starTier(stars)).toEqual({ tier, lit });
});

// Reaching the goal exactly counts. Filtering all four states also proves that the other three are
// hidden.
test.each([
  [29, false, "btnGo"],
  [30, false, "btnGet"],
  [30, true, "getImg"],
])("a goal of 30 at %i, claimed %s, shows %s", (progress, isClaimed, shown) => {
  const row = show(thresholdRow().root, ThresholdRow);
  row.show({ title: "", rewards: [YUANBAO], progress, goal: 30, isClaimed, claim() {}, go() {} });
  const states = ["btnGo", "btnGet", "getImg", "unreached"];
  expect(states.filter((name) => row.node.seek(name)!.active)).toEqual([shown]);
});

// One row is shown three times and pressed after each. A handler left over from an earlier gift
// would add a second "first" to the list.
test("a row that is used again buys its new gift, and none that is sold out", () => {
  const row = show(giftRow().root, GiftRow);
  const bought: string[] = [];
  for (const [title, isSoldOut] of [
    ["first", false],
    ["gone", true],
    ["last", false],
  ] as const) {
    row.show({
      title,
      rewards: [],
      price: "￥6",
      limit: "",
      isFree: false,
      isSoldOut,
      buy: () => bought.push(title),
    });
    click(row.node, "btnClick");
  }
  expect(bought).toEqual(["first", "last"]);
});

// x counts from the bar's left end: 50 of 200 on 400 wide is 100. With 100 as the highest score
// the same 50 moves to 200, and the third box is gone.
test("boxes stand at their share of the highest score, and spare ones go", () => {
  const track = show(scoreTrack("track", { width: 400 }), ScoreTrack);
  const places = (...scores: number[]) => {
    track.show(
      75,
      scores.map((score) => ({ score })),
      () => {},
    );
    return track.node.find("boxNode")!.children.map(({ x }) => x);
  };
  expect(places(20, 50, 200)).toEqual([40, 100, 400]);
  expect(places(50, 100)).toEqual([200, 400]);
});

test("an advertisement plays only when it is due, and its wait runs out by itself", () => {
  const button = show(adButton("ad", "免费"), AdButton);
  const state = { left: 1, count: 2, wait: 61 };
  const play = vi.fn();
  const press = () => {
    button.getComponent(Button)!.click();
    return { words: button.node.seek("adLabel")!.getComponent(Label)!.text, plays: play.mock.calls.length };
  };
  button.follow(() => state, play);
  expect(press()).toEqual({ words: "01:01", plays: 0 });
  // `follow` got a function, so the changed state is picked up without another call once over a
  // second has passed.
  state.wait = 0;
  pass(1.1);
  expect(press()).toEqual({ words: "1/2", plays: 1 });
});

test("a draw tells once that it stands: not for one that was replaced, not again after a skip", () => {
  const result = show(drawResult("result"), DrawResult);
  const [replaced, skipped] = [vi.fn(), vi.fn()];
  result.show([YUANBAO], replaced);
  result.show(Array(30).fill(YUANBAO), skipped);
  result.finish();
  const cells = result.node.find("cells")!.children;
  expect(cells.map(({ opacity }) => opacity)).toEqual(Array(30).fill(255));
  expect(Math.max(...cells.map(({ worldBox }) => worldBox.y + worldBox.height))).toBeLessThan(
    result.node.height / 2,
  );
  // Time for anything still scheduled to run; neither callback may fire late.
  pass(4);
  expect({ replaced: replaced.mock.calls.length, skipped: skipped.mock.calls.length }).toEqual({
    replaced: 0,
    skipped: 1,
  });
});

// Wells fill up the window or the last begun row: 2 cells leave 6 - 2 = 4, 7 need three rows and
// leave 9 - 7 = 2. An empty list has none.
test.each([
  [0, 0],
  [2, 4],
  [7, 2],
])("%i cells in a window of three by two leave %i wells", (count, wells) => {
  const list = show(
    scrollList("list", { width: 300, height: 200, wells: "paper", tmpPrefab: itemCells(100) }),
    List,
  );
  list.numItems = count;
  pass(0.1);
  expect(list.node.seek("wells")!.children).toHaveLength(wells);
});

test("a fitted popup and its frame follow their rows", () => {
  class View extends BaseView {}
  const rows = ["first", "second"].map((name) => node(name, { width: 100, height: 300 }));
  const { node: popup } = show(fittedPopup(View, "view", "", { gap: 20 }, ...rows), View);
  const before = popup.height;
  expect(before).toBeGreaterThan(620);
  popup.seek("second")!.active = false;
  // Hiding a row takes its 300 and one gap of 20, without any time passing in between.
  expect({ popup: popup.height, background: popup.find("bg")!.height }).toEqual({
    popup: before - 320,
    background: before - 320,
  });
});

test("the reward that its strip cuts in half is half faded", () => {
  const strip = show(rewardStrip("rewards", { width: 141, size: 88, gap: 10 }), RewardStrip);
  strip.show([YUANBAO, YUANBAO]);
  pass(0.2);
  const cells = strip.getComponent(List)!.content.children;
  expect(cells.map(({ opacity }) => opacity / 255)).toEqual([1, expect.closeTo(0.5, 1)]);
});
