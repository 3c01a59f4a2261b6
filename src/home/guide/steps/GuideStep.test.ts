/*
 * Checks a single guide step on a small home screen: which button its finger finds, how long it
 * waits and for what reason it ends. `start` puts one row into the guide table, begins a
 * `GuideStep` with it and lets the cover load; the tests then press buttons, hide nodes, emit
 * events or move time on. Pressed buttons and the step's endings go into the same `log`, so its
 * order also shows who heard a press first. The step's type matters: `GuideType.SysOpen` keeps
 * touches from other buttons, `GuideType.Mission`, the default of `start`, does not.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { ScrollView } from "@/engine/components/ScrollView";
import { engine } from "@/engine/Engine";
import { node, prefab, use } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { JiangyinPto } from "@/equipment/seals/JiangyinPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";
import { BaseView } from "@/foundation/view/BaseView";
import { openView } from "@/foundation/view/habits";
import { openEmptyScene, pass, press } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { Triumph } from "@/foundation/widget/frames/Triumph";
import { MinePto } from "@/pve/mine/MinePto";
import { GameConst } from "@/startup/config/GameConst";
import { LoginHandler } from "@/startup/login/LoginHandler";
import { PendingCall } from "@/startup/rpc/PendingCall";
import finger from "../../../../assets/res/guide/guide_finger_view.prefab";
import cover from "../../../../assets/res/guide/guide_mask_view.prefab";
import { ActionFinishCond, GuideActionType, GuideType } from "../GuideConfig";
import type { GuideRow } from "../rows";
import { GuideStep } from "./GuideStep";

class Home extends BaseView {}

const SIZE = { width: 100, height: 100 };
const button = (name: string, x: number, active = true) => node(name, { ...SIZE, x, active }, use(Button));
/**
 * The screen is 750 wide with its origin in the middle, so x runs from -375 to 375. `drum` and
 * `late` begin hidden, which leaves `magical` as the one door that can be seen. The row lies in
 * `content` within `view` within `list`, the path by which a step looks it up.
 */
const home = prefab(() =>
  node(
    "main_view",
    { width: 750, height: 1340 },
    use(Home),
    node("doors", {}, button("drum", -300, false), button("magical", -150), button("late", 0, false)),
    node(
      "list",
      { ...SIZE, x: 200 },
      use(ScrollView),
      node("view", SIZE, node("content", SIZE, button("row", 0))),
    ),
  ),
);

/** How steps ended, and which buttons were pressed. */
let log: string[];

beforeEach(async () => {
  await openEmptyScene({ [ViewConfig.MAIN.path]: home, "guide/guide_mask_view": cover });
  vi.spyOn(console, "warn").mockReturnValue();
  await openView(ViewConfig.MAIN);
  vi.spyOn(LoginHandler.ins, "userNetworkConnect", "get").mockReturnValue(true);
  log = [];
  const { GUIDE_STEP_FINISH, GUIDE_INTERRUPT } = EventConfig;
  const listener = {};
  // The listeners write into the shared `log`, so those of an earlier test would double the
  // entries of the next. Vitest calls the function returned at the end of this hook after the
  // test, and that takes them off.
  EventManager.Instance.on(GUIDE_STEP_FINISH, () => log.push("done"), listener);
  EventManager.Instance.on(GUIDE_INTERRUPT, (reason: string) => log.push(reason), listener);
  // These listeners are on the buttons before any step exists. Where the log still reads `done`
  // ahead of the button's name, the step has heard the press before the button's own listeners.
  for (const one of engine.scene.getComponentsInChildren(Button)) one.onClick(() => log.push(one.node.name));
  return () => EventManager.Instance.removeAll(listener);
});

/** Starts a step on the home screen and lets its finger come. */
async function start(row: Partial<GuideRow>, type = GuideType.Mission) {
  const action = GuideActionType.ClickButton;
  // Row 1 becomes the whole table, and the entry below asks for it by `guide: 1`. `row` is spread
  // last, so a test can replace the action or the view as well.
  TableManager.Instance.list.info_guide = { 1: { action, actionView: "main_view", ...row } };
  const step = new GuideStep(type, finger, { guide: 1, sysGuide: 8, sysStep: 2 });
  step.start();
  // The cover has to load.
  await new Promise((done) => setTimeout(done));
  pass(0.2);
  return step;
}

const seek = (name: string) => engine.scene.seek(name)!;
/** The node under the tip of the finger. */
function pointedAt() {
  // Without a finger `tip` is undefined, and so is the answer. A hidden button does not count even
  // if the tip lies over its place.
  const tip = engine.scene.seek("guide_finger_view")?.seek("finger")?.toWorld();
  const isHit = ({ node }: Button) => tip && node.activeInHierarchy && node.touch.covers(tip);
  return tip && engine.scene.getComponentsInChildren(Button).find(isHit)?.node.name;
}
const emit: EventManager["emit"] = (event, ...params) => EventManager.Instance.emit(event, ...params);

