/*
 * Plays the server's side of the forge against the real classes and checks what the player's side
 * sends, shows and refuses. The tests call the `rpc_client_…` handlers directly, move time on with
 * `pass` and `expectAfter`, and press buttons by name. Requests are collected in `sent` and
 * messages in `tips`, both filled anew before each test. The forge itself is a shared object, so
 * `beforeEach` has to bring it back to rest before it sets up level, setting and worn magical.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { prefab } from "@/engine/layout";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { confirmDialog } from "@/foundation/dialog/confirmDialog";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { isRedDot } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { openView } from "@/foundation/view/habits";
import { placeholder } from "@/foundation/view/placeholder";
import {
  hear,
  loseConnection,
  openEmptyScene,
  pass,
  press,
  settle,
  touchDown,
  wordsOf,
} from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PageSelectView } from "@/foundation/widget/list/PageSelectView";
import { holdOnly } from "@/home/items/testing";
import { BasicPto } from "@/home/player/BasicPto";
import { hearRequests, passOverRequests } from "@/startup/rpc/testing";
import levelLayout from "../../../assets/res/prefab/box/box_lv_view.prefab";
import compareLayout from "../../../assets/res/prefab/box/box_ma_vs_view.prefab";
import settingLayout from "../../../assets/res/prefab/box/box_setting_view.prefab";
import { MagicalPto } from "../magicals/MagicalPto";
import type { MagicalInfo } from "../protocol";
import { expectAfter } from "../testing";
import { BoxLevel } from "./BoxLevel";
import { ForgeSettingPto } from "./ForgeSettingPto";
import { ForgeUpgradesPto } from "./ForgeUpgradesPto";
import { MagicBoxPto, OpenBoxState, UpType } from "./MagicBoxPto";

const TICKET = 103000;
const MONEY = 101001;
const CHALLENGE = 103015;
/** A shield general's weapon, armour and rune. */
const WEAPON = 241101;
const ARMOUR = 241201;
const RUNE = 241301;
/**
 * `ServerTime.now` is held at this value, so `NOW + 9` is still to come and `NOW` itself is
 * already over.
 */
const NOW = 1000;
const { BOX_VS, BOX_LV, BOX_SETTING, SURE_TIP, ITEM_FAST_BUY } = ViewConfig;

/**
 * One entry for each request: its name without `rpc_server_`, then its arguments.
 */
let sent: unknown[][];
let tips: string[];

/**
 * Without `more` it is a weapon of quality 2, so two of them compete for the same place, and with
 * the worn one too. The second number of `force` is the one that the tests vary.
 */
const magical = (sbid: string, force: number, more: Partial<MagicalInfo> = {}): MagicalInfo => {
  return { sbid, sbTmpId: WEAPON, qua: 2, grade: 1, force: [0, force], extra: "", isSkills: [], ...more };
};
const level = (grade: number, stage = 0, endTime = 0) =>
  ForgeUpgradesPto.rpc_client_mbox_grade({ grade, stage, endTime, legionHelpFlag: 0 });
/**
 * `extra` travels as a JSON string inside the setting. By default the lowest wanted quality is 2
 * and six tickets may go into one forging.
 */
const setting = (extra: object = {}, qua = 2, openAmount = 6) =>
  ForgeSettingPto.rpc_client_mbox_setting({ qua, openAmount, extra: JSON.stringify(extra) });
/**
 * Gives back a function, because `expectAfter` has to look at the state again as time passes.
 */
const isIn = (state: OpenBoxState) => () => MagicBoxPto.state === state;
/**
 * The compare view is created once in `beforeEach` and its position tells whether it shows; before
 * that creation there is nothing to look up.
 */
const isShown = () => ViewManager.Instance.getBoxVs(BOX_VS)!.x === 0;

/** The server answers a forging with these. */
function bring(...forged: MagicalInfo[]) {
  // The order matters: the slots name magicals by `sbid`, so the list comes first, and the answer
  // to the forging counts the slots, so it comes last.
  MagicalPto.rpc_client_magical_list(forged);
  MagicBoxPto.rpc_client_mbox_info({
    mis: forged.map(({ sbid }, i) => ({ index: i + 1, openId: sbid, swapId: "" })),
  });
  // A result of 1 is success; with any other the handler gives the forging up.
  MagicBoxPto.rpc_client_mbox_open(forged.length, 1);
}

