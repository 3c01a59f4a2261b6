/*
 * The tests open activity screens on a test stage, play the server by calling the rpc_client_
 * methods directly, and compare what the nodes show with the requests, tips and further views that
 * follow. Before each test the shared state is rebuilt from the same pushes, and a test adds only
 * what it needs on top. Most tests go through `open`, which shows the screen for real and from
 * then on records further calls of showView in `opened`. Time stands still unless a test moves it:
 * `pass` runs the frames and timers, `passTo` also sets the server's clock.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { engine } from "@/engine/Engine";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { fetchFigures } from "@/engine/testing";
import { ViewConfig, type ViewEntry, type ViewInfo, type ViewParams } from "@/foundation/config/ViewConfig";
import type { SureTipParams } from "@/foundation/dialog/SureTipView";
import { TableManager } from "@/foundation/service/TableManager";
import { placeholder } from "@/foundation/view/placeholder";
import { pass, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { hold } from "@/home/items/testing";
import { RankPto } from "@/pvp/rank/RankPto";
import { ACT_Id } from "./ACT_Id";
import { describeExtra } from "./common/WeeklyActRewardPreviewView";
import { GuyHuntPto } from "./guyHunt/GuyHuntPto";
import { ActivityHorsePto } from "./horse/ActivityHorsePto";
import { ActTalentPto } from "./prayer/ActTalentPto";
import { qualityEffect } from "./prayer/ActTalentView";
import { begin, DAY, passTo, run, START } from "./testing";
import { TreaHuntPto } from "./treaHunt/TreaHuntPto";
import { WarSimulatePto } from "./warSimulate/WarSimulatePto";
import { weeklyMisc } from "./weekly/rows";
import { WeeklyActPto } from "./weekly/WeeklyActPto";

/**
 * With `eager` the layouts are loaded at import, so this is a plain map from file path to layout
 * and nothing has to be awaited.
 */
const files = import.meta.glob<Prefab>(
  "../../assets/res/prefab/{weekly_act,act_horse,act_talent}/**/*.prefab.ts",
  { eager: true, import: "default" },
);
/**
 * The keys are cut down to the form that the views use:
 * "../../assets/res/prefab/act_horse/X.prefab.ts" becomes "prefab/act_horse/X". The purchase
 * dialog gets a placeholder, which stands last and so wins over a file of the same key.
 */
const layouts = {
  ...Object.fromEntries(
    Object.entries(files).map(([file, layout]) => [/prefab\/.*(?=\.prefab)/.exec(file)![0], layout]),
  ),
  [ViewConfig.ITEM_FAST_BUY.path]: placeholder(ViewConfig.ITEM_FAST_BUY),
};

const ITEMS = [{ id: 103000, amount: 1 }];
const views = ViewManager.Instance;

let tips: string[];
let sent: unknown[][];
/** The views that the one under test has asked for, with their arguments. */
let opened: [ViewInfo, unknown][];

beforeAll(() => fetchFigures("res/ui/act/"));

beforeEach(async () => {
  // `begin` must come first: it sets the clock back to START and empties the items and the list of
  // running activities, which would undo the pushes below. The parentheses make this an assignment
  // to the outer variables; without them the brace would open a block.
  ({ tips, sent } = await begin(layouts));
  run(1, 2, 3);
  GuyHuntPto.rpc_client_guy_hunting_info([], [], 1, 0);
  TreaHuntPto.rpc_client_trea_hunting_info(0, 2, 0);
  WarSimulatePto.rpc_client_war_simulate_info(0, 35, 2, 0);
  // The race and the prayer end after one day, while the weekly activities started by `run` last
  // three.
  ActivityHorsePto.rpc_client_activity_horse_info(START, START + DAY);
  ActTalentPto.rpc_client_draw_act_info({ actId: 1001, ver: 7, startTs: START, endTs: START + DAY });
  ActTalentPto.rpc_client_draw_act_amount({ amount: 75, took: [] });
});

/**
 * The real showView has to finish before the spy replaces it, or the screen under test would never
 * appear. Clearing `opened` in between keeps a test's record free of what came before.
 */
async function open<Entry extends ViewEntry>(entry: Entry, ...params: ViewParams<Entry>) {
  await views.showView(entry, ...params);
  opened = [];
  vi.spyOn(views, "showView").mockImplementation(async (...call) => {
    opened.push([call[0], call[1]]);
    return engine.scene;
  });
  // The recorder is already in place here, so views that the screen asks for in its first tenth of
  // a second are recorded too.
  pass(0.1);
}

/**
 * The `!` makes a wrong name fail at the first use of the node. Without `within` the whole scene
 * is searched, so names that occur in several rows need the row as their root.
 */
