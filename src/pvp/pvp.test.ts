/*
 * Runs the boards, the matched fights and the siege records against a camp set up by `openCamp`,
 * with a replaced server clock. Most tests follow one path: they call an `rpc_client_…` handler as
 * the server's answer, then read the labels and nodes on show, or the requests gathered in `sent`.
 * `now` and `sent` are shared by the helpers and set anew before each test. `asked()` empties
 * `sent` as it reads, so the order of its calls decides which requests an expectation covers.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { BattleType } from "@/battle/BattleType";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import type { SureTipParams } from "@/foundation/dialog/SureTipView";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { allWordsOf, open, pass, press, shown, touchDown, whichShow } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { playAs } from "@/home/player/testing";
import { openCamp } from "@/military/testing";
import { passOverRequests } from "@/startup/rpc/testing";
import records from "../../assets/res/prefab/capture/capture_record_view.prefab";
import report from "../../assets/res/prefab/pvp_match/pvp_match_report_view.prefab";
import arena from "../../assets/res/prefab/pvp_match/pvp_match_view.prefab";
import board from "../../assets/res/prefab/rank/rank_view.prefab";
import { PvpPto } from "./capture/PvpPto";
import { placeText, rankValue } from "./cells/rankValue";
import { MatchPto } from "./match/MatchPto";
import { bracketLabel, bracketRewards, bracketsOf, holdsRank } from "./match/rewardBrackets";
import type { MatchUserInfo } from "./protocol";
import { Rank_Type, RankPto } from "./rank/RankPto";
import { SkipfightPto } from "./SkipfightPto";

/**
 * Lies apart from the default uids of `fighter`, which are the rank plus 100, so a row is the
 * player's own only where `ME` is passed.
 */
const ME = 77;
/** A minute before midnight on the device. */
const EVENING = new Date(2030, 0, 1, 23, 59).getTime() / 1000;

/**
 * The replaced `ServerTime.now` reads this variable at each call, so changing it moves the clock
 * at once.
 */
let now: number;
let sent: unknown[][];

const person = (uid: number) => ({ uid, name: `P${uid}`, avatar: "", grade: 20, force: [0, 5] });
/**
 * The uid follows from the rank unless given: rank 3 becomes uid 103. A `fightStatus` of 1 stands
 * for a fighter who cannot be challenged just now.
 */
const fighter = (rank: number, uid = rank + 100, fightStatus = 0) => ({ ...person(uid), rank, fightStatus });
/**
 * Goes through the handler of the server's message, so whatever that sets off happens here too.
 * The given fields come last and override the defaults.
 */
const purse = (more: Partial<MatchUserInfo>) =>
  MatchPto.rpc_client_match_user_info({
    tili: 1,
    buyTili: 0,
    refrechCnt: 0,
    buyRefreshCnt: 0,
    fightStatus: 0,
    ...more,
  });
const playAt = (grade: number) => playAs({ ...person(ME), grade });
/**
 * Takes the entries out of the same array that the camp goes on filling; a new array in its place
 * would miss later requests. A second call at once gives an empty list.
 */
const asked = () => sent.splice(0).map(([name]) => name);

/**
 * However far the clock jumps, a mere 0.05 seconds pass for the engine. That is enough for a check
 * against the server's time to notice, while animations hardly move.
 */
function wait(seconds: number) {
  now += seconds;
  pass(0.05);
}

/**
 * One finger, number 1, goes down at the origin, moves once and is lifted where it ended; the sign
 * of `dy` gives the direction.
 */
function drag(dy: number) {
  touchDown({ x: 0, y: 0 });
  engine.touches.move(1, { x: 0, y: dy });
  engine.touches.end(1, { x: 0, y: dy });
}

beforeEach(async () => {
  // The parentheses are needed: without them the opening brace would start a block instead of an
  // assignment to the outer `sent`.
  ({ sent } = await openCamp({
    [ViewConfig.RANK.path]: board,
    [ViewConfig.PVP_MATCH.path]: arena,
    [ViewConfig.PVP_MATCH_REPORT.path]: report,
    [ViewConfig.CAPTURE_RECORD.path]: records,
  }));
  // Starting one minute before midnight lets a test cross into the next day by waiting 60 seconds.
  now = EVENING;
  vi.spyOn(ServerTime, "now").mockImplementation(() => now);
  vi.spyOn(ServerTime, "isKnown").mockReturnValue(true);
  playAt(20);
  // The server has still to tell how the player stands on the ladder.
  Object.assign(MatchPto, { rankNo: undefined, _userInfo: undefined });
});

