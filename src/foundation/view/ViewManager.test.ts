/*
 * Drives the one `ViewManager` through opening, closing, ending and covering views, on a new scene
 * for every test. Layouts come from a stub of `ResLoader.fetch` that asks `answer`, so a test
 * decides what a path loads or whether it fails. Slides and waiting times run on `pass`, and
 * touches go to the engine at fixed points. What came of it is read from the manager, from
 * callbacks handed over as a view's params, and from the buttons that were pressed.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { EditBox } from "@/engine/components/EditBox";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { engine } from "@/engine/Engine";
import { node, type Prefab, prefab, use } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { Touchable } from "@/engine/touch/Touchable";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewEntry, type ViewInfo } from "@/foundation/config/ViewConfig";
import { everywhere } from "@/foundation/kit/frames";
import { EventManager } from "@/foundation/service/EventManager";
import { ResLoader } from "@/foundation/service/ResLoader";
import { BaseView } from "./BaseView";
import { GuideType } from "./GuideType";
import { hearTips, pass, press, setHeight } from "./testing";
import { ViewManager } from "./ViewManager";

const views = ViewManager.Instance;
const { MAIN, BAG, SIGN_IN, SURE_TIP, FUNC_OPEN_TIPS, NOTICE, HORSE_MENU } = ViewConfig;

class Sheet extends BaseView {
  /**
   * A test sets it to false to have the manager's question `checkClose` refused.
   */
  mayClose = true;
  override checkClose() {
    return this.mayClose;
  }
  /** As the notice does: whoever opened it hears of its end. */
  override onDestroy() {
    super.onDestroy();
    // A function given as params thus counts the ends of a view; params of another kind, like a
    // string, do nothing here.
    if (typeof this.viewParams === "function") this.viewParams();
  }
}

const layout = prefab(() => node("sheet", { width: 400, height: 400 }, use(Sheet), use(InputBlocker)));
/**
 * Read at each fetch, not when the stub is made, so a test may replace it between two openings.
 */
let answer: (entry: string) => Prefab | Promise<Prefab>;

const tap = (x: number, y: number) => {
  engine.touches.begin(1, { x, y });
  engine.touches.end(1, { x, y });
};
/**
 * The sheet is 400 high around the origin and ends at 200, so 600 is on the veil, while (0, 0) is
 * on the dialog.
 */
const beside = () => tap(0, 600);
const open = async (entry: ViewEntry, params?: unknown) => {
  const node = await views.showView(entry, params);
  // Outlasts the rise of a dialog, which takes taps after 0.4 seconds. Tests about the rise itself
  // call `showView` instead.
  pass(0.5);
  return node;
};
/**
 * Keeps the order of its arguments, so an expected list follows the call and not the order on the
 * screen.
 */
const openOnes = (...entries: ViewInfo[]) => entries.filter((entry) => views.isOpen(entry));

beforeEach(() => {
  // Must come before the new spies: it would undo them too.
  vi.restoreAllMocks();
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  answer = () => layout;
  vi.spyOn(ResLoader, "fetch").mockImplementation(async (_, path) => answer(path) as never);
  engine.touches.ground.settle();
  engine.run(new Node("scene"));
  // The manager outlives each test, so it starts anew on the scene that `engine.run` has just been
  // given.
  views.init();
});

test("a full screen closes the dialogs below it but those that may stay", async () => {
  for (const entry of [BAG, SURE_TIP, FUNC_OPEN_TIPS]) await open(entry);
  await open(HORSE_MENU);
  expect(openOnes(BAG, SURE_TIP, FUNC_OPEN_TIPS, HORSE_MENU)).toEqual([FUNC_OPEN_TIPS, HORSE_MENU]);
});

