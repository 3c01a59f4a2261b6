/*
 * Drives the one GuideManager through whole guides on a small made-up home screen, with the game's
 * own finger, dialog and mask prefabs. The tests start a guide, let time run with `pass`, press
 * buttons or emit view events, and then look at what is seen. Two things serve as evidence: `log`,
 * which gathers reports and endings, and the finger's x, which tells the button it points at.
 * `beforeEach` stops any guide left from the test before, since the manager outlives them all.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import { node, prefab, use } from "@/engine/layout";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { BaseView } from "@/foundation/view/BaseView";
import { openView } from "@/foundation/view/habits";
import { openEmptyScene, pass, press } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { generalOf, own } from "@/generals/testing";
import { Arrival } from "@/home/main/Arrival";
import { BasicPto } from "@/home/player/BasicPto";
import { GameConst } from "@/startup/config/GameConst";
import { LoginHandler } from "@/startup/login/LoginHandler";
import dialog from "../../../assets/res/guide/guide_dialog_view.prefab";
import finger from "../../../assets/res/guide/guide_finger_view.prefab";
import cover from "../../../assets/res/guide/guide_mask_view.prefab";
import { GuideManager } from "./GuideManager";
import { GuidePto } from "./GuidePto";
import type { GuideRow } from "./rows";

class Home extends BaseView {}
class Horses extends BaseView {}
/**
 * The x differs from button to button so that the finger's place names its target: -100 is
 * `missionBg`, 100 `btnSetUp`, and 0 `btnSure` or `btnLegion`.
 */
const button = (name: string, x: number) => node(name, { x, width: 100, height: 100 }, use(Button));
/**
 * `btnLegion` starts inactive, so a step that needs it finds no button until a test switches it
 * on.
 */
const home = prefab(() =>
  node(
    "main_view",
    { width: 750, height: 1340 },
    use(Home),
    button("missionBg", -100),
    button("btnSetUp", 100),
    node("btnLegion", { active: false }, use(Button)),
  ),
);
const horses = prefab(() => node("horse_apply_view", {}, use(Horses), button("btnSure", 0)));

const guides = GuideManager.ins;
const { ON_VIEW_SHOW, ON_VIEW_CLOSE, GUIDE_SYS_OVER } = EventConfig;
const emit: EventManager["emit"] = (event, ...params) => EventManager.Instance.emit(event, ...params);
/**
 * A node that is missing counts as unseen, just like one that is switched off.
 */
const isSeen = (name: string) => engine.scene.seek(name)?.active ?? false;

/** The steps 1 and 2 of chain 8: somebody speaks, then a button of the home screen. */
const introduction = [
  { guide: 10000, sysGuide: 8, sysStep: 1, params: { npcId: 12 } },
  { guide: 31, sysGuide: 8, sysStep: 2 },
];

/** What the server was told, and which introductions ended. */
let log: string[];

beforeEach(async () => {
  await openEmptyScene({
    [ViewConfig.MAIN.path]: home,
    [ViewConfig.HORSE_APPLY.path]: horses,
    "guide/guide_finger_view": finger,
    "guide/guide_dialog_view": dialog,
    "guide/guide_mask_view": cover,
  });
  // With debugging off, `report` sends its text through GuidePto, where the stub below catches it,
  // instead of writing it to DeviceStore.
  vi.spyOn(GameConst, "INTERNAL_DEBUG", "get").mockReturnValue(false);
  vi.spyOn(LoginHandler.ins, "userNetworkConnect", "get").mockReturnValue(true);
  // While a guide runs, `startGuide` returns without doing anything, so a leftover one would block
  // the next test.
  guides.stopGuide();
  guides.init();
  await openView(ViewConfig.MAIN);
  log = [];
  GuidePto.rpc_server_guide_debug = (text) => log.push(text);
  const listener = {};
  EventManager.Instance.on(GUIDE_SYS_OVER, () => log.push("over"), listener);
  // Vitest runs the returned function after the test, so that listeners do not pile up and log
  // "over" twice.
  return () => EventManager.Instance.removeAll(listener);
});

test("a double tap on the last words of a guide presses nothing below them", () => {
  const button = engine.scene.seek("missionBg")!;
  button.getComponent(Button)!.onClick(() => log.push("pressed"));
  const tap = () => {
    const point = button.toWorld();
    engine.touches.begin(1, point);
    pass(0.08);
    engine.touches.end(1, point);
  };
  // One spoken step is the whole guide here, so the first tap already ends it and logs "over".
  guides.startSysOpenGuide(introduction.slice(0, 1));
  pass(1);
  tap();
  // The second tap is released 0.18 s after the first (0.1 of pause, 0.08 of touch) and must not
  // reach the button; the third, after 0.3 s more, must.
  pass(0.1);
  tap();
  expect(log).toEqual(["over"]);
  pass(0.3);
  tap();
  expect(log).toEqual(["over", "pressed"]);
});

