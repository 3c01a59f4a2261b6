/*
 * Drives the recruit dialogs through their real prefabs, with the server replaced by spies. Each
 * test starts from an empty scene, ten tokens and one pool without a free draw; answers are fed in
 * through the `rpc_client_` methods, and `drawn` records the size of each draw requested. Touches
 * and passing time then move the views, and the assertions read what is on screen or what was
 * sent. The pure helpers of `drawn.ts` are checked directly.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { ServerTime } from "@/foundation/service/ServerTime";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { openView } from "@/foundation/view/habits";
import {
  openEmptyScene,
  pass,
  press,
  setHeight,
  touchDown,
  wait,
  whichShow,
} from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import resultLayout from "../../../assets/res/prefab/recruit/recruit_result_view.prefab";
import layout from "../../../assets/res/prefab/recruit/recruit_view.prefab";
import wishLayout from "../../../assets/res/prefab/recruit/recruit_wish_view.prefab";
import { dropOrder, flareLevel, lightDelays } from "./drawn";
import { RecruitPto } from "./RecruitPto";

const { RECRUIT_VIEW, RECRUIT_RESULT_VIEW, RECUIIT_WISH } = ViewConfig;
const TOKEN = 103010;

const tell = (freeRemainTime: number, wishList: number[] = []) =>
  RecruitPto.rpc_client_recruit_info([
    { recruitId: 1, freeRemainTime, wishList, isInCir: 0, getCountRewardId: 1, recruitCount: 0 },
  ]);
const itemsOf = (...ids: number[]) => ids.map((id) => ({ id, amount: 1 }));
const showsResult = () => ViewManager.Instance.isOpen(RECRUIT_RESULT_VIEW);

let tips: string[];
let drawn: number[];
/**
 * Server time in seconds. It is not set back between tests, so a test may rely on differences
 * only, not on its absolute value.
 */
let now = 0;
beforeEach(async () => {
  tips = await openEmptyScene({
    [RECRUIT_VIEW.path]: layout,
    [RECRUIT_RESULT_VIEW.path]: resultLayout,
    [RECUIIT_WISH.path]: wishLayout,
  });
  drawn = [];
  ServerTime.now = () => now;
  RecruitPto.recruitId = 1;
  DeviceStore.remove(LocalStorageConfig.RECRUIT_SKIP_ANI);
  vi.spyOn(RecruitPto, "rpc_server_recruit_info").mockReturnValue();
  // `push` returns the new length, so the spy notes the count and answers true, as for a request
  // that went out.
  vi.spyOn(RecruitPto, "rpc_server_recruit").mockImplementation((_, count) => drawn.push(count) > 0);
  ItemPto.rpc_client_item_list([{ id: TOKEN, amount: 10 }]);
  tell(-1);
});

test("the wait for the free draw counts down; then a single draw needs no token, but ten do", async () => {
  const line = () => engine.scene.seek("btn1")!.getComponentInChildren(RichText)!.text.replace(/<.*?>/g, "");
  ItemPto.rpc_client_item_list([]);
  // 3725 seconds are 1 h 2 min 5 s. After 125 more, exactly 3600 remain, which still reads as 60
  // minutes rather than one hour.
  tell(3725);
  await openView(RECRUIT_VIEW);
  expect(line()).toBe("01:02:05后免费");
  now += 125;
  pass(1.1);
  expect(line()).toBe("60:00后免费");
  tell(0);
  // Stubbed so that the presses below open no further dialog over the buttons.
  vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(engine.scene);
  press("btn10");
  press("btn1");
  expect({ line: line(), drawn }).toEqual({ line: "本次免费", drawn: [1] });
});

test("nothing is drawn while the sun flares, and the result shows even when the terrace goes first", async () => {
  await openView(RECRUIT_VIEW);
  // The drawn item arrives first and starts the flare, so the press on `btn1` falls into it and
  // must request nothing.
  ItemPto.rpc_client_item_tips("recruit.general", itemsOf(201005), []);
  press("btn1");
  expect({ drawn, showsResult: showsResult() }).toEqual({ drawn: [], showsResult: false });
  ViewManager.Instance.closeView(RECRUIT_VIEW);
  await wait(4);
  expect(whichShow("lblTips", "btnRecruit1")).toEqual(["lblTips"]);
});

// Columns: name, item ids, size of the draw that the button then asks for, and how often the
// turning sound plays. Several cards share one sound, because only the last to land sets it off;
// an unknown item is still turned, while an empty draw has nothing to turn.
test.each([
  ["ten cards", Array(10).fill(211001), 10, 1],
  ["three cards", [201001, 201005, 201008], 10, 1],
  ["a card that no table knows", [999], 1, 1],
  ["no card", [], 1, 0],
])("%s: the result ends, and draws again once it has gone", async (_, ids, again, turns) => {
  const sounds = vi.spyOn(AudioManager.ins, "playSound");
  await openView(RECRUIT_RESULT_VIEW, { items: itemsOf(...ids) });
  await wait(1);
  // Tapping the mask while the cards are still playing must not close the result, hence the check
  // for it after the wait.
  if (ids.length) press("mask");
  await wait(4);
  expect(showsResult()).toBe(true);
  expect(sounds.mock.calls.filter(([sound]) => sound === AudioConfig.DRAW_TURN)).toHaveLength(turns);
  press("btnRecruit1");
  await wait(0.2);
  expect({ showsResult: showsResult(), drawn }).toEqual({ showsResult: false, drawn: [again] });
});