beforeEach(async () => {
  tips = await openEmptyScene({
    [BOX_VS.path]: compareLayout,
    [BOX_LV.path]: levelLayout,
    [BOX_SETTING.path]: settingLayout,
    [SURE_TIP.path]: prefab(() => confirmDialog("sure_tip_view")),
    [ITEM_FAST_BUY.path]: placeholder(ITEM_FAST_BUY),
  });
  vi.spyOn(ServerTime, "now").mockReturnValue(NOW);
  vi.spyOn(ViewManager.Instance, "canShowVsView", "get").mockReturnValue(true);
  PlayerProgress.mainMission = () => 999;
  // What an earlier test left running ends here, before `hearRequests` starts a new record, so
  // that its requests do not appear in this test's `sent`.
  loseConnection();
  pass(6);
  sent = hearRequests();
  holdOnly({ [TICKET]: 4 });
  MagicBoxPto.rpc_client_mbox_info({ mis: [] });
  // The worn magical must be known before the formation names it. Its force of 50 is what forged
  // weapons are measured against.
  MagicalPto.rpc_client_magical_list([magical("worn", 50)]);
  MagicalPto.rpc_client_magical_formation(["worn"], [], []);
  level(1);
  setting();
  await ViewManager.Instance.createBoxVs(BOX_VS);
  pass(0.1);
});

describe("the level", () => {
  // Level 1 costs 200, so 199 leaves the dot dark. An end time equal to `NOW` counts as over and
  // gives `UP`, while `NOW + 9` gives `SPEED`; at level 30 the end time no longer matters.
  test.each([
    [30, 0, NOW + 9, 1e9, UpType.MAX, false, 3],
    [1, 0, 0, 200, UpType.STAGE, true, 1],
    [1, 0, 0, 199, UpType.STAGE, false, 1],
    [16, 1, NOW, 1e9, UpType.UP, false, 2],
    [28, 1, NOW + 9, 1e9, UpType.SPEED, false, 3],
  ])("%i, stage %i until %i, with %i money", (grade, stage, endTime, money, type, isRed, lowest) => {
    // Nothing but money is held, so in the `SPEED` row even 1e9 of it does not light the dot.
    holdOnly({ [MONEY]: money });
    level(grade, stage, endTime);
    const dot = isRedDot(RedDotConfig.BOX_LV);
    expect({ type: ForgeUpgradesPto.boxType, isRed: dot, lowest: BoxLevel.lowestQuality }).toEqual({
      type,
      isRed,
      lowest,
    });
  });

  test("is asked for from the end of its time until it comes, and its view closes", async () => {
    level(4, 1, NOW + 62);
    await openView(BOX_LV);
    expect({ time: wordsOf("time"), canHelp: engine.scene.seek("btnHelp")!.active }).toEqual({
      time: "所需时间:01:01",
      canHelp: false,
    });
    pass(3);
    expect(sent).toEqual([["mbox_grade"]]);
    // One request has gone out so far. With the end reached, two more follow in two seconds, and
    // after level 5 has come none in three, which makes 3.
    vi.spyOn(ServerTime, "now").mockReturnValue(NOW + 62);
    pass(2);
    level(5);
    pass(3);
    expect({ requests: sent.length, isOpen: ViewManager.Instance.isOpen(BOX_LV) }).toEqual({
      requests: 3,
      isOpen: false,
    });
  });
});