test("a task's guide gives way to the introduction of a feature, and does not disturb it", () => {
  guides.startTaskGuide([116]);
  pass(0.2);
  expect(isSeen("guide_finger_view")).toBe(true);
  guides.startSysOpenGuide(introduction);
  // Refused, because an introduction is running; the one above got through because
  // `startSysOpenGuide` first resets a task's guide.
  guides.startTaskGuide([116]);
  pass(0.2);
  expect({
    finger: isSeen("guide_finger_view"),
    dialog: isSeen("guide_dialog_view"),
    isGuiding: GameConst.IS_SYS_GUIDING,
  }).toEqual({ finger: false, dialog: true, isGuiding: true });
  // Dropping a task's guide is silent: `reset` emits `GUIDE_SYS_OVER` for introductions alone.
  expect(log).toEqual([]);
});

test("nobody speaks to a player who is still looking at his home, and he can touch nothing meanwhile", () => {
  // True for the first query only, so the step finds the arrival still awaited once and can go on
  // at a later look.
  vi.spyOn(Arrival, "isAwaited", "get").mockReturnValueOnce(true);
  guides.startSysOpenGuide(introduction);
  press("btnSetUp");
  // `guiding` holds from the start, as `startGuide` sets the type before the step has anything to
  // show.
  expect({ words: isSeen("words"), isGuiding: guides.guiding }).toEqual({ words: false, isGuiding: true });
  pass(0.3);
  expect(isSeen("words")).toBe(true);
});

test("an introduction that breaks off tells where and why", async () => {
  guides.startSysOpenGuide(introduction);
  // Ends step 1, so the break below falls into step 2.
  press("btnNext");
  pass(0.2);
  emit(ON_VIEW_SHOW, ViewConfig.BOX_LV, "box_lv_view");
  // The key is chain 8, step 2 and the step's own reason. It comes before "over" because
  // `onInterrupt` reports first and resets afterwards, while the steps are still known.
  expect(log).toEqual(["Interrupt8_2_onViewShow2___box_lv_view", "over"]);
  expect({
    isGuiding: guides.guiding,
    isSysGuiding: GameConst.IS_SYS_GUIDING,
    banned: GameConst.SYS_GUIDE_BAN_OPENVS,
  }).toEqual({ isGuiding: false, isSysGuiding: false, banned: "" });
  // Nothing of it listens any more.
  emit(ON_VIEW_SHOW, ViewConfig.BAG, "bag_view");
  expect(log).toHaveLength(2);
});

test("it waits until both notice and reconnection have gone", () => {
  let open: (string | ViewInfo)[] = [ViewConfig.NOTICE, ViewConfig.RECONNECT_VIEW];
  // The mock reads `open` at each call, so assigning a new list below changes which covers count
  // as open.
  vi.spyOn(ViewManager.Instance, "isOpen").mockImplementation((view) => open.includes(view));
  guides.startTaskGuide([116]);
  pass(0.2);
  expect(isSeen("guide_finger_view")).toBe(false);
  open = [ViewConfig.RECONNECT_VIEW];
  // One cover closes while the other is still open, so `onViewClose` returns early and the step
  // does not start.
  emit(ON_VIEW_CLOSE, ViewConfig.NOTICE, "notice_view");
  pass(0.2);
  expect(isSeen("guide_finger_view")).toBe(false);
  open = [];
  emit(ON_VIEW_CLOSE, ViewConfig.RECONNECT_VIEW, "reconnect_cover_view");
  pass(0.2);
  expect(isSeen("guide_finger_view")).toBe(true);
  // No time passes from here on: the step has started, so the cover merely hides its finger and
  // shows it again.
  emit(ON_VIEW_SHOW, ViewConfig.NOTICE, "notice_view");
  expect(isSeen("guide_finger_view")).toBe(false);
  emit(ON_VIEW_CLOSE, ViewConfig.NOTICE, "notice_view");
  expect(isSeen("guide_finger_view")).toBe(true);
});