test("of several buttons it takes the first that can be seen", async () => {
  await start({ btnName: "drum/magical" });
  expect(pointedAt()).toBe("magical");
  press("magical");
  expect({ pointedAt: pointedAt(), log }).toEqual({ pointedAt: undefined, log: ["done", "magical"] });
});

test("the finger moves on to the button that takes the place of its own", async () => {
  const step = await start({ btnName: "magical/drum" }, GuideType.SysOpen);
  seek("magical").active = false;
  seek("drum").active = true;
  emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, seek("drum"));
  // Twenty seconds are far more than the patience with a missing button, so the empty log shows
  // that the wait ended when `drum` appeared.
  pass(20);
  expect({ pointedAt: pointedAt(), log }).toEqual({ pointedAt: "drum", log: [] });
  step.doDestroy();
});

test("it waits for a button that is still hidden, and for a list that is not built", async () => {
  const first = await start({ btnName: "drum/late" });
  expect(pointedAt()).toBeUndefined();
  seek("drum").active = true;
  emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, seek("drum"));
  pass(0.2);
  expect(pointedAt()).toBe("drum");
  first.doDestroy();

  // The parent is read before `detach`, as the row has to be put back there later.
  const row = seek("row");
  const rows = row.parent!;
  row.detach();
  await start({ focusNode: "list/view/content", listIndex: 1 });
  emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, seek("view"));
  rows.addChild(row);
  pass(0.2);
  // The row is back in the tree, but the one event so far came before that and named the inner
  // `view`. The finger comes after the event for `list`, the node that carries the `ScrollView`.
  expect(pointedAt()).toBeUndefined();
  emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, seek("list"));
  pass(0.2);
  expect(pointedAt()).toBe("row");
});

test("it hears the press before the button's own view opens another one", async () => {
  // Added after the logging listener, so `magical` is logged first and the view opens next, still
  // within the same press. The step must know of the press by then, or it would take `bag_view`
  // for a view that has nothing to do with it and break off.
  seek("magical")
    .getComponent(Button)
    ?.onClick(() => emit(EventConfig.ON_VIEW_SHOW, ViewConfig.BAG, "bag_view"));
  await start({
    btnName: "magical",
    finishCond: ActionFinishCond.ViewOpen,
    finishParams: { viewName: "bag_view" },
  });
  press("magical");
  expect(log).toEqual(["magical", "done"]);
});

test("a feature's introduction leaves nothing but its button to be touched, and holds the lists", async () => {
  const list = seek("list").getComponent(ScrollView)!;
  const step = await start({ focusNode: "list", btnName: "row" }, GuideType.SysOpen);
  // The press on `magical` leaves no trace in the log because the introduction swallows it. The
  // list's `enabled` shows the second half of the rule: it is off while the step runs and on again
  // as soon as it is done.
  press("magical");
  expect({ log, canScroll: list.enabled }).toEqual({ log: [], canScroll: false });
  press("row");
  expect({ log, canScroll: list.enabled }).toEqual({ log: ["done", "row"], canScroll: true });
  step.doDestroy();

  // The same row as a mission's step: the other button gets its press and the list was never held.
  await start({ focusNode: "list", btnName: "row" });
  press("magical");
  expect({ last: log.at(-1), canScroll: list.enabled }).toEqual({ last: "magical", canScroll: true });
});

// Each case gives its name, what happens to the target, and the one reason expected in the log.
// For a wrong press the reason names the pressed button first and then the one that the step
// wanted.
test.each<[string, (target: Node) => void, string]>([
  ["the button is taken off the screen", (target) => target.detach(), "checkNodePosUpdate"],
  [
    "the button stays hidden",
    (target) => {
      target.active = false;
      pass(3);
    },
    "timeout",
  ],
  ["the button is gone", (target) => target.destroy(), "checkNodePosUpdate"],
  ["another button is pressed", () => press("late"), "点击节点不对late_magical"],
  [
    "another view opens",
    () => emit(EventConfig.ON_VIEW_SHOW, ViewConfig.BAG, "bag_view"),
    "onViewShow2___bag_view",
  ],
  [
    "a task's button cannot be pressed",
    (target) => {
      target.getComponent(Button)!.interactable = false;
      pass(3);
    },
    "timeout",
  ],
  [
    "the game refuses the press",
    () => {
      // No view opens and no call to the server is made, so the press is given up within 0.3
      // seconds. The tests below show how much longer the step waits once a call is involved.
      press("magical");
      pass(0.2);
    },
    "refused",
  ],
])("it breaks off when %s", async (_, happen, reason) => {
  seek("late").active = true;
  await start({ btnName: "magical", finishCond: ActionFinishCond.ViewOpen });
  happen(seek("magical"));
  pass(0.1);
  // Leaves out the buttons' names, so that the reason alone remains. A step that reported two
  // endings would fail here too.
  expect(log.filter((one) => !["late", "magical"].includes(one))).toEqual([reason]);
  // The screen belongs to the player again.
  press("late");
  expect(log.at(-1)).toBe("late");
});