// ---- boards --------------------------------------------------------------------------------------------------------

test("a board says nothing before its answer, and then shows each answer whole", async () => {
  expect({ own: RankPto.getRank(Rank_Type.FORCE), board: RankPto.getRankData(Rank_Type.PVP) }).toEqual({
    own: null,
    board: [],
  });
  // The store has placeholder rows for the board of force, yet the view must not show them: no
  // figure, no free place and no row, just an empty label for the own rank.
  for (const type of [Rank_Type.FORCE, Rank_Type.MATCH] as const) {
    await open(ViewConfig.RANK, type);
    const said = [...whichShow("btnFigure", "imgNo", "rank_item"), ...allWordsOf("lblMyRank")];
    expect({ type, said }).toEqual({ type, said: [""] });
  }
  // An empty answer is still an answer: the label turns from blank to "not on the board".
  MatchPto.rpc_client_match_rank([]);
  expect(allWordsOf("lblMyRank")).toEqual(["未上榜"]);

  await open(ViewConfig.RANK, Rank_Type.FORCE);
  const show = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(engine.scene);
  const row = (uid: number, rankOrder: number) => ({ ...person(uid), lordLv: 1, rankOrder });
  // Two players leave one place free among the figures at the top and nothing for the list below.
  // The own rank is read from the second argument, not searched for in the rows.
  RankPto.rpc_client_rank_force_info([row(5, 1), row(ME, 2)], row(ME, 2));
  expect({
    free: shown("imgNo").length,
    rows: shown("rank_item").length,
    rank: allWordsOf("lblMyRank"),
  }).toEqual({ free: 1, rows: 0, rank: ["2"] });
  // The new answer replaces the old one whole, and an own place of -1 reads as not ranked.
  RankPto.rpc_client_rank_force_info([row(5, 1)], row(ME, -1));
  expect(allWordsOf("lblMyRank")).toEqual(["未上榜"]);
  press("btnFigure");
  expect(show.mock.calls).toEqual([[ViewConfig.PLAYER_INFO, { uid: 5, type: 2 }]]);
});

// Layer 25 reads as chapter 3, wave 5, which fits ten waves to a chapter: two full chapters and
// five more. The damage [1, 0] is 2,147,483,648, so the first number counts in units of 2^31;
// divided by 100 million that gives 21.47. The match board has no words for a value, whatever the
// score.
test.each([
  [Rank_Type.DEFENSE_PAVILION, { layerId: 0 }, "-"],
  [Rank_Type.DEFENSE_PAVILION, { layerId: 25 }, "第3章-第5波"],
  [Rank_Type.ALIEN_INVADE, { totalDamage: [1, 0] }, "21.47亿"],
  [Rank_Type.TRIAL, { chapterId: 1, levelId: 3 }, "选卒1-3"],
  [Rank_Type.TRIAL, { chapterId: 0 }, "未通关"],
  [Rank_Type.PVE, { levelId: 0 }, "无"],
  [Rank_Type.MATCH, { score: 5 }, ""],
])("board %i words %o as %s", (type, fields, value) => {
  expect(rankValue({ rankOrder: 1, name: "", ...fields }, type)).toBe(value);
});

// The cap at "1000+" belongs to the ladder of matched fights; the board of force writes 1200 out.
test.each([
  [Rank_Type.FORCE, -1, "未上榜"],
  [Rank_Type.FORCE, 1200, "1200"],
  [Rank_Type.MATCH, 1200, "1000+"],
])("on board %i the player's own place %i reads %s", (type, place, text) => {
  expect(placeText(place, type)).toBe(text);
});

// ---- matched fights ------------------------------------------------------------------------------------------------

test("tickets grow dearer and run out", () => {
  // No user info has come yet, and -2 tells that apart from the -1 for a player who may buy no
  // more.
  expect(MatchPto.getYuanbaoCost()).toBe(-2);
  const prices = [0, 1, 2, 4, 5].map((buyTili) => {
    purse({ buyTili });
    return MatchPto.getYuanbaoCost();
  });
  // The price doubles from the third purchase on, and after five there is nothing left to buy.
  expect(prices).toEqual([500, 500, 1000, 1000, -1]);
});