const nodeOf = (name: string, within: Node = engine.scene) => within.seek(name)!;
const click = (name: string, within?: Node) => nodeOf(name, within).getComponent(Button)!.click();
/**
 * Each request for the view adds one entry, so items shown twice would come out as two lists and
 * fail the comparison.
 */
const gains = () => opened.filter(([entry]) => entry === ViewConfig.ITEM_GET_VIEW).map(([, items]) => items);

/**
 * The items arrive before the answer of the draw. The 3 in that answer counts cells from zero, so
 * the light ends on "reward4".
 */
const pray = () => {
  ItemPto.rpc_client_item_tips("drawAct.draw", ITEMS, []);
  ActTalentPto.rpc_client_draw_act_draw(1, [3]);
};

// Each row gives the view's key, its draw button, the id of the ticket and the pushes that start
// the show. `as const` keeps the keys literal, so that ViewConfig[key] stays typed.
test.each([
  ["GUY_HUNT", "btnHunt", 112002, () => GuyHuntPto.rpc_client_guy_hunting_hunt([9], ITEMS)],
  [
    "ACT_HORSE",
    "btnCommon",
    112012,
    () => ItemPto.rpc_client_item_tips("activityHorse.pickHorse", ITEMS, []),
  ],
  ["ACT_TALENT", "btnCommon", 112013, pray],
] as const)(
  "%s takes no second draw during its show, and shows the items once when it is left",
  async (key, button, ticket, answer) => {
    // The tickets are in the bag before the view opens, so an empty `sent` below is not owed to an
    // empty bag.
    hold(ticket, 5);
    await open(ViewConfig[key]);
    answer();
    click(button);
    expect({ sent, gains: gains() }).toEqual({ sent: [], gains: [] });
    // The view is closed in the middle of its show, which must hand over the items at once instead
    // of losing them.
    views.closeView(ViewConfig[key]);
    pass(0.05);
    expect(gains()).toEqual([ITEMS]);
    // Four more seconds give a timer left over from the show the chance to add a second entry.
    pass(4);
    expect(gains()).toEqual([ITEMS]);
  },
);

test("the guy hunt's board and its second button follow the tables", async () => {
  // flatMap flattens one level only, so the pairs stay whole: twelve of them, from [1, 1] to [4,
  // 3].
  const places = [1, 2, 3, 4].flatMap((x) => [1, 2, 3].map((y) => [x, y]));
  const cells = places.map((coord, i) => [i + 1, { coord, round_1: { 103000: 1 } }]);
  // Each test reads the tables anew.
  TableManager.Instance.list.info_guy_hunt = Object.fromEntries(cells);
  WeeklyActPto.misc.guy_hunting_rect_spec = [4, 3];
  weeklyMisc(ACT_Id.GUY_HUNT).multiTimes = 5;
  await open(ViewConfig.GUY_HUNT);
  // A board of 4 by 3 has 12 cells, of which (4 - 2) * (3 - 2) = 2 lie inside and 10 on the edge.
  // The two inner ones stand 91 apart around the middle, hence -45.5 and 45.5.
  expect({
    button: wordsOf("lblMulti"),
    edge: nodeOf("nodeEdge").children.length,
    inner: nodeOf("nodeReward").children.map(({ name, x }) => [name, x]),
  }).toEqual({
    button: "寻访5次",
    edge: 10,
    inner: [
      ["reward_2_2", -45.5],
      ["reward_3_2", 45.5],
    ],
  });
});

test("a draw without a certain and an extra reward promises none", async () => {
  // The four constants are read before the row is replaced by one that holds nothing else. The
  // second read of `misc` below therefore finds neither pickExtraRate nor pickExtraRwrd.
  const { pickReward, pickCost, multiTimes, exStopHour } = TreaHuntPto.misc;
  const misc = TableManager.Instance.getWholeTable("info_weekly_act_misc")!;
  misc[ACT_Id.TREA_HUNT] = { pickReward, pickCost, multiTimes, exStopHour };
  await open(ViewConfig.TREWA_HUNT_VIEW);
  const { pickExtraRate, pickExtraRwrd } = TreaHuntPto.misc;
  expect({
    isPromised: nodeOf("guarantee").active,
    words: describeExtra({ extraReward: [pickExtraRate, pickExtraRwrd], str: "寻宝" }),
  }).toEqual({ isPromised: false, words: "每次从如下奖励中获取一份" });
});