describe("a forging", () => {
  // Two qualities more shine one second longer, 1.75 instead of 0.75, and `js` halves the time:
  // 0.75 / 2 = 0.375.
  test.each([
    [1, {}, 0.75],
    [1, { js: ["1"] }, 0.375],
    [3, {}, 1.75],
  ])("of quality %i with %j shines for %f seconds", (qua, extra, seconds) => {
    setting(extra, 1);
    bring(magical("a", 1, { qua }));
    // The answer is there at once, but the stroke of `STROKE` seconds is played to its end first.
    expectAfter(0.55, isIn(OpenBoxState.QUALITY));
    expectAfter(seconds, isIn(OpenBoxState.END));
    expect({ isShown: isShown(), tips }).toEqual({ isShown: true, tips: ["满足条件，锻造委托已暂停"] });
  });

  test("takes one ticket by hand, and no second while the drum plays", () => {
    expect([MagicBoxPto.clickBox(), MagicBoxPto.clickBox()]).toEqual([true, false]);
    // Switching to automatic while the drum is busy sets `isRepeat` but sends nothing. The one
    // request asks for 1, although the setting allows 6.
    setting({ dz: ["1"] });
    pass(3);
    expect({ sent, isRepeat: ForgeSettingPto.isRepeat }).toEqual({
      sent: [["mbox_open", 1]],
      isRepeat: true,
    });
  });

  // The setting allows 6 but only 4 tickets are held, so 4 are sent. Without tickets the automatic
  // forging does not stay on, and `tzj` without `dz` does not start it.
  test.each([
    [{ dz: ["1"] }, { [TICKET]: 4 }, [["mbox_open", 4]]],
    [{ dz: ["1"] }, {}, []],
    [{ tzj: ["1"] }, { [TICKET]: 4, [CHALLENGE]: 3 }, []],
  ])("by itself with %j and %j sends %j", (extra, items, requests) => {
    holdOnly(items);
    setting(extra);
    expect({ sent, isRepeat: ForgeSettingPto.isRepeat }).toEqual({
      sent: requests,
      isRepeat: requests.length > 0,
    });
  });

  test("keeps the later of two equal magicals", () => {
    MagicBoxPto.clickBox();
    // `a` and `c` are weapons of force 9 and `a` is sold from place 1. `b` stays despite its force
    // of 1, being the only armour.
    bring(magical("a", 9), magical("b", 1, { sbTmpId: ARMOUR }), magical("c", 9));
    expect(sent.at(-1)).toEqual(["mbox_sell", [1]]);
  });

  const crit = [{ id: "WJSX1005", args: [1] }];
  // The setting wants quality 2, so quality 1 fails. With `zl` the force must exceed the worn 50:
  // 50 fails, 51 passes. Of two wished skills one is enough, and a wish whose `type` is not chosen
  // does not hold a magical back.
  test.each<[object, Partial<MagicalInfo>, boolean]>([
    [{}, { qua: 1 }, false],
    [{ zl: ["1"] }, {}, false],
    [{ zl: ["1"] }, { force: [0, 51] }, true],
    [{ type: ["1"], tapIdx: ["", "", "WJSX1008"] }, {}, true],
    [{ type: ["1"], tapIdx: ["WJSX1005"] }, {}, false],
    [{ type: ["1"], tapIdx: ["WJSX1005", "WJSX1006"] }, { isSkills: crit }, true],
    [{ type: [""], tapIdx: ["WJSX1008"] }, { isSkills: crit }, true],
  ])("with %j lets %j pass: %s", (extra, more, passes) => {
    setting(extra);
    bring(magical("a", 50, more));
    expect(ForgeSettingPto.isItemTure()).toBe(passes);
  });

  test("that nobody wants is sold, and the next follows unless the player stops", () => {
    // Both magicals have quality 2, so a wanted quality of 9 turns them down.
    setting({}, 9);
    for (const goesOn of [true, false]) {
      bring(magical("a", 1), magical("b", 2));
      expectAfter(1.75, isIn(OpenBoxState.END));
      expectAfter(0.1, () => sent.at(-1)?.[0] === "mbox_sell");
      expect(sent.at(-1)).toEqual(["mbox_sell", [1, 2]]);
      MagicBoxPto.rpc_client_mbox_sell([1, 2], 1);
      // Set after the sale is answered, so the choice still counts during the pause before the
      // next stroke.
      ForgeSettingPto.isRepeat = goesOn;
      expectAfter(goesOn ? 1.3 : 10, isIn(OpenBoxState.CLICK));
    }
  });

  test.each([
    ["refused", () => MagicBoxPto.rpc_client_mbox_open(1, 2)],
    ["passed over", passOverRequests],
  ])("that is %s ends the automatic one and gives the drum back", (_, end) => {
    setting();
    const heard = hear(EventConfig.BOX_SETTING_UPDATE, EventConfig.DRUM_ACTION_UPDATE);
    end();
    pass(2);
    // The fields are evaluated from top to bottom, so the events are counted before `clickBox`
    // strikes the drum again.
    expect({
      heard: heard.mock.calls.length,
      isRepeat: ForgeSettingPto.isRepeat,
      strikes: MagicBoxPto.clickBox(),
    }).toEqual({ heard: 2, isRepeat: false, strikes: true });
  });
});