test("a press that was lost with the connection is asked for once more", () => {
  guides.startSysOpenGuide(introduction.slice(1));
  pass(0.2);
  // The press falls into the time without a connection, so nothing can answer it.
  const isConnected = vi.spyOn(LoginHandler.ins, "userNetworkConnect", "get").mockReturnValue(false);
  press("btnSetUp");
  pass(1);
  isConnected.mockReturnValue(true);
  expect(isSeen("guide_finger_view")).toBe(false);
  // Closing this cover schedules `askAgain`, which finds the step still waiting and starts it anew
  // at the same index.
  emit(ON_VIEW_CLOSE, ViewConfig.RECONNECT_VIEW, "reconnect_cover_view");
  pass(20);
  // An empty log shows that the guide was neither broken off nor ended, even after twenty seconds.
  expect({ finger: isSeen("guide_finger_view"), log }).toEqual({ finger: true, log: [] });
});

test("a press whose deed is done is not asked for again, though its answer was lost", () => {
  own([generalOf(201001)]);
  // Gives step 31 a deed by which it can be told as done without an answer from the server.
  tableRow<GuideRow>(TableConfig.INFO_GUIDE, 31)!.deed = "stars";
  guides.startTaskGuide([31, 14]);
  pass(0.2);
  press("btnSetUp");
  // The general changes while the answer is missing. `askAgain` then finds the step done and moves
  // on to step 14, so the finger stands at -100 and not at 100 again.
  own([generalOf(201001, 1)]);
  emit(ON_VIEW_CLOSE, ViewConfig.RECONNECT_VIEW, "reconnect_cover_view");
  pass(1);
  expect(engine.scene.seek("finger")?.x).toBe(-100);
});

test("a press whose dialog leaves with the reconnection has had its effect, and the guide goes on", async () => {
  await openView(ViewConfig.HORSE_APPLY, { fightType: 1 });
  guides.startTaskGuide([65, 14]);
  pass(1);
  press("btnSure");
  // The dialog's leaving is the sign that the press worked; the finger must then be on `missionBg`
  // for step 14.
  ViewManager.Instance.closeView(ViewConfig.HORSE_APPLY);
  emit(ON_VIEW_CLOSE, ViewConfig.RECONNECT_VIEW, "reconnect_cover_view");
  pass(1);
  expect(engine.scene.seek("finger")?.x).toBe(-100);
});

test.each([
  ["is asked for once more if it was lost", false, -100],
  ["is not asked for again if only its answer was lost", true, 0],
])("a press that was to bring the next step's button %s", (_, hasArrived, x) => {
  guides.startTaskGuide([14, 24]);
  pass(0.2);
  press("missionBg");
  pass(1);
  // This only schedules `askAgain`, so a button that appears before time runs on still counts. If
  // it stays away, step 24 lacks its button and, both steps being in the same view, the guide goes
  // back to step 14 at -100; otherwise the finger goes to `btnLegion` at 0.
  emit(ON_VIEW_CLOSE, ViewConfig.RECONNECT_VIEW, "reconnect_cover_view");
  const next = engine.scene.seek("btnLegion")!;
  next.active = hasArrived;
  emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, next);
  pass(20);
  expect(isSeen("guide_finger_view")).toBe(true);
  expect(engine.scene.seek("finger")!.x).toBe(x);
});

// Step 24 wants the inactive `btnLegion`; step 31 is pressed but nothing comes of it. Both guides
// must end up at step 14.
test.each([
  ["is over already", [24, 14], () => {}],
  ["is refused", [31, 14], () => press("btnSetUp")],
])("a step that %s does not hold the player, whom the guide leads on", (_, steps, act) => {
  guides.startSysOpenGuide(steps.map((guide, i) => ({ guide, sysGuide: 8, sysStep: i })));
  pass(0.2);
  act();
  pass(0.5);
  // Had the introduction been given up, its report and "over" would be in the log.
  expect({ finger: engine.scene.seek("finger")?.x, log }).toEqual({ finger: -100, log: [] });
});

test("the first fight of an account leads on, the others do not", () => {
  // Stubbed so that nothing is really stored; the count at the end shows that the call which
  // returns early stores nothing either.
  const setUp = vi.spyOn(BasicPto, "setUp").mockReturnValue();
  const isDone = vi.spyOn(BasicPto, "fightGuide", "get").mockReturnValue(true);
  const start = vi.spyOn(guides, "startTaskGuide");
  guides.firstFightExit();
  expect(start).not.toHaveBeenCalled();
  isDone.mockReturnValue(false);
  guides.firstFightExit();
  // The brackets are, from outside in, the list of calls, the arguments of the one call, and the
  // array of steps passed to it.
  expect({ started: start.mock.calls, setUps: setUp.mock.calls.length }).toEqual({
    started: [[[44]]],
    setUps: 1,
  });
});