test("the prayer's light hops five times, rests on the won cell, and then the items come", async () => {
  await open(ViewConfig.ACT_TALENT);
  const litCells = () =>
    nodeOf("nodeReward")
      .children.filter((cell) => cell.find("light")!.active)
      .map(({ name }) => name);
  // 75 is the amount pushed before each test, and 75 / 200 = 0.375.
  expect({
    score: wordsOf("lblScore"),
    bar: nodeOf("barReward").getComponent(ProgressBar)!.progress,
  }).toEqual({ score: "75/200", bar: 0.375 });
  pray();
  const visited = new Set<string>();
  // 42 frames of 1/60 second make 0.7 seconds. The set folds frames with the same lit cell into
  // one, so its size counts the different cells and not the frames.
  for (let frame = 0; frame < 42; frame++, pass(1 / 60)) visited.add(litCells().join());
  expect(visited.size).toBe(5);
  // At 0.7 + 1.1 = 1.8 seconds the light rests on the won cell and no items are shown yet; 0.3
  // seconds later it is out and they are.
  pass(1.1);
  expect({ litCells: litCells(), gains: gains() }).toEqual({ litCells: ["reward4"], gains: [] });
  pass(0.3);
  expect({ litCells: litCells(), gains: gains() }).toEqual({ litCells: [], gains: [ITEMS] });
  expect(qualityEffect([...ITEMS, { id: 103011, amount: 1 }])).toBe("tx_ui_pinzhi_05");
});

test("the last five simulations need ten tickets and a yes; after the stop none is sent", async () => {
  hold(112006, 9);
  await open(ViewConfig.WAR_SIMULATE_VIEW);
  // This is a function because `opened` fills up only with the clicks that follow.
  const question = () =>
    opened.find(([entry]) => entry === ViewConfig.SURE_TIP)?.[1] as SureTipParams | undefined;
  click("btnAdvance");
  expect(question()).toBeUndefined();
  // Nine tickets bring no question and ten do, although the question itself speaks of five.
  hold(112006, 10);
  click("btnAdvance");
  expect({ question: question()?.text, sent }).toEqual({
    question: "当前剩余5次推演，消耗演武令*5",
    sent: [],
  });
  // The dialog was only recorded, so its yes is given by calling the callback by hand. The request
  // goes out here and not at the click.
  expect(question()?.sureFun?.()).toBeFalsy();
  expect(sent).toEqual([["war_simulate_simul", 1]]);
  // After two days the activity still runs but its game has stopped, so the click yields a tip and
  // the count of requests stays at one.
  passTo(2 * DAY);
  click("btnCommon");
  expect({ tip: tips.at(-1), time: wordsOf("lblTime"), requests: sent.length }).toEqual({
    tip: "活动已结束",
    time: "演武时间结束",
    requests: 1,
  });
});

test("a page plays its show only for the items of its own pick", async () => {
  hold(112004, 1);
  await open(ViewConfig.TREWA_HUNT_VIEW);
  // The reason string tells whose items these are. Those of another activity go straight to the
  // common item view, even with this page open.
  ItemPto.rpc_client_item_tips("weekly_act.warSimul_simu", ITEMS, []);
  pass(0.02);
  click("btnCommon");
  ItemPto.rpc_client_item_tips("weekly_act.treaHunt_pick", ITEMS, []);
  expect(opened).toEqual([
    [ViewConfig.ITEM_GET_VIEW, ITEMS],
    [ViewConfig.WEEKLY_RESULT, { items: ITEMS, eftUrl: "tx_ui_lyxb_bao" }],
  ]);
});

/**
 * Repeated ids give separate entries, which the test of the vault uses to fill its rows.
 */
const offers = (...ids: number[]) => ids.map((exchangeId) => ({ exchangeId, leftCnt: 1 }));

test("a locked vault shows its prices and sells nothing", async () => {
  // With 99 tickets in hand, the refusal below comes from the lock and not from the price.
  hold(112005, 99);
  WeeklyActPto.rpc_client_weekly_act_exchange_list(offers(16, 999), 2);
  await open(ViewConfig.TREWA_HUNT_EXCHANGE, { actId: 2 });
  click("btnGet");
  const locked = "兑换1次2级宝库奖励解锁";
  expect({ title: wordsOf("lblTitle"), isLocked: nodeOf("imgLock").active, tips, sent }).toEqual({
    title: locked,
    isLocked: true,
    tips: [locked],
    sent: [],
  });
  WeeklyActPto.rpc_client_weekly_act_exchange_list(offers(10, 10, 10, 11, 11, 12, 12), 2);
  // Seven offers take three rows of 292 with two gaps of 14, which makes 904.
  expect(nodeOf("vault").height).toBe(3 * 292 + 2 * 14);
  click("btnGet");
  // The second click comes before the server has answered and must not send the purchase again.
  click("btnGet");
  expect(sent).toEqual([["weekly_act_exchange", 10]]);
});