describe("the comparison", () => {
  function compare(...forged: MagicalInfo[]) {
    MagicBoxPto.clickBox();
    bring(...forged);
    // Long enough for the drum to finish and the view to take its place.
    pass(2);
    // Emptied in place: `hearRequests` goes on writing to this same array, and a new one would
    // stay empty.
    sent.length = 0;
  }
  function swap() {
    // `a` is worn before the slot's answer arrives, which then holds the old piece, `worn`, in
    // place 1.
    MagicalPto.rpc_client_magical_formation(["a"], [], []);
    MagicBoxPto.rpc_client_mbox_swap({ index: 1, openId: "a", swapId: "worn" });
  }

  test("with the tick swaps once for two taps, and then sells the old piece", () => {
    vi.spyOn(BasicPto, "isTick", "get").mockReturnValue(true);
    compare(magical("a", 60));
    // Three taps before the answer make a single request; the sale can follow only after `swap`.
    for (const button of ["btnChange", "btnChange", "btnOut"]) press(button);
    swap();
    press("btnChange");
    expect(sent).toEqual([
      ["mbox_swap", 1],
      ["mbox_sell", [1]],
    ]);
    MagicBoxPto.rpc_client_mbox_sell([1], 1);
    expect(isShown()).toBe(false);
  });

  test("closes at a tap beside it, but not where a scroll begins", () => {
    compare(magical("a", 60));
    const beside = { x: 300, y: 600 };
    touchDown(beside);
    // The finger has moved by 200 since it went down, so this is a scroll and not a tap.
    engine.touches.end(1, { x: 300, y: 400 });
    expect(isShown()).toBe(true);
    touchDown(beside);
    engine.touches.end(1, beside);
    expect(isShown()).toBe(false);
  });

  test("does not call the old piece new, and asks before it sells the stronger one", async () => {
    compare(magical("a", 40));
    press("btnChange");
    swap();
    // The two have changed sides: the old piece of force 50 now waits, and the forged one of 40 is
    // worn.
    expect({
      force: wordsOf("warNum"),
      worn: wordsOf("myWarNum"),
      isNew: engine.scene.seek("new")!.active,
      isBetter: engine.scene.seek("better")!.active,
    }).toEqual({ force: "50", worn: "40", isNew: false, isBetter: true });
    press("btnOut");
    // The question has to load first. Until it is answered, `sent` holds the swap alone.
    await settle();
    expect(sent).toEqual([["mbox_swap", 1]]);
    press("btnSure");
    expect(sent.at(-1)).toEqual(["mbox_sell", [1]]);
  });

  test("stacks further results, and after an empty place goes on with the next", () => {
    vi.spyOn(BasicPto, "isTick", "get").mockReturnValue(true);
    // Three different kinds, so none of them competes with another and is sold beforehand.
    compare(magical("b", 1, { sbTmpId: ARMOUR }), magical("a", 2), magical("c", 3, { sbTmpId: RUNE }));
    const cards = () => engine.scene.seek("list")!.children.map(({ x, scale }) => [x, +scale.toFixed(4)]);
    expect(engine.scene.seek("box")!.y).toBe(75);
    // Each card further back lies 70 further along and is 0.92 times as large: 0.92 × 0.92 =
    // 0.8464. The last one comes first in the list.
    expect(cards()).toEqual([
      [140, 0.8464],
      [70, 0.92],
    ]);
    press("btnChange");
    // An empty `swapId` means that nothing was worn there, so there is no old piece to sell and
    // the next magical, of force 2, moves up.
    MagicBoxPto.rpc_client_mbox_swap({ index: 1, openId: "b", swapId: "" });
    expect({ sent, force: wordsOf("warNum"), cards: cards() }).toEqual({
      sent: [["mbox_swap", 1]],
      force: "2",
      cards: [[70, 0.92]],
    });
  });

  test.each([
    ["a swap", "btnChange", ["mbox_swap", 1]],
    ["a sale", "btnOut", ["mbox_sell", [1]]],
  ])("can be decided again when the server has passed over %s", (_, button, request) => {
    compare(magical("a", 40));
    press(button);
    pass(1);
    // A second tap soon after the first is ignored without a message.
    press(button);
    expect(tips).toEqual([]);
    const later = GlobalSchedule.Instance.now() + 2000;
    const clock = vi.spyOn(GlobalSchedule.Instance, "now").mockReturnValue(later);
    // With the clock 2000 further on the tap is answered with a message, but still sends nothing.
    // Only after the request is passed over does the same button send it again.
    press(button);
    clock.mockRestore();
    passOverRequests();
    press(button);
    expect({ sent, tips, isShown: isShown() }).toEqual({
      sent: [request, request],
      tips: ["请稍候", "服务器没有回应，请重试"],
      isShown: true,
    });
  });

  test("can sell again when the connection was lost during a sale", () => {
    compare(magical("a", 40));
    press("btnOut");
    loseConnection();
    expect({ isShown: isShown(), state: MagicBoxPto.state }).toEqual({
      isShown: false,
      state: OpenBoxState.END,
    });
    // The magical is still in its place after the loss, so the same sale goes out a second time.
    MagicBoxPto.sellBox([1]);
    expect(sent).toEqual([
      ["mbox_sell", [1]],
      ["mbox_sell", [1]],
    ]);
  });
});