test("the player never stands last among three or more", () => {
  const order = (...rows: ReturnType<typeof fighter>[]) => {
    MatchPto.rpc_client_match_fight_list(9, 0, rows);
    return MatchPto.fighterList.map(({ rank }) => rank);
  };
  // By rank the order would be 3, 5, 9. The player, being last, changes places with the one
  // before, which gives 3, 9, 5; with two rows the plain order stays.
  expect(order(fighter(5), fighter(3), fighter(9, ME))).toEqual([3, 9, 5]);
  expect(order(fighter(9, ME), fighter(3))).toEqual([3, 9]);
});

test("the season is asked for again at its latest deadline only, and its dot needs a running turn", () => {
  const season = (seconds: number, isAct = 1) =>
    MatchPto.rpc_client_match_season_info({ endTime: now + seconds, isAct });
  MatchPto.logRedFlag = true;
  // The second message moves the deadline from 10 to 20 seconds, so nothing may be asked at 15.
  season(10);
  season(20);
  wait(15);
  expect({ asked: asked(), isRed: isRedDot(RedDotConfig.MATCH_LOG) }).toEqual({ asked: [], isRed: true });
  // Completes the 20 seconds, and the one expected `match_info` belongs to this moment. The
  // deadline set next is withdrawn by an `endTime` of 0 before it is reached, so the 30 seconds
  // add no request.
  wait(5);
  season(10);
  season(-now, 0);
  wait(30);
  expect({ asked: asked(), isRed: isRedDot(RedDotConfig.MATCH_LOG) }).toEqual({
    asked: ["match_info"],
    isRed: false,
  });
});

test("the arena asks for what the hub has not, and again two seconds into the next turn", async () => {
  playAt(17);
  // Coming from the copy, the view asks for the fight list alone; opened without that flag further
  // down, it asks for `match_info` as well.
  await open(ViewConfig.PVP_MATCH, { fromCopy: true });
  expect({ asked: asked(), ticks: shown("btnTick").length }).toEqual({
    asked: ["match_fight_list"],
    ticks: 0,
  });
  // From 23:59:00 this leads to one second past midnight, still too early; one more second brings
  // the request.
  wait(61);
  expect(asked()).toEqual([]);
  wait(1);
  expect(asked()).toEqual(["match_info"]);
  // Grade 18 is the first to show the tick button. The view learns of the new grade through the
  // event, so that is emitted as well.
  playAt(18);
  EventManager.Instance.emit(EventConfig.PLAYER_GRADE_UP);
  expect(shown("btnTick")).toHaveLength(1);
  await open(ViewConfig.PVP_MATCH);
  expect(asked()).toEqual(["match_info", "match_fight_list"]);
  ViewManager.Instance.closeView(ViewConfig.PVP_MATCH);
  // 90,000 seconds are more than a day of 86,400, so a midnight passes; a closed view must not ask
  // any more.
  wait(90_000);
  expect(asked()).toEqual([]);
});

test("a long drag brings the three best, asked for once; two quick ones leave the right panel", async () => {
  await open(ViewConfig.PVP_MATCH);
  // Throws away the requests made by opening, so that the next expectations see the drags alone.
  asked();
  // Exactly 50 is still too short; 51 in the loop is enough.
  drag(-50);
  expect(asked()).toEqual([]);
  // Each drag starts 0.1 seconds after the last. Three changes of panel end on the three best, and
  // their data is requested the first time only.
  for (const dy of [-51, 51, -51]) {
    drag(dy);
    pass(0.1);
  }
  // A thumb that lies there and trembles, and a tap elsewhere.
  engine.touches.begin(2, { x: 0, y: 200 });
  // Finger 2 moves by 2 and finger 1 not at all. Were the two mixed up, the 200 between them would
  // pass for a long drag and turn the panel.
  touchDown({ x: 0, y: 0 });
  engine.touches.move(2, { x: 0, y: 202 });
  engine.touches.end(1, { x: 0, y: 0 });
  engine.touches.end(2, { x: 0, y: 202 });
  // Gives the panels time to come to rest before counting what is on show.
  pass(0.3);
  expect({ asked: asked(), top: shown("nodeTopPlayer").length, others: shown("nodePlayer").length }).toEqual({
    asked: ["match_top"],
    top: 1,
    others: 0,
  });
});