test("a later round's offer of the war simulation has no button", async () => {
  WeeklyActPto.rpc_client_weekly_act_exchange_list(offers(31), 3);
  await open(ViewConfig.WEEKLY_ACT_EXCHANGE, { actId: 3 });
  // The offer has one left, so it is the round and not the stock that takes the button away.
  expect({ lock: wordsOf("lblLock"), canGet: nodeOf("btnGet").active }).toEqual({
    lock: "第3轮演武开放",
    canGet: false,
  });
});

test("the board offers the claim from the stop on, keeps counting, and closes at the end", async () => {
  const mine = { rankOrder: 4, uid: 1, name: "<b>", avatar: "0", grade: 1, actVal: 3 };
  await open(ViewConfig.WEEKLY_ACT_RANK, { actId: 2 });
  RankPto.rpc_client_rank_trea_hunt_info([mine], mine);
  expect(nodeOf("btnGet").active).toBe(false);
  passTo(2 * DAY);
  // The clock stays where passTo puts it while the timers run, so exactly 90 seconds remain, shown
  // as 1 minute 30.
  passTo(3 * DAY - 90);
  expect({ canGet: nodeOf("btnGet").active, time: wordsOf("lblTime") }).toEqual({
    canGet: true,
    time: "1分钟30秒后结束",
  });
  // The last argument was 0 in the setup; with 1 the reward counts as taken, and the click ends in
  // a tip.
  TreaHuntPto.rpc_client_trea_hunting_info(0, 2, 1);
  click("btnGet");
  click("btnReward");
  expect({ tips, opened }).toEqual({
    tips: ["已经领取"],
    opened: [[ViewConfig.WEEKLY_ACT_RANK_REWARD, { actId: 2 }]],
  });
  passTo(3 * DAY + 1);
  pass(1);
  expect(views.isOpen(ViewConfig.WEEKLY_ACT_RANK)).toBe(false);
});

test.each([
  ["its game stops", 2 * DAY + 2, true],
  ["it ends", 3 * DAY + 1, false],
])("a purchase of tickets for an activity goes when %s", async (_, time, stays) => {
  // `open` is not used here, because its recorder would keep the second view from really opening
  // and isOpen could not follow it.
  const { TREA_HUNT_MENU, ITEM_FAST_BUY } = ViewConfig;
  const isOpen = () => ({ menu: views.isOpen(TREA_HUNT_MENU), purchase: views.isOpen(ITEM_FAST_BUY) });
  await views.showView(TREA_HUNT_MENU);
  await views.showView(ITEM_FAST_BUY, { itemId: 112004, fastBuyKey: "", counts: 7 });
  pass(0.5);
  expect(isOpen()).toEqual({ menu: true, purchase: true });
  // Two seconds after the stop only the purchase is gone; one second after the end of the third
  // day the menu is gone as well.
  passTo(time);
  pass(1);
  expect(isOpen()).toEqual({ menu: stays, purchase: false });
});

test("a pack for ingots is refused to one who lacks them, and a free one that is taken shows no red mark", async () => {
  // One ingot short of the price of 2500.
  hold(101000, 2499);
  ActTalentPto.rpc_client_draw_act_gift_list([
    { id: "qfwj_99", amount: 3 },
    { id: "qfwj_0", amount: 1 },
  ]);
  await open(ViewConfig.ACT_TALENT_GIFT);
  // The server sent the priced pack first, but the list puts the free one ahead.
  const [free, priced] = nodeOf("content", nodeOf("list")).children;
  expect({ isFreeRed: nodeOf("red", free).activeInHierarchy, limit: wordsOf("limit", priced) }).toEqual({
    isFreeRed: false,
    limit: "每日限购3/4",
  });
  click("btnClick", priced);
  hold(101000, 2500);
  click("btnClick", priced);
  expect({ tips, sent }).toEqual({ tips: ["元宝不足。"], sent: [["draw_act_gift_buy", "qfwj_99", 7]] });
});

test("the tiers mark the place that the player has now", async () => {
  const board = (rankOrder: number) =>
    RankPto.rpc_client_rank_trea_hunt_info([], {
      rankOrder,
      uid: 1,
      name: "",
      avatar: "0",
      grade: 1,
      actVal: 3,
    });
  board(1);
  await open(ViewConfig.WEEKLY_ACT_RANK_REWARD, { actId: 2 });
  // Other requests may go out on opening as well, so only the presence of this one is tested.
  expect(sent).toContainEqual(["fetch_rank_info", 7]);
  // The new place arrives while the view is open, so the mark has to move from the first tier to
  // the second without reopening.
  board(2);
  const tiers = nodeOf("content", nodeOf("list")).children.slice(0, 2);
  expect(tiers.map((tier) => nodeOf("imgSelf", tier).active)).toEqual([false, true]);
});
