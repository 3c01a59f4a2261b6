/*
 * Plays whole fights through the manager and its views, while the tests take the part of both
 * servers: they call the `rpc_client_` handlers, send frames and cut sockets, and `sent` records
 * the requests. `connect`, `enter` and `fight` build on one another and stop at the open
 * connection, the deploy phase and the begun fight. The manager and the views are shared by all
 * tests, so the hooks reset what a fight leaves behind. Waits are in seconds and often lie just
 * before or after an expected change.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { node, prefab, use } from "@/engine/layout";
import { eventually } from "@/engine/testing";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { Tools } from "@/foundation/text/Tools";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { loseConnection, openEmptyScene, press, wait, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { DefenceWarPto } from "@/military/pavilion/DefenceWarPto";
import type { DefenceWarInfo } from "@/military/protocol";
import { PvePto } from "@/pve/road/PvePto";
import { PvpPto } from "@/pvp/capture/PvpPto";
import { MatchPto } from "@/pvp/match/MatchPto";
import type { MatchChallenger, MatchUserInfo } from "@/pvp/protocol";
import { GameConst } from "@/startup/config/GameConst";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { hearRequests, passOverRequests, TestSocket } from "@/startup/rpc/testing";
import loadingLayout from "../../assets/battle/view/battle_loading_view.prefab";
import battleLayout from "../../assets/battle/view/battle_view.prefab";
import sureTipLayout from "../../assets/common/prefab/sure_tip_view.prefab";
import { BattleFightEndReason as Reason } from "./BattleConst";
import { BattleManager } from "./BattleManager";
import { BattleType } from "./BattleType";
import { BATTLE_ERRORS } from "./flow/battleErrors";
import { GamePto } from "./GamePto";
import { FightdLoginPto } from "./room/FightdLoginPto";
import { SfightUserPto } from "./room/SfightUserPto";
import { resultOf, sendFrames, sideOf } from "./testing";
import { BattleResources } from "./view/BattleResources";

/**
 * The main view has no content here, as the tests ask only whether it is open.
 */
class Home extends BaseView {}

const { END_FIGHT_REASON_NORMAL: NORMAL, END_FIGHT_REASON_VISIT_RETREAT: RETREAT } = Reason;
const views = ViewManager.Instance;
const manager = BattleManager.Instance;
let socket: TestSocket;
let sent: unknown[][];
let tips: string[];

/**
 * A node that is not found counts as hidden, and so does one whose parent is inactive.
 */
const shows = (name: string) => engine.scene.seek(name)?.activeInHierarchy === true;
const asked = () => sent.map(([name]) => name);
const message = () => wordsOf("desc");
/**
 * An open main view is not enough: neither battle view may be open and the battle flag must be
 * off.
 */
const isAtHome = () =>
  views.isOpen(ViewConfig.MAIN) &&
  !views.isOpen(ViewConfig.BATTLE) &&
  !views.isOpen(ViewConfig.BATTLE_LOADING) &&
  !GameConst.IS_IN_BATTLE;

/**
 * Takes the type from the manager at the time of the call, so a fight must have been announced
 * before.
 */
const end = (star: number, reason = NORMAL) =>
  GamePto.rpc_client_sfight_user_fight_result(resultOf(manager.getBattleType(), star), reason, "");

/** Both servers' part, up to the login on the battle connection. */
async function connect(type: BattleType) {
  // The fight's information follows the loading message. By the end of the wait the client has
  // made its socket and `createSocket` has put it into `socket`; opening earlier would reach the
  // socket of a former fight.
  GamePto.rpc_client_sfight_loading();
  GamePto.rpc_client_send_fight_info(type, 1, "word", sideOf(), sideOf(), { url: "ws://battle" });
  await wait(1.1);
  socket.open();
}