const { CAPTURE, ITEM_GET_VIEW } = ViewConfig;
// Each row opens `stack` from the bottom up, ends one view of it, and names in `left` what must
// remain. NOTICE is asked for last and is listed only where it must still appear.
test.each<[string, ended: ViewInfo, stack: ViewInfo[], left: ViewInfo[]]>([
  ["but for news of a result", HORSE_MENU, [HORSE_MENU, BAG, SURE_TIP, ITEM_GET_VIEW], [ITEM_GET_VIEW]],
  ["and nothing below it", BAG, [HORSE_MENU, CAPTURE, BAG, SURE_TIP], [HORSE_MENU, CAPTURE]],
  [
    "but for where a jump has led",
    HORSE_MENU,
    [HORSE_MENU, BAG, SIGN_IN, SURE_TIP],
    [SIGN_IN, SURE_TIP, NOTICE],
  ],
  ["and not what the next screen has opened", HORSE_MENU, [HORSE_MENU, CAPTURE, BAG], [CAPTURE, BAG, NOTICE]],
])("what was opened over a view ends with it, %s", async (_, ended, stack, left) => {
  for (const entry of stack) await open(entry);
  // Only the third row has SIGN_IN in its stack: there it shields itself, the SURE_TIP above it
  // and the coming NOTICE, while the BAG below it goes.
  SIGN_IN.isElsewhere = true;
  // Not awaited yet, so that the end finds it still loading. Where it falls with the ended view
  // its promise may reject, which must not fail the test.
  const coming = open(NOTICE).catch(() => {});
  views.endView(ended);
  await coming;
  pass(0.5);
  expect(openOnes(...stack, NOTICE)).toEqual(left);
});

test("a view that waits for its end is used again for five seconds, then it is destroyed", async () => {
  const first = await open(SIGN_IN);
  views.closeView(SIGN_IN);
  pass(3);
  expect({ wasOpen: views.isOpen(SIGN_IN), view: await open(SIGN_IN) }).toEqual({
    wasOpen: false,
    view: first,
  });
  views.closeView(SIGN_IN);
  pass(4.9);
  // This is 8.4 seconds after the first closing (3, then 0.5 in `open`, then 4.9), so the five
  // seconds begin again with each closing.
  expect(first.isValid).toBe(true);
  pass(1.1);
  expect({ isValid: first.isValid, view: views.getView(SIGN_IN) }).toEqual({
    isValid: false,
    view: undefined,
  });
});

test("a dialog shown again while it slides out stays, and the one before has its end", async () => {
  const ended = vi.fn();
  const first = await open(SURE_TIP, ended);
  views.closeView(SURE_TIP);
  // A second closing during the slide must not bring a second end: `ended` is expected once.
  views.closeView(SURE_TIP);
  pass(0.1);
  // The dialog is still sliding, but it no longer counts as open.
  expect(views.getTopView()).toBeUndefined();
  const second = await open(SURE_TIP, "new question");
  pass(1);
  expect({ first: first.isValid, second: second.isValid, ended: ended.mock.calls.length }).toEqual({
    first: false,
    second: true,
    ended: 1,
  });
  expect(views.getTopView()?.viewParams).toBe("new question");
});

test("a view that is closed before its layout has come does not appear", async () => {
  const coming = views.showView(BAG);
  views.closeView(BAG);
  await expect(coming).rejects.toThrow("closed before");
  // The one child that remains in the dialog layer is the veil.
  expect({ isOpen: views.isOpen(BAG), dialogs: views.dialogNode.children.length }).toEqual({
    isOpen: false,
    dialogs: 1,
  });
  await open(BAG);
  expect(views.isOpen(BAG)).toBe(true);
});

test("a failed layout fails its opening with a word to the player, and the next one tries again; the waiting cover goes either way", async () => {
  const tips = hearTips();
  // Only the path of MAIN fails, so that the waiting cover can still load its own layout.
  answer = (path) => (path === MAIN.path ? Promise.reject(new Error("no net")) : layout);
  await expect(views.showView({ ...MAIN, showLoading: true })).rejects.toThrow("no net");
  // Gives promises that are already settled a turn before the cover is looked for.
  await Promise.resolve();
  expect(views.isOpen(ViewConfig.WAITING_VIEW)).toBe(false);
  expect(tips).toEqual(["页面加载失败，请重试"]);
  answer = () => layout;
  // The same path is fetched again: a failure must not be kept as the layout's result.
  await open(MAIN);
  expect(views.checkIsInGeneralView()).toBe(true);
});

