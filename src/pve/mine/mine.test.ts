/*
 * Drives the mine from both ends: messages of the server are fed in through the rpc_client
 * methods, and buttons are pressed in opened views. The results are read from red dots, tips, open
 * views and the requests that were sent. Each test starts with a fresh campaign and an own area
 * already received, so a test that needs other points sends its own area over it. The clock stands
 * in time.now and is moved by hand, after which pass lets the game look at it. Pure rules, such as
 * estimates, list order and log texts, are called directly.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { isRedDot } from "@/foundation/service/light";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { loseConnection, open, pass, press, settle, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";
import { ItemPto } from "@/home/items/ItemPto";
import { missionRow } from "@/home/missions/missionRow";
import { TemplateBase } from "@/home/missions/TemplateBase";
import { openCampaign, time } from "@/pve/common/testing";
import { type PointSpot, whyClosed } from "@/pve/mine/area/PointSpot";
import { logLine } from "@/pve/mine/rob/logLine";
import { robRows } from "@/pve/mine/rob/robRows";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { hearRequests } from "@/startup/rpc/testing";
import { MINE_AD_ID, MineCategory, MineType } from "./MineConst";
import { MineLogbookPto } from "./MineLogbookPto";
import { MineOrdersPto } from "./MineOrdersPto";
import { MinePto } from "./MinePto";
import { callsOwner } from "./mineDots";
import { efficiencyAt, estimateEnd } from "./mineRules";
import type { MinePoint, RobTarget } from "./protocol";
import { area, point } from "./testing";

let tips: string[];

/**
 * Only the id and the end matter to the order of the rob list; the rest is filler.
 */
const target = (oneId: string, isEnd: number): RobTarget => ({
  oneId,
  name: "",
  grade: 1,
  icon: "",
  mineTmp: [{ mineTmp: 1001, isEnd }],
});
/**
 * The player is 1_1 throughout, so any other id makes a visited area.
 */
const spotAt = (ownId: string, info: MinePoint, idx = 0): PointSpot => ({
  type: ownId === "1_1" ? MineType.OWN : MineType.VISITED,
  category: MineCategory.PUBLIC,
  ownId,
  idx,
  info,
});

/**
 * The name with %s in it shows that a player's name is put into a text as it stands and is not
 * taken for a placeholder.
 */
const LOGGED = {
  time: 0,
  mineTmp: 1001,
  rewards: [{ itemId: 103012, num: 2 }],
  oneId: "1_3",
  name: "乙",
  icon: "",
  targetOneId: "",
  targetOneName: "%s甲",
  targetOneIcon: "",
};

beforeEach(async () => {
  tips = await openCampaign();
  MinePto.rpc_client_mine_info(area(1, point()));
});

// A boundary belongs to the lower step: 801 still gives 1, but 800 gives 0.8. Above the steps, at
// 1001, the result is 0, and at the bottom it stays at 0.01 even without energy.
test("efficiency falls with the energy in steps", () => {
  const steps = [1001, 801, 800, 200, 10, 0].map((energy) => efficiencyAt(energy, MinePto.misc));
  expect(steps).toEqual([0, 1, 0.8, 0.2, 0.01, 0.01]);
});

// At home 60000 in 25 seconds is 2400 a second, or 1200 for each of the two miners. The draw
// leaves 10 a second, hence 6000 seconds.
test.each([
  ["two miners at home", MineType.OWN, 2, 1, {}, 25],
  ["a draw goes slowly to the owner", MineType.VISITED, 3, 0.8, { dispatchNum: 2, ownerPower: 2400 }, 6000],
  ["miners without power never end", MineType.OWN, 1, 0, {}, Number.POSITIVE_INFINITY],
])("estimate: %s", (_, type, miners, efficiency, sides, seconds) => {
  const plan = { point: point(sides), total: 60_000, type, miners, efficiency };
  // Infinity less the present time is still Infinity, so one subtraction serves all three rows.
  expect(estimateEnd(plan, MinePto.misc, time.now) - time.now).toBe(seconds);
});

test("the area is asked for when a point ends, and the next refresh hour is marked", () => {
  // The stub gives no answer, so the ended point stays in the data, and still a single request is
  // expected.
  const ask = vi.spyOn(MinePto, "rpc_server_mine_info").mockReturnValue();
  MinePto.rpc_client_mine_info(area(1, point({ dispatchNum: 1, endTime: time.now + 50 })));
  pass(2);
  expect(ask).not.toHaveBeenCalled();
  time.now += 50;
  pass(1);
  expect({
    requests: ask.mock.calls.length,
    isLogRed: isRedDot(RedDotConfig.MINE_LOG),
    isRefreshRed: isRedDot(RedDotConfig.MINE_REFRESH),
  }).toEqual({ requests: 1, isLogRed: true, isRefreshRed: false });
  time.now += 6 * 3600;
  pass(0.1);
  expect(isRedDot(RedDotConfig.MINE_REFRESH)).toBe(true);
});