/** A fight in its deploy phase. */
async function enter(type: BattleType) {
  await connect(type);
  // The second argument is the frame rate, ten a second; the waits of the tests below are reckoned
  // with it.
  SfightUserPto.rpc_client_sfight_user_init_fight("{}", 10);
  await eventually(async () => {
    await wait(0.5);
    expect(asked()).toContain("sfight_user_start_fight");
  });
  await wait(0.6);
  // Emptied in place, because `hearRequests` goes on filling this same array; a new one would stay
  // empty.
  sent.length = 0;
}

/** A fight that has begun, with so many frames in hand. */
async function fight(type: BattleType, frames = 9) {
  await enter(type);
  // Key 1 is `BattleCmd.BattleStart`. One frame more than asked for is sent, since the wait of 0.1
  // s uses one up at ten a second.
  sendFrames(frames + 1, { 1: [{}] });
  await wait(0.1);
}

/** The server lets the player in; `args` is 1 when the connection was lost and a new login does so. */
async function answerHome(args = 0) {
  await wait(0.8);
  expect(asked().at(-1)).toBe("enter_scene");
  UserCmdPto.rpc_client_enter_scene(1, args);
  await wait(0.8);
  expect(isAtHome()).toBe(true);
}

/**
 * The way home after an error: confirming the dialog leads there without `enter_scene`, which
 * `answerHome` expects. The check covers all requests since `sent` was last emptied.
 */
async function confirmError(text: string) {
  await wait(0.3);
  expect(message()).toBe(text);
  press("btnSure");
  await wait(1.6);
  expect({ isAtHome: isAtHome(), entersScene: asked().includes("enter_scene") }).toEqual({
    isAtHome: true,
    entersScene: false,
  });
}

// Runs once, since all tests share the one manager.
beforeAll(() => manager.init());

beforeEach(async () => {
  tips = await openEmptyScene({
    [ViewConfig.MAIN.path]: prefab(() => node("main_view", {}, use(Home))),
    [ViewConfig.BATTLE.path]: battleLayout,
    [ViewConfig.BATTLE_LOADING.path]: loadingLayout,
    [ViewConfig.SURE_TIP.path]: sureTipLayout,
  });
  sent = hearRequests();
  // Swallows warnings and errors of the console; take this out when looking for the cause of a
  // failing test.
  for (const level of ["warn", "error"] as const) vi.spyOn(console, level).mockReturnValue();
  // Resources count as loaded at once, so that loading does not hold up a fight. One test below
  // replaces this for a single call.
  vi.spyOn(BattleResources.prototype, "preLoadBattleRes").mockResolvedValue();
  // Each new connection overwrites `socket`, so a test that needs an earlier one must keep it
  // itself.
  NetworkManager.createSocket = () => {
    socket = new TestSocket();
    return socket;
  };
  // The views to open after a fight and the chosen speed outlive a test, so both are cleared.
  manager.resetExitFightOpenViews();
  DeviceStore.remove(LocalStorageConfig.BATTLE_SPEED_UP);
  await views.showView(ViewConfig.MAIN);
});

afterEach(async () => {
  // Ends whatever fight the test has left open; the wait lets the closing finish before the next
  // test begins.
  EventManager.Instance.emit(EventConfig.BATTLE_EXIT, true, true);
  loseConnection();
  await wait(1.5);
});

test("the display counts the deploy phase, then the fight from its start, at the speed chosen last", async () => {
  await enter(BattleType.LegionBattle);
  // Forty frames last the 4 s of the wait. None of them starts the fight, so its clock must still
  // read 01:30 while the deploy phase counts down.
  sendFrames(40);
  await wait(4);
  expect({
    deploying: wordsOf("lblViewTime2"),
    fight: wordsOf("lblLeftTime"),
    canSlowDown: shows("btnSpeedDown"),
  }).toEqual({ deploying: "7", fight: "01:30", canSlowDown: false });
  // The last argument lets these frames follow the forty sent before, and the first of them starts
  // the fight.
  sendFrames(35, { 1: [{}] }, 40);
  await wait(4);
  expect({ left: wordsOf("lblLeftTime"), showsInfo: shows("infoView"), asked: asked() }).toEqual({
    left: "01:28",
    showsInfo: false,
    asked: ["sfight_user_quick"],
  });
  // Without a stored choice the first fight asked for the quick speed. After this press the next
  // fight must begin slowly, offer the speed-up button and send no such request.
  press("btnSpeedDown");
  await fight(BattleType.Friend);
  expect({ canSpeedUp: shows("btnSpeedUp"), asked: asked() }).toEqual({ canSpeedUp: true, asked: [] });
});