test("a tap beside the topmost dialog closes it, if it slides no more and may be closed so", async () => {
  await open(BAG);
  await views.showView(SURE_TIP);
  // The dialog is still rising, so the veil ignores the tap that follows.
  pass(0.05);
  beside();
  pass(0.45);
  tap(0, 0);
  // Whoever scrolls may begin beside it.
  engine.touches.begin(1, { x: 0, y: 600 });
  // Both points are beside the dialog, but they lie 100 apart, which makes it a scroll and no tap.
  engine.touches.end(1, { x: 0, y: 500 });
  pass(0.3);
  expect(openOnes(BAG, SURE_TIP)).toEqual([BAG, SURE_TIP]);
  beside();
  pass(0.3);
  expect(openOnes(BAG, SURE_TIP)).toEqual([BAG]);
  beside();
  pass(0.3);
  // The veil is the first child once no dialog is left, and it has to be inactive then.
  expect({ open: openOnes(BAG), shade: views.dialogNode.children[0].active }).toEqual({
    open: [],
    shade: false,
  });

  // A dialog that stays does not keep the next one from closing.
  const { PAVILION_ADDITION_SEL_VIEW, ITEM_COMMON_TIPS } = ViewConfig;
  await open(PAVILION_ADDITION_SEL_VIEW);
  beside();
  await open(ITEM_COMMON_TIPS);
  beside();
  // No time has passed since the tap: a dialog stops counting as open when its closing begins, not
  // when it has slid out.
  expect(openOnes(PAVILION_ADDITION_SEL_VIEW, ITEM_COMMON_TIPS)).toEqual([PAVILION_ADDITION_SEL_VIEW]);
});

test("whoever writes taps beside the dialog to put the keyboard away, also twice in a row", async () => {
  await open(BAG);
  const box = new Node("box").addComponent(EditBox);
  // The writing is over when the finger lifts.
  vi.spyOn(EditBox, "written", "get").mockReturnValueOnce(box).mockReturnValue(undefined);
  beside();
  // `written` is already undefined for this tap, yet with no time since the first one it must
  // spare the dialog as well. After 0.3 seconds a tap closes again.
  beside();
  pass(0.3);
  expect(openOnes(BAG)).toEqual([BAG]);
  beside();
  pass(0.3);
  expect(openOnes(BAG)).toEqual([]);
});

test("a view may refuse to close", async () => {
  const sheet = (await open(BAG)).getComponent(Sheet)!;
  sheet.mayClose = false;
  // Goes by the `CLOSE_VIEW` event, as a view's own close button does, so the refusal has to hold
  // on that way too.
  sheet.closeView();
  pass(1);
  expect(views.isOpen(BAG)).toBe(true);
});

test("the end of one notice may open the next", async () => {
  const ends: number[] = [];
  const next = (number: number) => () => {
    ends.push(number);
    // Runs inside `onDestroy` of the notice before, so the same entry is opened while its last
    // view is still going. The third opens nothing more.
    if (number < 3) open(NOTICE, next(number + 1));
  };
  await open(NOTICE, next(1));
  for (let i = 0; i < 3; i++) {
    expect(views.isOpen(NOTICE)).toBe(true);
    views.closeView(NOTICE);
    pass(0.3);
    // The next notice loads through promises, which `pass` alone does not wait for.
    await new Promise((done) => setTimeout(done));
    pass(0.3);
  }
  expect({ ends, isOpen: views.isOpen(NOTICE) }).toEqual({ ends: [1, 2, 3], isOpen: false });
});