// A line of the log counts only if a haul was told before it. Kind 1 is a collected point, kind 4
// a robbed one, and the third counter takes both.
test("missions count the points that were brought in, by what the log says of them", () => {
  vi.spyOn(MineLogbookPto, "rpc_server_mine_log").mockReturnValue();
  const counters = ["MineColletCnt", "MineRobCnt", "MineCollectOrRobCompete"].map(
    (name) => new TemplateBase({ ...missionRow("wk1005")!, template: `${name}Template` }, () => {}),
  );
  const haul = () => ItemPto.rpc_client_item_tips("mine.getSettle", [{ id: 103012, amount: 1 }], []);
  // The place in the list serves as the time, so kinds further right are newer.
  const tellLog = (...kinds: number[]) => {
    const infos = kinds.map((strTmp, time) => ({ ...LOGGED, strTmp, time }));
    MineLogbookPto.rpc_client_mine_log({ infos, lastReadTime: time.now });
    return counters.map(({ progress }) => progress);
  };
  // No haul has come yet, so these lines are merely known from now on.
  expect(tellLog(1, 3)).toEqual([0, 0, 0]);
  for (let i = 0; i < 3; i++) haul();
  expect(tellLog(1, 3, 1, 4, 1, 5)).toEqual([2, 1, 3]);
  haul();
  // The haul just told is forgotten with the connection, so the seventh line leaves the counters
  // alone.
  loseConnection();
  expect(tellLog(1, 3, 1, 4, 1, 5, 1)).toEqual([2, 1, 3]);
});

test("the dialog sizes the group, and opening it puts the robber's dot out", async () => {
  const info = point({ robNum: 1, robOneId: "1_2" });
  const sent = hearRequests();
  MinePto.rpc_client_mine_info(area(1, info));
  expect(isRedDot(RedDotConfig.MINE_ROB)).toBe(true);
  const view = await open(ViewConfig.MINE_COLLECT, spotAt("1_1", info));
  for (const name of ["btnAdd", "btnAdd"]) press(name);
  // News of the area leaves the choice as it is.
  MinePto.rpc_client_mine_info(area(1, info));
  // The record sent again has no redList, yet the dot stays out, because opening the dialog has
  // already marked the robber as seen.
  expect({ count: wordsOf("lblCount", view), isRed: isRedDot(RedDotConfig.MINE_ROB) }).toEqual({
    count: "2/2",
    isRed: false,
  });
  // Result 2 is a failure and leaves the dialog open with its choice, so the second press can send
  // the same two miners; result 1 closes it.
  for (const result of [2, 1]) {
    press("btnDispatch");
    expect(sent.at(-1)).toEqual(["mine_dispatch", "1_1", 1, 0, 2]);
    MineOrdersPto.rpc_client_mine_dispatch("1_1", result);
    pass(0.5);
    expect(ViewManager.Instance.isOpen(ViewConfig.MINE_COLLECT)).toBe(result !== 1);
  }
  expect(tips).toEqual(["派遣失败", "派遣成功"]);
});

test("no miners leave for a point while others are on their way, and its dialog closes when they come", async () => {
  const sent = hearRequests();
  await open(ViewConfig.MINE_COLLECT, spotAt("1_1", point()));
  // From this report until the new area arrives, the points may change under the dialog. Both
  // presses in between earn a tip and send no mine_dispatch.
  RewardAdPto.rpcServerAdsFinish(MINE_AD_ID, "watched");
  press("btnDispatch");
  RewardAdPto.rpc_client_ads_info([{ id: MINE_AD_ID, cnt: 1, ts: 0 }]);
  press("btnDispatch");
  expect({ tips, sent }).toEqual({
    tips: ["请稍候", "请稍候"],
    sent: [["ads_finish", MINE_AD_ID, "watched"], ["mine_info"]],
  });
  // Another mineTmp now lies at the place for which the dialog was opened, so it must not stay.
  MinePto.rpc_client_mine_info(area(1, point({ mineTmp: 1002 })));
  pass(0.5);
  expect(ViewManager.Instance.isOpen(ViewConfig.MINE_COLLECT)).toBe(false);
});