// Each row holds the stars, the seconds from the last frame to the result, and the `args` of the
// login that follows.
test.each([
  [1, 1, 0],
  [3, 2.4, 1],
])(
  "the frames in hand play out, and with %i stars the result follows after %d s",
  async (star, delay, entry) => {
    // Thirty frames last 3 s. With one star the result is due 1 s later, so the exit button is
    // still hidden after 3.8 s and there after 4.1 s.
    await fight(BattleType.FightSelf, 30);
    end(star);
    // The battle server hangs up right after the result, which must not bring a tip.
    socket.end();
    await wait(2.8 + delay);
    expect(shows("btnExit")).toBe(false);
    await wait(0.3);
    press("btnExit");
    await answerHome(entry);
    expect(manager.exitFightOpenViews.map(({ view }) => view)).toEqual([
      ViewConfig.MILITARY_VIEW,
      ViewConfig.DEFENCE_FORMAT_EDITOR,
    ]);
    expect({ tips, goId: manager.goId }).toEqual({ tips: [], goId: undefined });
  },
);

test("a stage is left without a question before anything has happened, and without a result", async () => {
  await enter(BattleType.PvEUnify);
  press("btnClose");
  expect(asked()).toEqual(["sfight_user_retreat"]);
  // The server confirms the retreat. Nothing is pressed before `answerHome`, so a result screen
  // would keep the player from arriving.
  end(0, RETREAT);
  await answerHome();
});

test("a matched fight asks first and shows the defeat, whatever becomes of the room", async () => {
  await enter(BattleType.PvPMatch);
  press("btnClose");
  await wait(0.3);
  expect({ message: message(), asked: asked() }).toEqual({ message: "是否退出当前战斗？", asked: [] });
  press("btnSure");
  // The result and the cut arrive together after the question is confirmed; the defeat must still
  // show, without a tip and without another question.
  end(0, RETREAT);
  socket.end();
  await wait(1.2);
  expect({ asks: views.isOpen(ViewConfig.SURE_TIP), tips, showsExit: shows("btnExit") }).toEqual({
    asks: false,
    tips: [],
    showsExit: false,
  });
  press("btnNext");
  await answerHome();
});

test("a won stage counts down to the next, and a request that is passed over ends in the error dialog", async () => {
  vi.spyOn(PvePto, "nowPassId", "get").mockReturnValue(8);
  await fight(BattleType.PvEUnify);
  end(3);
  // Nine frames take 0.9 s and the result of three stars 2.4 s more, so the countdown has run for
  // about a second when it reads 4.
  await wait(4.5);
  expect(wordsOf("nextTime")).toBe("4秒后自动挑战");
  await wait(4);
  expect(asked().at(-1)).toBe("pve_start_fight");
  // The request for the next stage stays unanswered, which must end in the dialog for missing
  // data.
  await wait(10);
  await confirmError(BATTLE_ERRORS.data);
});