test("nothing else can be touched as long as the answer to a press is on its way, and then for what it brings", async () => {
  await start({ btnName: "magical", finishCond: ActionFinishCond.ViewOpen }, GuideType.SysOpen);
  const answer = vi.spyOn(PendingCall, "isAwaited", "get").mockReturnValue(true);
  press("magical");
  await new Promise((done) => setTimeout(done));
  // Four seconds do not end the step, since the time for a refusal does not run out while the
  // answer is awaited.
  pass(4);
  answer.mockReturnValue(false);
  pass(1);
  // The answer came a second ago, but the view it may bring still has time, so this press on `row`
  // is swallowed. A second later the step gives up and the same press arrives.
  press("row");
  expect(log).toEqual(["magical"]);
  pass(1);
  press("row");
  expect(log).toEqual(["magical", "refused", "row"]);
});

test("what a press brings is awaited also when the server answers within the same frame", async () => {
  await start({ btnName: "magical", finishCond: ActionFinishCond.ViewOpen });
  press("magical");
  // A raised `count` with no call awaited is all that is left of a call answered at once. It is
  // enough for the longer wait: still open after 1.4 seconds, refused by 1.9, instead of within
  // 0.3.
  PendingCall.count++;
  pass(1.4);
  expect(log).toEqual(["magical"]);
  pass(0.5);
  expect(log).toEqual(["magical", "refused"]);
});

test("the finger comes back until the deed is done, unless the press does nothing", async () => {
  const dev = { step: 1, level: 1, exp: 0 };
  vi.spyOn(JiangyinPto, "jiangyinDevInfo", "get").mockReturnValue(dev);
  // Reads `dev` at each call, so that what `pressAnd` assigns after the press is seen by the step
  // like an answer of the server.
  vi.spyOn(JiangyinPto, "totalLevel", "get").mockImplementation(() => dev.level);
  const pressAnd = (answer: Partial<typeof dev>) => {
    press("magical");
    Object.assign(dev, answer);
    pass(0.5);
  };
  await start({ btnName: "magical", deed: "seals" }, GuideType.SysOpen);
  // Some experience but no new level: the press did something, yet the deed is not done, so the
  // step stays and its finger returns. The rise from level 1 to 2 then ends it.
  pressAnd({ exp: 1 });
  expect({ log, pointedAt: pointedAt() }).toEqual({ log: ["magical"], pointedAt: "magical" });
  pressAnd({ level: 2, exp: 0 });
  expect(log).toEqual(["magical", "magical", "done"]);

  await start({ btnName: "magical", deed: "seals" }, GuideType.SysOpen);
  // The level is 2 from the start here and the step is still not done, so the deed is measured by
  // a change and not by a fixed level. As the press changes nothing, it counts as refused. The
  // slice drops the three entries of the first step.
  pressAnd({});
  expect(log.slice(3)).toEqual(["magical", "refused"]);
});

test("instead of leading to a button that can do nothing now, it says what to wait for", async () => {
  const tips = vi.spyOn(TipsManager.Instance, "showTips");
  vi.spyOn(MinePto, "getDispatchMinerCnt").mockReturnValue(1);
  const idle = vi.spyOn(MinePto, "getLeftMiner").mockReturnValue(0);
  const answer = vi.spyOn(PendingCall, "isAwaited", "get").mockReturnValue(true);
  const step = await start({ btnName: "magical", obstacle: "minersAreAway" });
  // While an answer is awaited the miners may still turn out to be free, so the step neither gives
  // up nor shows a tip; the single tip expected at the end belongs to the second step. One idle
  // miner brings the finger.
  pass(1);
  expect(pointedAt()).toBeUndefined();
  idle.mockReturnValue(1);
  pass(0.2);
  expect(pointedAt()).toBe("magical");
  step.doDestroy();

  idle.mockReturnValue(0);
  answer.mockReturnValue(false);
  await start({ btnName: "magical", obstacle: "minersAreAway" });
  pass(0.2);
  expect({ tips: tips.mock.calls, log }).toEqual({
    tips: [["矿工正在采集，请等待其返回"]],
    log: ["timeout"],
  });
});