test("a free refresh asks nothing and unrolls the new standards; a paid one stays open for the poor, and none is sold without a season", async () => {
  MatchPto.rpc_client_match_season_info({ endTime: 0, isAct: 1 });
  await open(ViewConfig.PVP_MATCH);
  MatchPto.rpc_client_match_fight_list(
    9,
    0,
    [1, 2, 3, 4, 5, 6].map((rank) => fighter(rank)),
  );
  // Two free refreshes are left, so the button sends its request without a question first.
  purse({ refrechCnt: 2 });
  asked();
  // The second press comes before the answer and must not send a second `match_refresh`.
  press("btnRefresh");
  press("btnRefresh");
  MatchPto.rpc_client_match_fight_list(9, 0, [fighter(3), fighter(9, ME), fighter(1200, 5, 1)]);
  // Early in the unrolling the first two rows have begun to open and the third is still flat.
  // `Math.sign` turns any partial height into 1, and -1 marks the fourth row, which three fighters
  // leave out.
  pass(0.08);
  expect(["item1", "item2", "item3", "item4"].map((name) => Math.sign(shown(name)[0]?.scaleY ?? -1))).toEqual(
    [1, 1, 0, -1],
  );
  // One button for three rows: rank 9 is the player, and the fighter at 1200 has a `fightStatus`
  // of 1.
  expect({ asked: asked(), free: allWordsOf("lblFree"), challenges: shown("btnChallenge").length }).toEqual({
    asked: ["match_refresh"],
    free: ["免费次数: 2"],
    challenges: 1,
  });
  expect(allWordsOf("lblRank")).toEqual(["9", "1000+"]);

  MatchPto.rpc_client_match_refresh(1);
  // With the defaults no free refresh is left, so the next press leads to the question about
  // paying.
  purse({});
  const check = vi.spyOn(ItemPto, "checkItemEnough").mockReturnValue(false);
  const ask = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(engine.scene);
  press("btnRefresh");
  // The dialog is never really opened; its parameters are taken from the call, and `sureFun` is
  // run by hand as if the player had agreed. Returning true keeps the dialog open.
  const question = ask.mock.calls[0][1] as SureTipParams;
  expect({ stays: question.sureFun?.(), paid: check.mock.calls, asked: asked() }).toEqual({
    stays: true,
    paid: [[101000, 50]],
    asked: [],
  });
  // The season ends while the question is still open. The purse is not looked at a second time,
  // which shows that the season is checked first.
  MatchPto.rpc_client_match_season_info({ endTime: 0, isAct: 0 });
  expect({ stays: question.sureFun?.(), payments: check.mock.calls.length }).toEqual({
    stays: false,
    payments: 1,
  });
});

test("reports tell age and change, report the defences as seen, and begin anew with each push", async () => {
  // Side 1 is a fight that the player began; those of side 2 belong to the tab of the defences.
  const fight = (side: number, age: number, rankChange: number) => ({
    ...person(5),
    side,
    ret: 1,
    createTime: now - age,
    rankChange,
  });
  const push = () =>
    MatchPto.rpc_client_match_report([fight(1, 90_000, 0), fight(1, 59, -3), fight(1, 3660, 2)]);
  MatchPto.logRedFlag = true;
  await open(ViewConfig.PVP_MATCH_REPORT);
  push();
  // The ages come in mixed order and are shown newest first. 90,000 seconds are a day of 86,400
  // and an hour of 3,600; 3,660 are an hour and a minute; anything like 59 is "just now".
  expect(allWordsOf("lblTime")).toEqual(["刚刚", "1小时1分钟前", "1天1小时前"]);
  // A negative change means a climb, since a smaller rank is better: -3 shows as 3 under `tagUp`.
  // With no change the text is empty, and `&&` then leaves the color out.
  const changes = shown("change").map((change) => {
    const { text, color } = change.find("lblChange")!.getComponent(Label)!;
    return [change.children.find(({ active }) => active)?.name, text && `${text} ${color}`];
  });
  expect(changes).toEqual([
    ["tagUp", "3 #8DFB51"],
    ["tagDown", "2 #FC4F3D"],
    ["tapNo", ""],
  ]);
  // All three fights are attacks, so this tab is empty, but opening it still reports the defences
  // as seen.
  press("tab", 1);
  expect({ last: sent.at(-1), empty: shown("nodeEmpty").length }).toEqual({
    last: ["common_tips_click", "matchDefReport"],
    empty: 1,
  });
  push();
  // Three rows can appear only if the push has led the view back to the first tab.
  expect(shown("record_item")).toHaveLength(3);
});