test("who reads what a reward is, or has no connection, keeps the next stage from beginning, and a fight of a chain begins with nothing over it", async () => {
  vi.spyOn(PvePto, "nowPassId", "get").mockReturnValue(8);
  await fight(BattleType.PvEUnify);
  end(3);
  await wait(4.5);
  // Halts the countdown: 9 s later it still reads 4, where it would otherwise have run out.
  await views.showView(ViewConfig.GAIN_VIEW, 103000);
  await wait(9);
  expect(wordsOf("nextTime")).toBe("4秒后自动挑战");
  await views.showView(ViewConfig.RECONNECT_VIEW);
  // The reconnect view is already open when this one closes, so the countdown stays halted without
  // a gap.
  views.closeView(ViewConfig.GAIN_VIEW);
  await wait(9);
  expect(wordsOf("nextTime")).toBe("4秒后自动挑战");
  views.closeView(ViewConfig.RECONNECT_VIEW);
  // With both views gone it goes on from where it stood: 2.5 s take it from 4 to 2.
  await wait(2.5);
  expect(wordsOf("nextTime")).toBe("2秒后自动挑战");
  // Opened once more so that the next fight finds it there and has to close it.
  await views.showView(ViewConfig.GAIN_VIEW, 103000);
  await fight(BattleType.PvEUnify);
  expect(views.isOpen(ViewConfig.GAIN_VIEW)).toBe(false);
  expect(views.isOpen(ViewConfig.BATTLE)).toBe(true);
});

test("to another feature a fight is left by its result alone, and by way of home", async () => {
  // Ties the check for a running fight to the real flag, so that the jump is refused now and
  // allowed once the result stands.
  vi.spyOn(FeatureLinks, "isInBattle").mockImplementation(() => GameConst.IS_IN_BATTLE);
  await fight(BattleType.PvPSiege);
  expect({ goes: JumpViewUtils.gotoSign(), tips }).toEqual({ goes: false, tips: ["战斗中无法前往"] });
  end(1);
  await wait(3);
  // The jump is accepted but opens nothing yet: the player has to reach home first.
  expect({ goes: JumpViewUtils.gotoSign(), isOpen: views.isOpen(ViewConfig.SIGN_IN) }).toEqual({
    goes: true,
    isOpen: false,
  });
  await answerHome();
  // The jump takes the place of the views that would otherwise open after the fight.
  expect(manager.exitFightOpenViews).toEqual([]);
  const { goId } = manager;
  // The jump waits here as a function. The empty main view does not run it, so the test does.
  if (typeof goId === "function") goId();
  await wait(0.2);
  expect(views.isOpen(ViewConfig.SIGN_IN)).toBe(true);
});

test("a siege shows the shields that are won, and war merit even when there is none", async () => {
  await fight(BattleType.PvPSiege);
  // An amount of 0 must still be shown, as "+0".
  GamePto.rpc_client_sfight_fight_reward([{ id: 108002, amount: 0 }]);
  end(2);
  await wait(5);
  const shields = [1, 2, 3].map((step) => engine.scene.seek("nodeSheild")?.seek(`sheild${step}`)?.active);
  expect(shields).toEqual([true, true, false]);
  expect(engine.scene.seek("lblZhangong")?.getComponent(Label)).toMatchObject({
    text: "+0",
    color: "#FC4F3D",
  });
});

test("after sixty wins the search for another target asks first", async () => {
  // Lets the check pass, so that nothing but the question about the wins can hold the search back.
  vi.spyOn(PvpPto, "checkPvpSiegeCon").mockReturnValue(true);
  vi.spyOn(PvpPto, "getPvpInfo").mockReturnValue({ winCnt: 60, score: 0 });
  await fight(BattleType.PvPSiege);
  end(1);
  await wait(2.2);
  press("btnNext");
  await wait(0.3);
  expect({ message: message(), searches: asked().includes("pvp_search") }).toEqual({
    message: expect.stringContaining("60次"),
    searches: false,
  });
  press("btnSure");
  expect(asked().at(-1)).toBe("pvp_search");
});

