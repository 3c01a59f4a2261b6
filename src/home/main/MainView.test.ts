/*
 * Tests the home screen on its real layout, with other views, server data and time under the
 * tests' control. `beforeEach` builds the node but leaves it outside the scene, so a test can
 * prepare data or spies before `show` lets it start. After that `pass` moves time on,
 * `EventManager` and the `rpc_client_` methods bring news, and what comes of it is read from nodes
 * found by name, from `tips`, from `finished` and from the calls of `showView`.
 */
import { beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { BattleManager } from "@/battle/BattleManager";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { eventually } from "@/engine/testing";
import { BoxItemType } from "@/forge/BoxItemType";
import { rest } from "@/forge/drum/drum";
import { MagicBoxPto, OpenBoxState } from "@/forge/drum/MagicBoxPto";
import { MagicalPto } from "@/forge/magicals/MagicalPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EffectManager } from "@/foundation/picture/EffectManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { loseConnection, openEmptyScene, pass, press, touchDown } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";
import { GeneralItem } from "@/generals/cells/GeneralItem";
import { GeneralPto } from "@/generals/GeneralPto";
import { generalOf, own } from "@/generals/testing";
import { GuideManager } from "@/home/guide/GuideManager";
import { GonggaoPto } from "@/home/notice/GonggaoPto";
import { playAs } from "@/home/player/testing";
import { LegionHelpPto } from "@/legion/daily/LegionHelpPto";
import { ActivityDailyRewardPto } from "@/shop/gifts/ActivityDailyRewardPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { hearRequests } from "@/startup/rpc/testing";
import notice from "../../../assets/common/prefab/notice_view.prefab";
import layout from "../../../assets/res/prefab/main/main_view.prefab";
import { Arrival } from "./Arrival";
import { MainHorse } from "./MainHorse";
import { MainView } from "./MainView";
import { activityRows } from "./menu/activityRows";

let home: Node;
let showView: MockInstance<typeof ViewManager.Instance.showView>;
/** What the player has been told. */
let tips: string[];
let finished: number;

beforeEach(async () => {
  tips = await openEmptyScene();
  home = layout.create();
  // Views that the home screen opens are only recorded here. The resolved node lets code that
  // waits for a view go on.
  showView = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(new Node());
  finished = 0;
  const count = () => finished++;
  // `finished` is shared by all tests, so a counter left over from an earlier one would raise it
  // as well.
  EventManager.Instance.off(EventConfig.MAIN_VEIW_SHOW_FINISH);
  EventManager.Instance.on(EventConfig.MAIN_VEIW_SHOW_FINISH, count, home);
});

/** Lets the home screen stand. */
async function show() {
  const view = home.getComponent(MainView)!;
  vi.spyOn(ViewManager.Instance, "createBoxVs").mockResolvedValue(new Node());
  engine.scene.addChild(home);
  // The first drawing needs two things. This turn of the microtask queue lets the `then` in
  // `onLoad` note the compare view, and the step after it lets `start` run.
  await Promise.resolve();
  pass(0.1);
  return view;
}

/** A view on its way, and how it arrives or fails. */
function onItsWay() {
  let arrive = () => {};
  let fail = () => {};
  // The executor runs at once, so both functions are the real ones by the time they are returned.
  const view = new Promise<Node>((done, refuse) => {
    arrive = () => done(new Node());
    fail = () => refuse(new Error());
  });
  return { view, arrive, fail };
}

const part = (name: string) => home.seek(name)!;

test.each(["before", "after"])("draws once when the compare view comes %s the start", async (when) => {
  const { view, fail } = onItsWay();
  vi.spyOn(ViewManager.Instance, "createBoxVs").mockReturnValue(view);
  const draw = vi.spyOn(MainHorse.prototype, "init");
  engine.scene.addChild(home);
  // In the "after" case the start hook runs now, while the compare view is still pending. In the
  // other case the view fails first and the start comes with the last `pass`. Either way one of
  // the two is lacking at the next check, so nothing may have finished.
  if (when === "after") pass(0.1);
  expect(finished).toBe(0);
  // A compare view that cannot be had keeps nobody from home.
  fail();
  // Waiting for the same promise gives the home screen's own rejection handler its turn before
  // time moves on.
  await view.catch(() => {});
  pass(0.1);
  expect({ finished, draws: draw.mock.calls.length }).toEqual({ finished: 1, draws: 1 });
});

test("after the login gate, generals and drum come one after another, and within a second to where they stand", async () => {
  const places = () => ["gatehouse", "general_name_item", "bgSpine"].map((name) => part(name));
  const stands = () => places().map(({ y, scale }) => `${y} ${scale}`);
  const before = stands();
  const opacities = () => places().map(({ opacity }) => Math.round(opacity));
  await show();
  // `show` has let 0.1 seconds go by: the gate has begun to appear, the other two have not.
  expect(opacities()).toEqual([expect.toSatisfy((gate) => gate > 0), 0, 0]);
  pass(1);
  expect(opacities()).toEqual([255, 255, 255]);
  // The way in may move and scale the parts, but must leave them exactly where the layout has
  // them.
  expect(stands()).toEqual(before);
  expect(Arrival.isAwaited).toBe(false);
});

test("a team that comes later than the home screen finds its tablets there", async () => {
  own([]);
  GeneralPto.rpc_client_general_formation_info([]);
  await show();
  own([generalOf(201001)]);
  const tablets = part("generalList").getComponentsInChildren(GeneralItem);
  // One general fills the first tablet, and the other three still show that they are empty.
  expect(tablets.map(({ node }) => node.seek("empty")?.active)).toEqual([false, true, true, true]);
});

test("who is greeted by notices sees the gate, the generals and the drum come once the last one is closed", async () => {
  // Every view counts as open from here on, which stands for a notice that is still being read.
  const isOpen = vi.spyOn(ViewManager.Instance, "isOpen").mockReturnValue(true);
  await show();
  // Two seconds would be enough for the whole arrival, so a gate at 0 shows that it is waiting and
  // not just slow.
  pass(2);
  expect({ gatehouse: part("gatehouse").opacity, isAwaited: Arrival.isAwaited }).toEqual({
    gatehouse: 0,
    isAwaited: true,
  });
  isOpen.mockReturnValue(false);
  // Half a second after the closing the gate is complete, but the arrival as a whole is not. It
  // ends within the 0.6 seconds that follow, 1.1 in all.
  pass(0.5);
  expect({ gatehouse: part("gatehouse").opacity, isAwaited: Arrival.isAwaited }).toEqual({
    gatehouse: 255,
    isAwaited: true,
  });
  pass(0.6);
  expect({ background: part("bgSpine").opacity, isAwaited: Arrival.isAwaited }).toEqual({
    background: 255,
    isAwaited: false,
  });
});

test("what was forged leaps out of the drum and lands there before the player can press it", async () => {
  await show();
  vi.spyOn(MagicBoxPto, "getBoxId").mockReturnValue({ index: 1, openId: "a", swapId: "" });
  vi.spyOn(MagicBoxPto, "state", "get").mockReturnValue(OpenBoxState.QUALITY);
  const piece = part("forged");
  rest();
  pass(0.3);
  // Halfway through, the piece is in the air and the button for it is still hidden, so there is
  // nothing to press yet.
  expect({ isFlying: piece.active, isHigh: piece.y > 50, hasItem: part("btnBoxItem").active }).toEqual({
    isFlying: true,
    isHigh: true,
    hasItem: false,
  });
  pass(0.3);
  expect({ y: piece.y, scale: piece.scale }).toEqual({ y: 0, scale: 1 });
});

test("a new level flashes at the lord's head once, as soon as no other view hides it", async () => {
  // The level before the rise has to be known when the screen starts, or 4 would not be a new one.
  playAs({ grade: 3 });
  await show();
  const isTop = vi.spyOn(ViewManager.Instance, "checkViewIsTop").mockReturnValue(false);
  const flash = vi.spyOn(EffectManager.Instance, "showEft");
  // Counts only effects whose fifth argument, the parent, is the lord's head, so that others on
  // the screen don't matter.
  const flashes = () => flash.mock.calls.filter(([, , , , parent]) => parent === part("btnHead")).length;
  playAs({ grade: 4 });
  EventManager.Instance.emit(EventConfig.PLAYER_GRADE_UP);
  expect(flashes()).toBe(0);
  isTop.mockReturnValue(true);
  // Two closings in a row: the first lets the waiting flash out, the second must find nothing left
  // to show.
  for (const _ of [1, 2]) EventManager.Instance.emit(EventConfig.ON_VIEW_CLOSE, ViewConfig.BAG, "bag_view");
  expect(flashes()).toBe(1);
});

test("after a fight a jump takes the place of everything else", async () => {
  const view = await show();
  const jump = vi.spyOn(JumpViewUtils, "gotoView").mockReturnValue(true);
  const goId = vi.spyOn(BattleManager.Instance, "goId", "get").mockReturnValue(8);
  view.onExitBattle();
  // The manager is a single instance, so the faked jump is taken back as soon as `onExitBattle`
  // has read it.
  goId.mockRestore();
  expect(jump).toHaveBeenCalledWith(8);
  // The one finish comes from `show`. `openViews` returns right after a jump and so reports no
  // second one.
  expect(finished).toBe(1);
});

test("after a fight its views open one after the other", async () => {
  const view = await show();
  const first = onItsWay();
  // The first view stays on its way until the test lets it arrive, which shows whether the second
  // one waits for it.
  showView.mockReturnValueOnce(first.view);
  BattleManager.Instance.exitFightOpenViews.push(
    { view: ViewConfig.MILITARY_VIEW },
    { view: ViewConfig.BAG },
  );
  const opened = () => showView.mock.calls.map(([entry]) => entry);
  view.onExitBattle();
  expect(opened()).toEqual([ViewConfig.MILITARY_VIEW]);
  first.arrive();
  // One finish is from `show`, the other comes when the queue has run empty. The loop goes on in
  // microtasks, so the check is repeated until it holds.
  await eventually(() => expect(finished).toBe(2));
  expect(opened()).toEqual([ViewConfig.MILITARY_VIEW, ViewConfig.BAG]);
});

test("each of several notices is shown, when the player has closed the one before", async () => {
  const { MAIN, NOTICE } = ViewConfig;
  // Here the views are really shown, so the scene is opened again with the layouts of both.
  await openEmptyScene({ [MAIN.path]: layout, [NOTICE.path]: notice });
  const views = ViewManager.Instance;
  vi.spyOn(views, "createBoxVs").mockResolvedValue(new Node());
  GonggaoPto.windowGG = [1, 2, 3].map((id) => ({ id, title: "", content: `${id}` }));
  await views.showView(MAIN);
  const seen: unknown[] = [];
  for (const _ of [1, 2, 3]) {
    for (let i = 0; i < 10; i++) {
      pass(0.1);
      // Layouts come between the steps.
      await new Promise((done) => setTimeout(done));
    }
    // The text is read before the closing, because that is what brings on the next notice.
    seen.push(views.getView(NOTICE)?.viewParams);
    views.closeView(NOTICE);
  }
  expect(seen).toMatchObject(["1", "2", "3"].map((text) => ({ text })));
});

test("notices run one behind the other, and the line hides when they have passed", async () => {
  await show();
  const line = part("noticeNode");
  // The labels are read anew on each call, since they come and go while the line runs.
  const labels = () =>
    line.children.filter(({ name }) => name === "noticeLabel").map(({ x }) => Math.round(x));
  GonggaoPto.tipsGG = [{ content: "0123\n56789" }, { content: "second" }];
  EventManager.Instance.emit(EventConfig.GONGGAO_TIP_UPDATE);
  pass(1);
  expect(labels()).toEqual([275]);
  // Its own width of 100, as there are no lines below one another, and a gap of 40.
  pass(0.45);
  expect(labels()).toHaveLength(2);
  // At 8.55 seconds in all the first notice has passed and left the queue. At 10.55 the second has
  // too, and the line hides.
  pass(7.1);
  expect(GonggaoPto.tipsGG).toEqual([{ content: "second" }]);
  pass(2);
  expect({ waiting: GonggaoPto.tipsGG.length, line: line.active }).toEqual({ waiting: 0, line: false });
});

test("the menu can be folded from the seventh entry on", async () => {
  await show();
  const list = part("rightList").getComponent(List)!;
  let count = 7;
  // The stub reads `count` whenever it is called, so a later change of the number needs no new
  // spies, only a rebuild.
  for (const [i, row] of activityRows.entries()) vi.spyOn(row, "isShown").mockImplementation(() => i < count);
  const build = () => EventManager.Instance.emit(EventConfig.ACT_INFO_UPDATE);
  // The toggle is the last item of the list. Its `scaleX` tells the state: -1 while the menu is
  // unfolded, 1 while it is folded.
  const toggle = () => list.getItemByListId(list.numItems - 1)?.scaleX;
  build();
  expect({ buttons: list.numItems, toggle: toggle() }).toEqual({ buttons: 8, toggle: -1 });
  // Seven entries take the indices 0 to 6, so 7 is the toggle. Folding leaves the rows marked
  // `stays`, and the toggle behind them.
  list.selectedId = 7;
  const lasting = activityRows.slice(0, 7).filter(({ stays }) => stays).length;
  expect({ buttons: list.numItems, toggle: toggle() }).toEqual({ buttons: lasting + 1, toggle: 1 });
  // An entry gives way under the finger, and is another one when that has lifted.
  const place = list.getItemByListId(lasting)!.toWorld({ x: 0, y: -40 });
  touchDown(place);
  pass(0.1);
  engine.touches.end(1, place);
  pass(0.3);
  // A `scaleX` above 1 would mean that an item has kept the scale it took on under the finger.
  const widest = Math.max(...list.content.children.map(({ scaleX }) => scaleX));
  expect({ buttons: list.numItems, widest }).toEqual({ buttons: 8, widest: 1 });
  // Six entries are too few for folding, so the toggle goes. With the seventh it returns,
  // unfolded.
  count = 6;
  build();
  expect(list.numItems).toBe(6);
  count = 7;
  build();
  expect({ buttons: list.numItems, toggle: toggle() }).toEqual({ buttons: 8, toggle: -1 });
});

test("an entry of the menu follows its dot by itself", async () => {
  await show();
  const list = part("rightList").getComponent(List)!;
  vi.spyOn(PlayerProgress, "grade").mockReturnValue(10);
  // Only the shop is shown, which makes it item 0.
  for (const row of activityRows) vi.spyOn(row, "isShown").mockReturnValue(row.btnName === "商店");
  EventManager.Instance.emit(EventConfig.ACT_INFO_UPDATE);
  const isRed = () => list.getItemByListId(0)?.seek("red")?.active;
  // Between the light and the reading there is neither an event of the menu nor a step of time, so
  // the dot alone must do it.
  const seen = [true, false].map((isLit) => {
    light(RedDotConfig.SHOP, isLit);
    return isRed();
  });
  expect(seen).toEqual([true, false]);
});

/** Lets the menu hold every entry that there is. */
async function showWholeMenu() {
  await show();
  vi.spyOn(PlayerProgress, "grade").mockReturnValue(100);
  for (const row of activityRows) vi.spyOn(row, "isShown").mockReturnValue(true);
  EventManager.Instance.emit(EventConfig.ACT_INFO_UPDATE);
  pass(0.1);
  return part("rightList").getComponent(List)!;
}

test("the arrow below the menu is red while an entry further down is", async () => {
  await showWholeMenu();
  // The shop is in sight at the top, so its dot leaves the arrow as it is. The other entry lies
  // below the visible part. Each light goes out before the next, so the readings don't mix.
  const seen = [RedDotConfig.SHOP, RedDotConfig.ACT_TKT_REWARD].map((dot) => {
    light(dot, true);
    pass(0.1);
    const isRed = part("moreRed").active;
    light(dot, false);
    return isRed;
  });
  pass(0.1);
  expect([...seen, part("moreRed").active]).toEqual([false, true, false]);
});

test("the arrow below the menu stays red until the entry that is shows clearly", async () => {
  const list = await showWholeMenu();
  light(RedDotConfig.ACT_TKT_REWARD, true);
  // An entry that has no item at the moment counts as fully transparent.
  const opacity = () => list.getItemByListId(list.ids.indexOf("三国令"))?.opacity ?? 0;
  // Scrolls on in small steps until the entry is at least this opaque. The second call continues
  // where the first stopped: at 1 the entry is barely there and the arrow still red, at 200 it
  // shows clearly and the arrow is not.
  const isRedAt = (least: number) => {
    while (opacity() < least) {
      list.scrollView.offset += 2;
      pass(1 / 30);
    }
    return part("moreRed").active;
  };
  const seen = [1, 200].map(isRedAt);
  light(RedDotConfig.ACT_TKT_REWARD, false);
  expect(seen).toEqual([true, false]);
});

test("quick taps on the arrow below the menu all lead on, and press nothing at its end", async () => {
  const list = await showWholeMenu();
  const { scrollView, numItems } = list;
  const arrow = part("more").toWorld();
  engine.touches.ground.settle();
  // A tap comes every 0.15 seconds, before the scrolling has ended. Each adds 560 to the last aim
  // and not to the place reached so far, giving 560, 1120 and 1680. The fourth would be 2240 and
  // is held at `range`, as are the rest.
  const aims = Array.from({ length: 7 }, () => {
    engine.touches.begin(1, arrow);
    pass(0.08);
    engine.touches.end(1, arrow);
    const { aim } = scrollView;
    pass(0.07);
    return aim;
  });
  const { range } = scrollView;
  expect(aims).toEqual([560, 1120, 1680, range, range, range, range]);
  // A tap that hit the toggle at the end would have folded the menu and made the list shorter.
  expect(list.numItems).toBe(numItems);
});

// The columns are the way of moving, the distance left to the end and the seconds the finger rests
// before it lifts. The finger travels 200: that covers 150, but of 232 it leaves 32 to the swing
// after a flick without rest.
test.each([
  ["drags", 150, 0.2],
  ["flicks", 232, 0],
])(
  "whoever %s the menu to its end himself may press there at once, also if he has used the arrow before",
  async (_, left, rest) => {
    const list = await showWholeMenu();
    const { scrollView, numItems } = list;
    const arrow = part("more").toWorld();
    const tap = () => {
      engine.touches.begin(1, arrow);
      pass(0.08);
      engine.touches.end(1, arrow);
    };
    engine.touches.ground.settle();
    tap();
    pass(1);
    scrollView.offset = scrollView.range - left;
    pass(1);
    engine.touches.begin(1, arrow);
    for (let way = 0; way <= 200; way += 10) {
      engine.touches.move(1, { x: arrow.x, y: arrow.y + way });
      pass(1 / 60);
    }
    pass(rest);
    engine.touches.end(1, { x: arrow.x, y: arrow.y + 200 });
    pass(0.37);
    // This tap lands where the arrow was, and a shorter list proves that it reached the toggle and
    // folded the menu.
    tap();
    expect(list.numItems).toBeLessThan(numItems);
  },
);

test("what waits in the stable shows on the first horse", async () => {
  await show();
  const marks = () => part("horseNode").children.map((horse) => horse.seek("red")?.active);
  // `MainHorse` listens to `HORSE_ONHOOK` and not to this dot, so the light has to reach it from
  // here. Only the first cell has that path in its list.
  light(RedDotConfig.HORSE_ONHOOK_REWARD, true);
  expect(marks()).toEqual([true, false, false, false]);
  light(RedDotConfig.HORSE_ONHOOK_REWARD, false);
  expect(marks()).toEqual([false, false, false, false]);
});

test("a worn magical leads to where it is worn", async () => {
  const armour = { sbid: "1", sbTmpId: 242201, qua: 1, grade: 1, force: [0, 9], extra: "", isSkills: [] };
  MagicalPto.rpc_client_magical_list([armour]);
  // The piece is at index 1 of the second list. A touch on child 1 should therefore lead to fight
  // type 2 and the kind `DEF`.
  MagicalPto.rpc_client_magical_formation([], ["", "1"], []);
  await show();
  pass(1);
  press(part("magicalNode").children[1]);
  expect(showView).toHaveBeenCalledWith(ViewConfig.MAGIC, { fightType: 2, kind: BoxItemType.DEF });
});

test("a locked entry says why and opens nothing", async () => {
  await show();
  const sound = vi.spyOn(AudioManager.ins, "playSound");
  // The entry is shown but its level is not reached, so choosing it must end in the tip, without
  // even a click sound.
  for (const row of activityRows) vi.spyOn(row, "isShown").mockReturnValue(row.btnName === "每日礼包");
  ActivityDailyRewardPto.rpc_client_daily_reward_info(1, ServerTime.now() + 100, []);
  part("rightList").getComponent(List)!.selectedId = 0;
  expect(tips).toEqual(["等级达到10级开启"]);
  expect(showView).not.toHaveBeenCalled();
  expect(sound).not.toHaveBeenCalled();
});

// In the second case the tap at 3 seconds is too late for the series and starts a new one with a
// count of 1. The third has the times of the first, so only the build makes the difference.
test.each([
  { name: "five quick taps", times: [0, 0, 1, 1, 2], opens: true },
  { name: "a pause among them", times: [0, 0, 0, 0, 3], opens: false },
  { name: "a release build", times: [0, 0, 1, 1, 2], opens: false, isRelease: true },
])("the console opens by taps on the name: $name", async ({ times, opens, isRelease = false }) => {
  await show();
  vi.spyOn(ClientConfig, "isRelease", "get").mockReturnValue(isRelease);
  for (const time of times) {
    // The base of 1000 lies far from the initial `clickTime` of 0, so the first tap starts a
    // series.
    vi.spyOn(ServerTime, "now").mockReturnValue(1000 + time);
    press("playerName");
  }
  expect(showView.mock.calls).toEqual(opens ? [[ViewConfig.DEBUG]] : []);
});

test("the idle guide counts from its first reason on", async () => {
  await show();
  const guide = vi.spyOn(GuideManager.ins, "startTaskGuide").mockReturnValue();
  vi.spyOn(ViewManager.Instance, "checkViewIsTop").mockReturnValue(true);
  part("missionPanel").active = true;
  EventManager.Instance.emit(EventConfig.ON_VIEW_SHOW, ViewConfig.BAG, "bag_view");
  EventManager.Instance.emit(EventConfig.ON_VIEW_CLOSE, ViewConfig.BAG, "bag_view");
  // Twenty seconds pass without a guide, so opening and closing a view starts no count. The
  // settings event does, and the guide follows between 9.9 and 10.1 seconds later.
  pass(20);
  EventManager.Instance.emit(EventConfig.BOX_SETTING_UPDATE);
  pass(9.9);
  expect(guide).not.toHaveBeenCalled();
  pass(0.2);
  expect(guide).toHaveBeenCalledWith([116]);
});

test("help counts only when the legion's list has come back on the same connection", async () => {
  await show();
  LegionHelpPto.rpc_client_legion_help_info([{ uid: 1, endTime: ServerTime.now() + 100 }]);
  hearRequests();
  press("btnLegionHelp");
  loseConnection();
  // This list comes after the connection was lost, so it is no answer to the first press and
  // brings no tip.
  LegionHelpPto.rpc_client_legion_help_info([{ uid: 1, endTime: ServerTime.now() + 100 }]);
  press("btnLegionHelp");
  expect(tips).toEqual([]);
  // Now the list answers the second press on the same connection. Two presses give one tip, and
  // with no call left the button goes.
  LegionHelpPto.rpc_client_legion_help_info([]);
  expect(tips).toEqual(["协助成功"]);
  expect(part("btnLegionHelp").active).toBe(false);
});