test.each([1340, 1500, 1625])(
  "on a screen %i high, whoever taps on where he has drawn leaves the result and pays for no other draw",
  async (height) => {
    setHeight(height);
    DeviceStore.set(LocalStorageConfig.RECRUIT_SKIP_ANI, "1");
    await openView(RECRUIT_VIEW);
    // Measured before the result covers the button, because the taps below aim at where it was.
    const { x, y, width, height: high } = engine.scene.seek("btn1")!.worldBox;
    // Near the lower and the upper edge of the button. `drawn` is not emptied between the rounds,
    // so a draw paid for in the first would also show in the second.
    for (const share of [0.1, 0.9]) {
      RecruitPto.showCards(itemsOf(201001));
      await wait(0.5);
      const point = { x: x + width * 0.9, y: y + high * share };
      touchDown(point);
      engine.touches.end(1, point);
      await wait(0.5);
      expect({ showsResult: showsResult(), drawn }).toEqual({ showsResult: false, drawn: [] });
    }
  },
);

test("whoever aims at the words below the result's button and touches a little above them leaves it, too", async () => {
  DeviceStore.set(LocalStorageConfig.RECRUIT_SKIP_ANI, "1");
  await openView(RECRUIT_RESULT_VIEW, { items: itemsOf(201001) });
  await wait(0.5);
  const { x, y } = engine.scene.seek("lblTips")!.toWorld();
  touchDown({ x, y: y + 44 });
  engine.touches.end(1, { x, y: y + 44 });
  await wait(0.5);
  expect({ showsResult: showsResult(), drawn }).toEqual({ showsResult: false, drawn: [] });
});

// Both results are handed over without a pause, so the second has to queue. The fight removes the
// first before the player has dismissed it; afterwards it is dealt again, and the second follows
// only once the mask is pressed.
test("a second draw that comes meanwhile is dealt after the first, also when a fight clears that away", async () => {
  const isInBattle = vi.spyOn(FeatureLinks, "isInBattle").mockReturnValue(false);
  const name = () => engine.scene.seek("nodeOne")?.seek("lblName")?.getComponent(Label)?.text;
  DeviceStore.set(LocalStorageConfig.RECRUIT_SKIP_ANI, "1");
  for (const id of [201001, 202001]) RecruitPto.showCards(itemsOf(id));
  await wait(0.5);
  const seen = [name()];
  isInBattle.mockReturnValue(true);
  ViewManager.Instance.enterBattle();
  await wait(0.5);
  seen.push(name());
  isInBattle.mockReturnValue(false);
  for (let i = 0; i < 3; i++) {
    await wait(0.5);
    seen.push(name());
    if (showsResult()) press("mask");
  }
  expect(seen).toEqual(["许褚", undefined, "许褚", "徐晃", undefined]);
});

test("the best general decides the flare; every card drops once, none in its own turn", () => {
  // An unknown item counts as quality 0, which the floor of purple lifts to level 1; otherwise the
  // best item of the draw sets the level.
  expect([[999], [211001, 201005], [201001, 211008]].map((ids) => flareLevel(itemsOf(...ids)))).toEqual([
    1, 2, 3,
  ]);
  // Needs no fixed random source: each place swaps with a strictly lower one, which yields a
  // single cycle, so no number can keep its place.
  const order = dropOrder(10);
  expect(new Set(order).size).toBe(10);
  expect(order.filter((card, turn) => card === turn)).toEqual([]);
});

test("only what is better than purple waits for a light of its own, the best longest and none beyond a second", () => {
  const waits = (ids: number[]) => lightDelays(itemsOf(...ids));
  // Sorted by quality, the three above purple stand at indices 2, 3 and 0. With steps of 0.25 they
  // wait 0, 0.25 and 0.5 seconds; 201001 is not among them and waits 0.
  expect(waits([201008, 201001, 201005, 201005])).toEqual([0.5, 0, 0, 0.25]);
  // Ten lights shrink the step to 1 / 10, so the last waits 0.9 seconds.
  expect(Math.max(...waits(Array(10).fill(201005)))).toBeLessThan(1);
});

test("a fifth wish is refused, and closing stores the four", async () => {
  const send = vi.spyOn(RecruitPto, "rpc_server_recruit_wish_list").mockReturnValue();
  tell(-1, [201006, 201007, 201008, 201005]);
  await openView(RECUIIT_WISH, 1);
  pass(1);
  const choose = (index: number) => {
    const point = engine.scene.seek("list")!.seek("content")!.children[index].toWorld();
    touchDown(point);
    engine.touches.end(1, point);
  };
  // Index 4 is refused while four are wished for, index 1 takes 201006 out, and index 4 then fits
  // in as 201009 at the end. With four wishes again, closing stores without asking.
  for (const index of [4, 1, 4]) choose(index);
  press("btnClose");
  expect({ tips, sent: send.mock.calls }).toEqual({
    tips: ["最多选择4名武将"],
    sent: [[1, [201007, 201008, 201005, 201009]]],
  });
});