// The limit itself is refused: with 300 s left the tip about the last five minutes appears, with
// 301 s the request goes out.
test.each([
  [300, false],
  [301, true],
])("%i s before midnight the next wave is asked for: %s", async (left, isAsked) => {
  // The day's end in milliseconds; with the server's time at 0 it is also the time that is left.
  vi.spyOn(Tools, "getTodayTime").mockReturnValue(1000 * left);
  vi.spyOn(ServerTime, "now").mockReturnValue(0);
  vi.spyOn(DefenceWarPto, "getDefenseInfo").mockReturnValue({ curLayerId: 2 } as DefenceWarInfo);
  await fight(BattleType.DefensePavilion);
  end(1);
  await wait(2.2);
  press("btnNext");
  await wait(0.3);
  expect(asked().includes("defence_war_fight")).toBe(isAsked);
  // Lets the open request fail for want of an answer, so each case ends with one tip that tells
  // whether it was sent.
  passOverRequests();
  expect(tips).toEqual([isAsked ? "服务器没有回应，请重试" : "跨天前5分钟不能挑战"]);
});

test.each([
  [{ fightStatus: 1 }, 0, "您处于战斗状态无法挑战其它玩家"],
  [{}, 1, "该玩家处于战斗状态无法挑战"],
  [{ tili: 0, buyTili: 5 }, 0, "不足，今日无法继续购买"],
])("a matched fight is not asked for by %j against the status %i", (own, fightStatus, tip) => {
  // The defaults alone put nothing in the way, so each row's tip comes from the one obstacle it
  // adds.
  vi.spyOn(MatchPto, "userInfo", "get").mockReturnValue({ fightStatus: 0, tili: 1, ...own } as MatchUserInfo);
  manager.gotoPvPMatch({ fightStatus } as MatchChallenger, 0);
  expect({ tips, asked: asked() }).toEqual({ tips: [expect.stringContaining(tip)], asked: [] });
});

test.each([
  [true, "pvp_search"],
  [false, "enter_scene"],
])(
  "the search for another target (still allowed: %s) never leaves the player in a dead fight",
  async (isAllowed, request) => {
    // The check passes when the button is pressed and may fail before the retreat is confirmed.
    // What it says at that later moment decides between the next search and the way home.
    const check = vi.spyOn(PvpPto, "checkPvpSiegeCon").mockReturnValue(true);
    await enter(BattleType.PvPSiege);
    press("btnSearchNext");
    check.mockReturnValue(isAllowed);
    end(0, RETREAT);
    await wait(1);
    expect(asked()).toEqual(["sfight_user_retreat", request]);
  },
);

// The first fault is wrapped in a function because `socket` has no value while this table is
// built; called later, it cuts the newest connection.
test.each<[string, () => void, string]>([
  ["the battle connection is cut", () => socket.end(), BATTLE_ERRORS.network],
  ["the game connection is lost", loseConnection, BATTLE_ERRORS.network],
  ["the battle server closes", () => FightdLoginPto.rpc_client_fightd_close(3, "维护"), "维护(3)"],
])(
  "when %s in the second fight of a chain, what is in hand plays out and the dialog leads home",
  async (_, fault, text) => {
    await fight(BattleType.Friend);
    end(1);
    await wait(2.2);
    press("btnNext");
    // Kept because the second fight overwrites `socket`. Ending the old one must not disturb the
    // new fight.
    const first = socket;
    await fight(BattleType.Friend, 25);
    first.end();
    fault();
    // The 25 frames last 2.5 s: after 2 s no dialog may show, after 4 s it must be there.
    await wait(2);
    expect(views.isOpen(ViewConfig.SURE_TIP)).toBe(false);
    await wait(2);
    await confirmError(text);
  },
);

test("a battle server that falls silent is given up", async () => {
  await fight(BattleType.Friend);
  // Nothing follows the nine frames in hand, so by now the client must have given up waiting for
  // more.
  await wait(12.2);
  await confirmError(BATTLE_ERRORS.network);
});

// Each row halts the way into a fight one step later: before the information, before the room, at
// its refusal, and at a frame rate of 0.
test.each<[string, () => unknown]>([
  ["no information", () => GamePto.rpc_client_sfight_loading()],
  ["a silent battle server", () => connect(BattleType.Friend)],
  [
    "a refused room",
    () => connect(BattleType.Friend).then(() => SfightUserPto.rpc_client_sfight_user_auth(-1)),
  ],
  [
    "no frame rate",
    () => connect(BattleType.Friend).then(() => SfightUserPto.rpc_client_sfight_user_init_fight("{}", 0)),
  ],
])("a first fight with %s only takes the loading screen away", async (_, begin) => {
  await begin();
  await wait(11);
  expect({ isAtHome: isAtHome(), asks: views.isOpen(ViewConfig.SURE_TIP) }).toEqual({
    isAtHome: true,
    asks: false,
  });
});