test("an introduction lets go of a player who cannot reach its button", async () => {
  await start({ btnName: "magical" }, GuideType.SysOpen);
  // Lies exactly over `magical` and takes its touches, so the button is visible but cannot be
  // reached. After four vain presses the step has ended, and `row` answers again.
  const lid = prefab(() => node("lid", { ...SIZE, x: -150 }, use(InputBlocker)));
  seek("main_view").addChild(lid.create());
  for (let i = 0; i < 4; i++) press("lid");
  press("row");
  expect(log).toEqual(["unreachable", "row"]);
});

test("a button beyond the edge of its list is brought into view", async () => {
  // The content is now nine times as high as its window, and the row lies outside. Row and window
  // are both 100 high, so the row is fully in view only when their centres meet, which the
  // comparison of world positions checks.
  seek("row").parent!.resize(100, 900);
  seek("row").y = -200;
  pass(0.1);
  const step = await start({ focusNode: "list", btnName: "row" }, GuideType.SysOpen);
  expect(seek("row").toWorld()).toEqual(seek("list").toWorld());
  step.doDestroy();
});

test("the finger hides with its button and comes back with it", async () => {
  const step = await start({ btnName: "magical" }, GuideType.SysOpen);
  seek("magical").active = false;
  // Two seconds are within the patience for a hidden button, so the finger is merely not drawn and
  // the step goes on. The twenty seconds after the button's return show that the count does not
  // run on.
  pass(2);
  expect(seek("guide_finger_view").renderable).toBe(false);
  seek("magical").active = true;
  pass(20);
  press("magical");
  expect(log).toEqual(["done", "magical"]);
  step.doDestroy();
});

test.each([
  ["in the middle", 0, 0, 300],
  ["a wide one in the lower right corner", 230, -600, 290],
  ["in the lower left corner", -330, -600, 80],
])("the whole hand is on the screen: %s", async (_, x, y, width) => {
  Object.assign(seek("magical"), { x, y, width });
  const step = await start({ btnName: "magical" });
  const { x: tip, scaleX } = seek("finger");
  // The hand reaches 140 from its tip, to the side given by the sign of `scaleX`, and half the
  // screen is 375. With the tip at -330, a `scaleX` of -1 would reach -470, off the screen, while
  // 1 reaches -190. The tip must still lie on the button, so moving the hand away altogether would
  // fail the next check.
  expect(Math.max(Math.abs(tip), Math.abs(tip + 140 * scaleX))).toBeLessThan(375);
  expect(pointedAt()).toBe("magical");
  step.doDestroy();
});

test("a triumph stays in the light, and is the player's own for a second", async () => {
  seek("magical").addComponent(Triumph);
  const step = await start({ btnName: "magical" }, GuideType.SysOpen);
  const seen = () => ({
    isDark: seek("dark").active,
    edge: seek("edge").opacity,
    finger: seek("finger").opacity,
  });
  // Nothing of the guide is drawn over the triumph yet. After 1.2 seconds edge and finger are
  // there, but the dark stays off for the whole step.
  expect(seen()).toEqual({ isDark: false, edge: 0, finger: 0 });
  pass(1.2);
  expect(seen()).toEqual({ isDark: false, edge: 255, finger: 255 });
  expect(pointedAt()).toBe("magical");
  step.doDestroy();
});

test.each([
  ["is there at once while something else is won beside its button", "row", 255],
  ["leaves the triumph that it points into alone", "magical", 0],
])("the finger that a player has asked for %s", async (_, triumph, opacity) => {
  seek(triumph).addComponent(Triumph);
  const step = await start({ btnName: "magical" });
  expect(seek("finger").opacity).toBe(opacity);
  step.doDestroy();
});

/**
 * Makes a switch for one view: while it is on, `isOpen` is true for that view alone, and off means
 * that no view is open.
 */
const whileOpen = (entry: typeof ViewConfig.NOTICE) => (on: boolean) =>
  vi.spyOn(ViewManager.Instance, "isOpen").mockImplementation((view) => on && view === entry);

test.each<[string, (on: boolean) => unknown]>([
  ["under the notice", whileOpen(ViewConfig.NOTICE)],
  ["under the reconnection's cover", whileOpen(ViewConfig.RECONNECT_VIEW)],
  ["through a fight", (on) => Object.assign(GameConst, { IS_IN_BATTLE: on })],
])("its patience stands still %s, where it takes no touches", async (_, pause) => {
  await start({ btnName: "drum" }, GuideType.SysOpen);
  pause(true);
  pass(60);
  // An introduction would swallow this press on a button that is not its own; during the pause it
  // goes through.
  press("magical");
  pause(false);
  // The 0.2 seconds of `start` and these 2 are all that has been counted, as the 60 in between do
  // not add up. One more second reaches the limit.
  pass(2);
  expect(log).toEqual(["magical"]);
  pass(1);
  expect(log).toEqual(["magical", "timeout"]);
});