test.each([
  [1, "1", "1"],
  [5, "4-6", "4-6"],
  [150, "100+", "101-200"],
  [201, "100+", "200+"],
])("rank %i lies in the brackets %s and %s", (rank, turn, season) => {
  // Collects every bracket that holds the rank, so expecting a single label proves that brackets
  // neither overlap nor leave a gap at these ranks.
  const own = (type: number) =>
    bracketsOf(type)
      .filter((bracket) => holdsRank(bracket, rank))
      .map(bracketLabel);
  expect({ turn: own(0), season: own(1) }).toEqual({ turn: [turn], season: [season] });
});

test("the turn's gold grows with the base camp", () => {
  expect(bracketRewards(bracketsOf(0)[0], 12)).toEqual([
    { id: 105007, amount: 10 },
    { id: 101001, amount: 12_000 },
  ]);
});

// ---- sieges --------------------------------------------------------------------------------------------------------

test("defences chosen before the reports have come stay chosen, and count as seen only then", async () => {
  // Clears reports that an earlier test may have left, since `MatchPto` keeps them in static
  // fields.
  MatchPto.rpc_client_match_report([]);
  MatchPto.logRedFlag = true;
  await open(ViewConfig.PVP_MATCH_REPORT);
  press("tab", 1);
  // Until the answer is there the empty note stays hidden, and nothing is reported as seen. The
  // request's name is spelled this way in the protocol.
  expect({ asked: asked(), empty: shown("nodeEmpty").length }).toEqual({ asked: ["match_reprot"], empty: 0 });
  // The chosen tab outlasts this first answer: P5 of side 2 is listed, P6 of side 1 is not.
  MatchPto.rpc_client_match_report([
    { ...person(5), side: 2, ret: 1, createTime: now, rankChange: 0 },
    { ...person(6), side: 1, ret: 1, createTime: now, rankChange: 0 },
  ]);
  expect({ asked: asked(), names: allWordsOf("lblName") }).toEqual({
    asked: ["common_tips_click"],
    names: ["P5"],
  });
});

test("a late answer does not take back what the player has chosen since", () => {
  const type = BattleType.PvPMatch;
  const answer = (value: number) => {
    SkipfightPto.rpc_client_skip_fight_info([{ battleType: type, value }]);
    return SkipfightPto.getSkipFight(type);
  };
  answer(0);
  // Switches to 1 and back to 0, which leaves two requests waiting for their answers.
  for (let i = 0; i < 2; i++) SkipfightPto.toggle(type);
  // The first 1 answers the first toggle and is out of date, so 0 stays. The second answer settles
  // the last toggle; the third meets no waiting request and is taken as it is.
  expect([answer(1), answer(0), answer(1)]).toEqual([0, 0, 1]);
});

test("a choice that the server has passed over is taken back in sight", () => {
  // Hides the imported `shown` within this test. It records the value at each event, so the
  // results are what a listener would have displayed in turn.
  const shown = vi.fn(() => SkipfightPto.getSkipFight(BattleType.PvPMatch));
  EventManager.Instance.on(EventConfig.SKIP_FIGHT_UPDATE, shown, shown);
  SkipfightPto.rpc_client_skip_fight_info([]);
  SkipfightPto.toggle(BattleType.PvPMatch);
  passOverRequests();
  // An empty list from the server reads as 0, the toggle shows 1 at once, and the request passed
  // over brings back 0 with an event of its own.
  expect(shown.mock.results.map(({ value }) => value)).toEqual([0, 1, 0]);
});

test("siege records come newest first, without changing the list that is kept", async () => {
  const sieges = [100, 300, 200].map((time) => ({
    ...person(time),
    repId: time,
    star: 1,
    score: 0,
    canRevenge: 0,
    createTime: time,
  }));
  await open(ViewConfig.CAPTURE_RECORD);
  PvpPto.rpc_client_pvp_report_info(sieges, []);
  // The view lists 300, 200, 100, while the kept list still starts with 100, as it came: the
  // sorting must work on a copy.
  expect({ names: allWordsOf("lblName"), newest: PvpPto.getRecordList(0)[0].repId }).toEqual({
    names: ["P300", "P200", "P100"],
    newest: 100,
  });
});