test("a fight that is given up while it loads leaves nothing to the next one", async () => {
  // Becomes the function that ends the loading. Only the first fight gets this promise; the next
  // is served by the mock from `beforeEach`.
  let loaded = () => {};
  vi.spyOn(BattleResources.prototype, "preLoadBattleRes").mockReturnValueOnce(
    new Promise((done) => {
      loaded = done;
    }),
  );
  await connect(BattleType.Friend);
  // Gives the abandoned fight an object with a status, so that anything it left behind would show
  // in `getInitObjStatusData`.
  SfightUserPto.rpc_client_sfight_user_init_fight('{"16":[{"id":1}]}', 10);
  await wait(0.5);
  loseConnection();
  await connect(BattleType.Friend);
  // The first fight's loading ends while the second is already connected; it must not open the
  // battle view for it.
  loaded();
  await wait(0.5);
  expect({
    isInBattle: views.isOpen(ViewConfig.BATTLE),
    objects: SfightUserPto.getInitObjStatusData(),
  }).toEqual({ isInBattle: false, objects: [] });
});

test("a loss while the battle view opens brings the home screen back", async () => {
  // The inner call reaches the real method, because the replacement holds for one call and is used
  // up by then. The microtask loses the connection right after it, while the view is still
  // opening.
  vi.spyOn(views, "enterBattle").mockImplementationOnce(() => {
    views.enterBattle();
    queueMicrotask(loseConnection);
  });
  await connect(BattleType.Friend);
  SfightUserPto.rpc_client_sfight_user_init_fight("{}", 10);
  await wait(2);
  expect(views.enterBattle).toHaveBeenCalled();
  expect(isAtHome()).toBe(true);
});

test.each<[string, () => unknown]>([
  ["the connection is lost", loseConnection],
  ["the server stays silent", () => wait(10)],
])("a player on the way home arrives though %s", async (_, fault) => {
  await enter(BattleType.Friend);
  // Both faults strike after the retreat is confirmed, when the player is already on the way home.
  end(0, RETREAT);
  await wait(0.8);
  await fault();
  await wait(0.8);
  expect(isAtHome()).toBe(true);
});

test.each([
  ["counts for the missions once its last frame was seen", () => {}, 1],
  ["is left to the new login to count when the connection was lost before", loseConnection, 0],
])("a fight %s", async (_, happen, times) => {
  const count = vi.fn();
  await fight(BattleType.Friend, 30);
  // `count` is both the handler and its owner, so `removeAll` below takes away this one alone.
  EventManager.Instance.on(EventConfig.BATTLE_END_NORMAL_MISSION, count, count);
  end(3);
  happen();
  await wait(6.5);
  EventManager.Instance.removeAll(count);
  expect({ showsNext: shows("btnNext"), counts: count.mock.calls.length }).toEqual({
    showsNext: true,
    counts: times,
  });
});

// Three stars bring the result 2.4 s after the last frame: 0.5 s falls within the thirty frames,
// 1.5 s before the result and 3 s after it.
test.each([
  ["while the last frames play", 30, 0.5],
  ["just before the result screen", 0, 1.5],
  ["while the result stands there", 0, 3],
])("a loss %s does not call a won fight interrupted", async (_, frames, seconds) => {
  await fight(BattleType.Friend, frames);
  end(3);
  await wait(seconds);
  loseConnection();
  await wait(6.5);
  expect({ tips, showsNext: shows("btnNext"), asks: views.isOpen(ViewConfig.SURE_TIP) }).toEqual({
    tips: [],
    showsNext: true,
    asks: false,
  });
});