test("the home screen is on top under a task's finger, not under dialogs, covers and the compare view", async () => {
  const { BOX_VS, LOADING } = ViewConfig;
  await open(MAIN);
  const finger = views.guideNode.addChild(new Node("guide_finger_view"));
  // `BaseView` has no `guideType`, hence the cast; the manager is to find it on the finger's
  // component.
  const guide = finger.addComponent(Sheet, { guideType: GuideType.Mission } as Partial<Sheet>);
  const tops = () => ({ isMainTop: views.checkViewIsTop(MAIN), canShowVs: views.canShowVsView });
  expect(tops()).toEqual({ isMainTop: true, canShowVs: true });
  Object.assign(guide, { guideType: GuideType.SysOpen });
  expect(views.checkViewIsTop(MAIN)).toBe(false);
  finger.destroy();

  const compare = (await views.createBoxVs(BOX_VS)).getComponent(Sheet)!;
  // Gives the view its entry, without which the `closeView` further down would do nothing. For
  // this entry `initView` announces no showing, and the view still waits at x −2000, so home stays
  // on top.
  compare.initView(BOX_VS);
  expect(views.checkViewIsTop(MAIN)).toBe(true);
  views.openBoxVsView(BOX_VS);
  expect({
    isMainTop: views.checkViewIsTop(MAIN),
    isCompareTop: views.checkViewIsTop(BOX_VS),
    top: views.getTopView(),
  }).toEqual({ isMainTop: false, isCompareTop: true, top: compare });
  compare.closeView();
  // While the dialog is only loading, home is still on top, but the compare view may no longer be
  // shown.
  const coming = open(BAG);
  expect(tops()).toEqual({ isMainTop: true, canShowVs: false });
  await coming;
  await open(LOADING);
  expect(tops()).toEqual({ isMainTop: false, canShowVs: false });
  views.closeAllViewExceptMain();
  pass(0.3);
  // Not only home is spared: the loading cover stays too, and just the dialog goes.
  expect(openOnes(MAIN, LOADING, BAG)).toEqual([MAIN, LOADING]);
});

test("a fight hides the home screen, and nothing that was on its way appears over it", async () => {
  await open(MAIN);
  await open(BAG);
  // Left loading on purpose, so that the fight begins before its layout has come.
  views.showView(HORSE_MENU);
  views.enterBattle();
  pass(0.3);
  await Promise.resolve();
  expect(openOnes(MAIN, BAG, HORSE_MENU)).toEqual([]);
  views.exitBattle(true);
  // Only home comes back; the dialog that was open before the fight does not.
  expect(openOnes(MAIN, BAG, HORSE_MENU)).toEqual([MAIN]);
});

test("a wrong layout costs a line that names its node, and a plain page stands in for it", async () => {
  class Broken extends Sheet {
    constructor() {
      super();
      throw new Error("out of jade");
    }
  }
  answer = () => prefab(() => node("bag_view", {}, node("panel", {}, node("icon", {}, use(Broken)))));
  await open(BAG);
  // The names from the root down to the failing node lead to the mistake in the layout.
  expect(vi.mocked(console.error).mock.calls[0][0]).toContain(
    'prefab/bag/bag_view is wrong at "bag_view/panel/icon"',
  );
  views.getView(BAG)!.node.seek("btnClose")!.getComponent(Button)!.click();
  pass(0.3);
  expect(views.isOpen(BAG)).toBe(false);
});