test("a robber who was seen stays so in records that left before, and the next one calls again", () => {
  // Feeds the records one after another and reads the dot after each, so the order of the
  // arguments matters.
  const marks = (...records: Partial<MinePoint>[]) =>
    records.map((record) => {
      MinePto.rpc_client_mine_info(area(1, point({ robNum: 1, ...record })));
      return isRedDot(RedDotConfig.MINE_ROB);
    });
  expect(marks({ robOneId: "1_2" })).toEqual([true]);
  MinePto.sendMineRedView(MinePto.getMineInfo()!.publicMines[0], 0);
  const known = { robOneId: "1_2", redList: ["1_2"] };
  // Two late records without redList stay quiet, as does the one that confirms the look. Then 1_3
  // calls as a new robber, and 1_2 calls again after him: one look does not silence a robber for
  // good.
  expect(
    marks({ robOneId: "1_2" }, { robOneId: "1_2" }, known, { robOneId: "1_3" }, { robOneId: "1_2" }),
  ).toEqual([false, false, false, true, true]);
});

test("idle miners mark the free carts, and a robber his cart until he is seen", () => {
  const robbed = { dispatchNum: 1, robNum: 1, robOneId: "1_2" };
  const carts = [point(), point({ dispatchNum: 1 }), point(robbed), point({ ...robbed, redList: ["1_2"] })];
  // In order: free, at work, robbed and not yet seen, robbed and seen.
  expect(carts.map(callsOwner)).toEqual([true, false, true, false]);
  MinePto.refreshRedFlag = false;
  MinePto.rpc_client_mine_info(area(1, point(), { energy: 0 }));
  // With the flag down and no energy left, even a free cart is quiet.
  expect(callsOwner(point())).toBe(false);
});

test("a visitor is told why a point cannot be robbed", () => {
  // The player's group robs point 0 of 1_2. That point stays open to him, point 1 of the same area
  // is refused, and 1_3 is refused for reasons of its own.
  MinePto.rpc_client_mine_info(
    area(1, point(), { disInfos: [{ oneId: "1_2", idx: 0, num: 1, endTime: 0 }] }),
  );
  const spots = [
    spotAt("1_2", point({ robOneId: "1_1" })),
    spotAt("1_2", point(), 1),
    spotAt("1_3", point({ robOneId: "1_4" })),
    { ...spotAt("1_3", point()), category: MineCategory.EXCLUSIVE },
  ];
  expect(spots.map((spot) => whyClosed(spot))).toEqual([
    "",
    "同个矿区同时仅能对一个资源点发起抢夺",
    "资源点已被抢夺，无法继续抢夺",
    "专属矿不能抢夺",
  ]);
});

test("a visited point that has ended meanwhile is asked for once, however late the game looks", async () => {
  const ask = vi.spyOn(MinePto, "rpc_server_goto_mine_info").mockReturnValue();
  const view = await open(ViewConfig.MINE_OHTER_VIEW, { mineInfo: { oneId: "1_2", icon: "" } });
  const visited = area(2, point({ dispatchNum: 1, totalSpeed: 1200, endTime: time.now + 50 }));
  visited.publicMines[1].totalProcess = 60_000;
  MinePto.rpc_client_goto_mine_info(0, visited);
  expect(view.seek("mine_2")?.y).toBe(-224);
  // The look comes 20 seconds after the end, so the time left is never seen at exactly 0.
  time.now += 70;
  pass(1);
  // The first request belongs to entering the area; the second, with 1, comes from the clock of
  // the ended point.
  expect(ask.mock.calls).toEqual([
    ["1_2", 0],
    ["1_2", 1],
  ]);
  expect(view.seek("mine_1")?.active).toBe(false);
});

test("only a play of the mine's own advertisement is a refresh", async () => {
  RewardAdHandler.init();
  // Told before the view opens, so these 2 plays are its starting mark.
  RewardAdPto.rpc_client_ads_info([{ id: MINE_AD_ID, cnt: 2, ts: 0 }]);
  await open(ViewConfig.MINE_VIEW);
  RewardAdPto.rpc_client_ads_info([{ id: 10, cnt: 1, ts: 0 }]);
  // Neither message lifts the mine's counter above the last look: the first concerns another
  // advertisement, the second is a fall such as a new day brings.
  RewardAdPto.rpc_client_ads_info([{ id: MINE_AD_ID, cnt: 0, ts: 0 }]);
  expect(tips).toEqual([]);
  RewardAdPto.rpc_client_ads_info([{ id: MINE_AD_ID, cnt: 1, ts: 0 }]);
  expect(tips).toEqual(["刷新成功"]);
});