test.each([
  [8, 0, [], ["锻造台达到Lv.9解锁"]],
  [9, 2, ["1"], []],
])("the setting is sent whole and once, at level %i", async (grade, openAmount, dz, refusals) => {
  loseConnection();
  // `gone` is an unknown choice that must survive the round trip; `js` starts ticked and ends
  // empty.
  setting({ tapIdx: ["WJSX1005", "gone"], js: ["1"] }, 0, 0);
  level(grade);
  await openView(BOX_SETTING);
  await settle();
  // `btnStart` is pressed twice, yet one request is expected.
  for (const name of ["btnTickJ", "btnNumTick", "btnStart", "btnStart"]) press(name);
  const tapIdx = ["WJSX1005", "gone", "", "", "", "", "", ""];
  // Compared as text, so the order of the keys counts too. Short lists are filled up, `tapIdx` to
  // eight entries and `type` to four.
  const extra = JSON.stringify({ type: ["", "1", "", ""], tapIdx, zl: [], dz, js: [], tzj: [] });
  expect({ sent, tips }).toEqual({ sent: [["mbox_setting", { qua: 2, openAmount, extra }]], tips: refusals });
  // Before the server has answered, the choices are there again.
  await openView(BOX_SETTING);
  await settle();
  press("btnStart");
  expect(sent[1]).toEqual(sent[0]);
});

test("each selector of the setting unfolds all its choices within the screen", async () => {
  await openView(BOX_SETTING);
  await settle();
  const selectors = engine.scene
    .seek("tog")!
    .children.flatMap((one) => one.getComponent(PageSelectView) ?? []);
  const unfolded = selectors.map((selector) => {
    const panel = selector.node.seek("panel")!;
    // Unfolded one at a time and folded again, so that each panel is measured alone.
    selector.setArrow(true);
    const isWhole = panel.worldBox.y >= engine.scene.worldBox.y;
    selector.setArrow(false);
    return isWhole;
  });
  // The length counts as well: a missing selector fails the test just as a panel that leaves the
  // screen does.
  expect(unfolded).toEqual(Array(10).fill(true));
});