test("shown, hidden and shown again, a view tells so each time and hears events only while it shows", async () => {
  const { GENERAL_ATT } = ViewConfig;
  const heard: string[] = [];
  class Listener extends Sheet {
    override onEnable() {
      // Registered with `this` as owner, so `onDisable` of the base removes it.
      EventManager.Instance.on(EventConfig.TEST_EVENT, () => heard.push("horn"), this);
    }
  }
  answer = () => prefab(() => node("listener", {}, use(Listener)));
  const { ON_VIEW_SHOW, ON_VIEW_CLOSE } = EventConfig;
  // The array itself serves as owner, so that `removeAll(heard)` can take both listeners off the
  // shared event manager.
  for (const event of [ON_VIEW_SHOW, ON_VIEW_CLOSE])
    EventManager.Instance.on(event, (_: ViewInfo, name: string) => heard.push(`${event} ${name}`), heard);
  await open(GENERAL_ATT);
  EventManager.Instance.emit(EventConfig.TEST_EVENT);
  views.closeView(GENERAL_ATT);
  pass(0.3);
  EventManager.Instance.emit(EventConfig.TEST_EVENT);
  await open(GENERAL_ATT);
  EventManager.Instance.removeAll(heard);
  const show = `${ON_VIEW_SHOW} listener`;
  // The horn sounds twice but is heard once, as the second comes while the view is hidden. The
  // second showing is announced again.
  expect(heard).toEqual([show, "horn", `${ON_VIEW_CLOSE} listener`, show]);
});

// The columns are the screen's height and what is added above and below. Above it is half of what
// exceeds 1340: (1500 − 1340) / 2 = 80, and (1300 − 1340) / 2 = −20. Below it is the same but for
// 1500, where it is 34.
test.each([
  [1500, 80, 34],
  [1400, 30, 30],
  [1300, -20, -20],
])("on a screen of %i the content moves from the edges", async (height, top, bottom) => {
  answer = () =>
    prefab(() => node("tall", {}, use(Sheet), node("viewNode", {}, use(Edges, { top: 100, bottom: 50 }))));
  // Set before the opening, since `onLoad` reads the height.
  setHeight(height);
  const edges = (await open(MAIN)).children[0].getComponent(Edges)!;
  expect({ top: edges.top, bottom: edges.bottom }).toEqual({ top: 100 + top, bottom: 50 + bottom });
});

test("what is open moves from the edges when the phone becomes taller, and back", async () => {
  const content = node("viewNode", {}, use(Edges, { top: 100, bottom: 50 }));
  answer = () => prefab(() => node("tall", {}, use(Sheet), everywhere(), content));
  const edges = (await open(MAIN)).children[0].getComponent(Edges)!;
  const margins = [1500, 1340].map((height) => {
    setHeight(height);
    return [edges.top, edges.bottom];
  });
  // At 1500 they are 100 + 80 and 50 + 34, and at 1340 exactly the layout's own. That holds
  // because `keepClear` adds to the margins it first found, not to the current ones; otherwise
  // they would grow with each turn of the phone.
  expect(margins).toEqual([
    [180, 84],
    [100, 50],
  ]);
});

/** The home screen under a dialog, each with one large button; answers what is pressed. */
async function stack(dialog: ViewInfo) {
  const pressed: string[] = [];
  // The door of 1300 reaches to 650 and so lies under both (0, 600) and (0, 0). The button of the
  // dialog reaches to 150 and takes only the tap in the middle.
  const button = (name: string, size: number) => node(name, { width: size, height: size }, use(Button));
  answer = (path) =>
    prefab(() =>
      path === MAIN.path
        ? node("home", {}, use(Sheet), button("door", 1300))
        : node("sheet", { width: 400, height: 400 }, use(Sheet), button("sure", 300)),
    );
  for (const entry of [MAIN, dialog])
    (await open(entry))
      .getComponentInChildren(Button)!
      .onClick((pressedOne) => pressed.push(pressedOne.node.name));
  // The caller holds the same array that the buttons go on filling.
  return pressed;
}