test("the record of what came meanwhile waits for the finger that leads through the mine", async () => {
  const guide = { guiding: true };
  // The getter hands out the same object each time, so changing guiding below takes effect at
  // once.
  vi.spyOn(FeatureLinks, "guide", "get").mockReturnValue(guide as typeof FeatureLinks.guide);
  const isShown = () => ViewManager.Instance.isOpen(ViewConfig.MINE_RECORD);
  // Must be set before opening, because the view looks at the tag in initView.
  ItemPto.mineRwardsTag = true;
  await open(ViewConfig.MINE_VIEW);
  const before = isShown();
  guide.guiding = false;
  await settle();
  expect({ before, after: isShown(), isLeft: ItemPto.mineRwardsTag }).toEqual({
    before: false,
    after: true,
    isLeft: false,
  });
});

const robList = {
  infos: [target("a", 1), target("b", 0), target("c", 0), target("d", 1)],
  antiInfos: [target("e", 0), target("f", 1)],
  lastRefreshTime: 0,
};

test("the rob list begins where the player robs, and ends with the enemies, the latest first", () => {
  // Robbed areas lead in their given order, even the ended d; then comes the open c and last the
  // ended a. Enemies are only reversed, whatever their end. Rows with a desc are the headings.
  const rows = robRows(robList, (areaId) => "bd".includes(areaId));
  expect(rows.map((row) => ("desc" in row ? row.desc : row.info.oneId)).join(" ")).toBe(
    "附近矿区 b d c a 仇人矿区 f e",
  );
});

test("a refresh of the rob list asks twice while the player robs", async () => {
  const ask = vi.spyOn(SureTipView, "openSureTip").mockReturnValue();
  const send = vi.spyOn(MineLogbookPto, "rpc_server_mine_match_refresh").mockReturnValue(true);
  // The group at b is what makes the second question necessary.
  MinePto.rpc_client_mine_info(area(1, point(), { disInfos: [{ oneId: "b", idx: 0, num: 1, endTime: 0 }] }));
  MineLogbookPto.rpc_client_mine_match_info(robList);
  await open(ViewConfig.MINE_ROB);
  press("btnRefresh");
  // The first yes sends nothing: it returns true to keep the dialog open and puts the second
  // question. It has to run before the calls are counted, which the order of the properties
  // ensures.
  expect({ stays: ask.mock.calls[0][0].sureFun?.(), sent: send.mock.calls.length }).toEqual({
    stays: true,
    sent: 0,
  });
  ask.mock.calls[1][0].sureFun?.();
  expect(send).toHaveBeenCalledOnce();
});

test.each([
  ["goes on where the player was, whatever he has done there", false, 200],
  ["leads a guide to the areas on top", true, 0],
])("after a visit the rob list %s", async (_, guiding, offset) => {
  const openList = async () => {
    await open(ViewConfig.MINE_ROB);
    return engine.scene.seek("list")!.getComponent(List)!.scrollView;
  };
  MineLogbookPto.rpc_client_mine_match_info(robList);
  const list = await openList();
  list.scrollTo(200);
  ViewManager.Instance.closeView(ViewConfig.MINE_ROB);
  pass(0.5);
  // The group at c changes the order of the rows between the two openings, and the offset must
  // hold nevertheless.
  MinePto.rpc_client_mine_info(area(1, point(), { disInfos: [{ oneId: "c", idx: 0, num: 1, endTime: 0 }] }));
  vi.spyOn(MinePto, "getOhterMineInfo").mockReturnValue({ ...area(2, point()), ownerOneId: "c" });
  // The guide appears only now, so the first opening and its scrolling to 200 are the same in both
  // cases.
  vi.spyOn(FeatureLinks, "guide", "get").mockReturnValue({ guiding } as typeof FeatureLinks.guide);
  expect((await openList()).offset).toBe(offset);
});

// In the row of kind 7 the target is 1_3, the same id as the line's oneId, and the owner reads 我;
// in kind 8 the target is another id and its name is shown. Kinds 7 and 8 tell of a fight without
// spoils, so the rewards do not appear.
test.each([
  [1, "", "我", "完成1级琉璃的完整采集,获得琉璃*2 "],
  [4, "1_2", "%s甲", "我抢夺%s甲的1级琉璃,获得琉璃*2 "],
  [5, "", "我", "乙抢夺了我的1级琉璃,获得琉璃*2 "],
  [7, "1_3", "我", "对%s甲发动攻击，%s甲获得胜利"],
  [8, "1_2", "%s甲", "%s甲对我发动攻击，我获得胜利"],
])("log line %i", (strTmp, targetOneId, owner, words) => {
  expect(logLine({ ...LOGGED, strTmp, targetOneId })).toMatchObject({ owner, words });
});