// `way` is how long the dialog still covers the middle after its closing has begun.
test.each([
  ["slides out", SURE_TIP, 0.18],
  ["goes at once", ViewConfig.STAR_UP_WIN, 0],
])(
  "what a dialog has covered that %s is touched a quarter of a second after it shows",
  async (_, dialog, way) => {
    const pressed = await stack({ ...dialog, keepViewNode: true });
    // This finger goes down on the dialog and is lifted after the closing: it must press neither
    // the dialog's button nor the door.
    engine.touches.begin(2, { x: 0, y: 0 });
    views.closeView({ ...dialog, keepViewNode: true });
    engine.touches.end(2, { x: 0, y: 0 });
    pass(0.2);
    beside();
    pass(0.1);
    tap(0, 0);
    // The tap beside came after 0.2 seconds, too soon in both rows. Now 0.3 have passed: enough
    // for a dialog that went at once, but the sliding one left the middle only 0.12 seconds ago.
    expect(pressed).toEqual(way ? [] : ["door"]);
    beside();
    // Beside the dialog the door has been in reach since the closing began, so here it takes the
    // tap in both rows.
    expect(pressed).toHaveLength(way ? 1 : 2);
    pass(way);
    tap(0, 0);
    // 0.48 seconds after the closing the middle has been free for 0.3, and the sliding row catches
    // up.
    expect(pressed).toHaveLength(way ? 2 : 3);
  },
);

test("a dialog takes a tap 0.4 seconds after it has begun to rise, and no sooner", async () => {
  answer = () => prefab(() => node("sheet", { width: 400, height: 400 }, use(Sheet), use(Button)));
  let presses = 0;
  (await views.showView(SURE_TIP)).getComponent(Button)!.onClick(() => presses++);
  // The waits add up: the first tap comes at 0.37 seconds, the second at 0.4.
  const pressed = [0.37, 0.03].map((wait) => {
    pass(wait);
    tap(0, 0);
    return presses;
  });
  expect(pressed).toEqual([0, 1]);
});

test("a result that comes between the halves of a double tap is not tapped away", async () => {
  const result: ViewEntry = ViewConfig.STAR_UP_WIN;
  beside();
  pass(0.1);
  await views.showView(result);
  pass(0.05);
  // Comes 0.15 seconds after the first tap and 0.05 after the result has appeared.
  beside();
  expect(views.isOpen(result)).toBe(true);
  pass(0.2);
  beside();
  expect(views.isOpen(result)).toBe(false);
});

test("a view that cannot fill itself can be closed, and shows no trace of it the next time", async () => {
  // Only the first filling fails; later calls reach the real `initView`.
  const fill = vi.spyOn(Sheet.prototype, "initView").mockImplementationOnce(() => {
    throw new Error("a record without its items");
  });
  await open(SURE_TIP);
  press("wayBack");
  pass(0.3);
  expect(views.isOpen(SURE_TIP)).toBe(false);
  const view = await open(SURE_TIP);
  expect({ fillings: fill.mock.calls.length, wayBack: view.seek("wayBack") }).toEqual({
    fillings: 2,
    wayBack: undefined,
  });
});

test("a view that is opened when what it is for is over leaves nothing behind", async () => {
  const { FRIEND } = ViewConfig;
  class Season extends Sheet {
    override initView(entry?: ViewInfo) {
      // Has to come first: it stores the entry, without which `lastsWhile` could not end the view.
      super.initView(entry);
      this.lastsWhile(() => false);
      // Runs after the view has already been ended, so even what is added this late must be gone,
      // with its listener.
      this.node.addChild(new Node("a row")).touch.on("end", () => {});
    }
  }
  answer = () => prefab(() => node("season", {}, use(Season)));
  const held = () => ({ nodes: Node.count, listeners: Touchable.count, open: openOnes(FRIEND) });
  // Counted before the opening, so a single node or touch listener left over would show as a
  // difference.
  const before = held();
  await open(FRIEND);
  expect(held()).toEqual(before);
});

test("a layout without its view's class is named in the log, and a plain page leads back", async () => {
  answer = () => prefab(() => node("dumb", {}));
  await open(BAG);
  expect(console.error).toHaveBeenCalledWith(expect.stringContaining(BAG.path));
  // The page that stands in carries the very entry that was asked for.
  expect(views.getTopView()?.viewInfo).toBe(BAG);
});

test("the compare view, built and never shown, may close itself", async () => {
  // It has had no `initView`, so it has no entry and `closeView` sends no event.
  (await views.createBoxVs(ViewConfig.BOX_VS)).getComponent(Sheet)!.closeView();
  expect(console.error).not.toHaveBeenCalled();
});
