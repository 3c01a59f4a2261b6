/*
 * Plays server, host and player against a real LoginHandler, with test sockets in place of the
 * network. The way into the game is a table of stages that walk goes through in order, and a test
 * cuts, silences or refuses the connection at a chosen stage. Calls are packed and unpacked with
 * the real protocol, and time passes when pass updates the schedule. Results are read from the
 * sockets opened, the calls heard on the newest one, and the list of what the player has seen.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { firstRequests } from "@/startup/requestQueue";
import { NetName } from "@/startup/rpc/NetName";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { RPC } from "@/startup/rpc/RPC";
import { rulesOf } from "@/startup/rpc/rulesOf";
import { writeSchema } from "@/startup/rpc/SchemaText";
import { SocketState } from "@/startup/rpc/Socket";
import { TestSocket } from "@/startup/rpc/testing";
import { SDK } from "@/startup/sdk/SDK";
import { HANDLE_SELECT_HOST_KEY } from "./chooseWorld";
import { LoginHandler } from "./LoginHandler";
import { preload } from "./preload";
import { CloseReasonType, calls } from "./protocol";

vi.mock("./preload");

const events = EventManager.Instance;
const worlds = [3, 7, 9].map((hostId) => ({ hostId, masterHostId: hostId, hostName: "", ts: 0, state: 1 }));
/**
 * The server's side of the protocol: it packs what the server says and unpacks what the client has
 * sent.
 */
const rpc = new RPC(NetworkManager.schema);
rpc.cfg.load(writeSchema(rulesOf({ login: { calls } })));

let handler: LoginHandler;
let sockets: TestSocket[];
/** What the player has met: "+main" for a view that opened, "-main" for one that closed, and tips and messages. */
let seen: string[];
let finishLoading: (isComplete?: boolean) => void;
/** The host tells whether there is a network. */
let tellNetwork: (isOnline: boolean) => void;

/**
 * The newest socket stands for the one in use, so after a reconnect the same stages act on the new
 * connection.
 */
const socket = () => sockets[sockets.length - 1];

/** The server calls the client. */
function say(name: keyof typeof calls, ...args: unknown[]) {
  socket().receive(rpc.pack(rpc.cfg.getPidFromPname(name), ...args));
}

/** What the client has called on the socket in use, but for the heartbeats and the records among the arguments. */
function heard() {
  // Arguments that are objects are dropped, so the login shows as its bare name.
  const called = socket().sent.map((record) => {
    const [id = 0, ...args] = rpc.unpack(record, RPC.RPC_HEADER_SIZE) ?? [];
    return [rpc.cfg.getPnameFromPid(id), ...args.filter((arg) => typeof arg !== "object")].join(" ");
  });
  return called.filter((call) => call !== "rpc_server_heartbeat");
}

const throwOut = () => say("rpc_client_close_reason", CloseReasonType.LOGIN_ELSEWHERE, '["elsewhere"]');

function pass(seconds: number) {
  // Steps of a tenth of a second: one second is ten frames, which matters where work is done once
  // a frame.
  for (let i = 0; i < seconds * 10; i++) GlobalSchedule.Instance.update(0.1);
}

/** The way into the game, as server and player go it. */
const road: Record<string, () => unknown> = {
  // The order of the keys is the order of the stages, and tests refer to them by index: 0
  // connecting, 1 handshake, 2 login, 3 choice, 4 loading, 5 pause, 6 entry.
  connecting: () => socket().open(),
  handshake: () => say("rpc_client_version_return", 1, "utf-8"),
  login: () => say("rpc_client_roll_login_server_list", worlds, [], [9]),
  choice: () => {
    handler.selectHost(7);
    events.emit(EventConfig.LOGIN_HOST_SELECTED, false, 7);
  },
  loading: () => {
    finishLoading();
    // The client goes on from the loading in promise callbacks: a timeout lets them run before the
    // next stage.
    return new Promise((done) => setTimeout(done));
  },
  pause: () => pass(1),
  entry: () => say("rpc_client_enter_scene", 1, 1),
};
const stages = Object.keys(road);

/**
 * The end is exclusive: walk(0, 3) goes as far as the list of worlds, which is all a way back
 * needs before the entry, and walk(0, 6) stops just before the entry.
 */
async function walk(from = 0, to = stages.length) {
  for (const stage of stages.slice(from, to)) await road[stage]();
}

beforeEach(() => {
  seen = [];
  sockets = [];
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  // These spies without a replacement still call through: they record what was subscribed, stored
  // and scheduled, so that afterEach can undo it. They must be in place before the handler is
  // built.
  vi.spyOn(events, "on");
  vi.spyOn(DeviceStore, "set");
  vi.spyOn(GlobalSchedule.Instance, "schedule");
  vi.spyOn(ViewManager.Instance, "preCreateView").mockResolvedValue();
  vi.spyOn(ViewManager.Instance, "moveLoginView").mockReturnValue();
  vi.spyOn(ViewManager.Instance, "coversDialogs", "get").mockReturnValue(false);
  vi.spyOn(ViewManager.Instance, "closeView").mockImplementation(({ viewName }) => {
    seen.push(`-${viewName}`);
  });
  vi.spyOn(ViewManager.Instance, "showView").mockImplementation(async ({ viewName }, params) => {
    const { title, text } = { ...(params as { title?: string; text?: string }) };
    seen.push(title ? `${title}: ${text}` : `+${viewName}`);
    return new Node();
  });
  vi.spyOn(TipsManager.Instance, "showTips").mockImplementation((text) => void seen.push(text));
  vi.mocked(preload)
    .mockReset()
    .mockReturnValue(
      new Promise((done) => {
        finishLoading = (isComplete = true) => done(isComplete);
      }),
    );
  // No socket opens by itself: it stays connecting until a test calls open on it.
  NetworkManager.createSocket = () => {
    sockets.push(new TestSocket());
    return socket();
  };
  vi.spyOn(host, "onNetworkChange").mockImplementation((listener) => {
    tellNetwork = listener;
  });
  handler = new LoginHandler();
  handler.connect("ws://game");
});

afterEach(() => {
  // The records live in the spies, so this must come before restoreAllMocks. A listener or timer
  // left behind would act in the next test.
  for (const [name, listener, owner] of vi.mocked(events.on).mock.calls) events.off(name, listener, owner);
  for (const [timer] of vi.mocked(GlobalSchedule.Instance.schedule).mock.calls)
    GlobalSchedule.Instance.unschedule(timer);
  for (const [key] of vi.mocked(DeviceStore.set).mock.calls) DeviceStore.remove(key);
  NetworkManager.closeNet(NetName.DEFAULT);
  GameConst.setUpAppConfig({});
  vi.restoreAllMocks();
});

test("tells when the player can only wait for the server", async () => {
  const waits = [];
  for (const stage of stages) {
    if (handler.isAwaited) waits.push(stage);
    await road[stage]();
  }
  // A cut in the game leaves the client offline with an address to return to, which counts as
  // awaited, too.
  socket().end();
  expect({ waits, isAwaited: handler.isAwaited }).toEqual({
    waits: ["connecting", "handshake", "login", "entry"],
    isAwaited: true,
  });
});

test("leads into the game", async () => {
  await walk();
  expect(heard()).toEqual([
    `rpc_server_version 3.6.2 ${GameConst.CLIENT_VERSION} NULL internal`,
    "rpc_server_login",
    "rpc_server_roll_login_select_hostid 7",
  ]);
  expect(seen).toEqual(["+loginSelect", "+main"]);
});

test.each(stages.map((name, i) => [name, i]))(
  "goes on when the server restarts before: %s",
  async (_, lost) => {
    await walk(0, lost);
    socket().end();
    pass(1);
    await walk(0, 3);
    // What was done before the cut is not repeated. Lost before stage 5, the choice and the
    // loading are behind the player and the walk goes on at 5; lost before stage 1, it goes on at
    // 3 with the choice.
    await walk(Math.max(3, lost));
    expect(heard().at(-1)).toBe("rpc_server_roll_login_select_hostid 7");
    expect(seen.filter((one) => one === "+main")).toHaveLength(1);
    expect(preload).toHaveBeenCalledTimes(1);
  },
);

test("returns to the open game behind a cover", async () => {
  await walk();
  seen = [];
  socket().end();
  pass(1);
  expect(seen).toEqual(["+reconnect"]);
  await walk(0, 3);
  // The choice is sent again as soon as the worlds are listed, without the player.
  expect(heard().at(-1)).toBe("rpc_server_roll_login_select_hostid 7");
  await walk(6);
  expect(seen).toEqual(["+reconnect", "-reconnect", "已重连至游戏"]);
});

test.each([
  ["is cut", () => socket().end()],
  ["is told of a login elsewhere that may have been its own", () => throwOut()],
])("in the background, a client that %s waits for the player", async (_, lose) => {
  await walk(0, 6);
  // The cut comes after the choice was sent and before the entry, so a login elsewhere reported
  // soon after may be the client's own. Otherwise the second case would end the game instead of
  // waiting.
  socket().end();
  pass(1);
  await walk(0, 3);
  road.entry();
  events.emit(EventConfig.GAME_HIDE_IN_BACK);
  lose();
  pass(5);
  // He may have gone on with another device, which this one must not throw out.
  tellNetwork(true);
  expect(sockets).toHaveLength(2);
  events.emit(EventConfig.GAME_RE_SHOW);
  expect(sockets).toHaveLength(3);
});

test("a player who often looks in for a moment is not thrown out by the server", async () => {
  await walk();
  // None of these stays reaches the ten seconds after which a player counts as settled. Hiding the
  // game settles him at once; without that, the short stays would count like those of a server
  // that lets nobody stay.
  for (let visits = 1; visits < 30; visits++) {
    events.emit(EventConfig.GAME_HIDE_IN_BACK);
    socket().end();
    events.emit(EventConfig.GAME_RE_SHOW);
    await walk(0, 3);
    road.entry();
  }
  socket().end();
  expect(handler.hasEnded).toBe(false);
});

test.each<[string, number, end: () => void]>([
  ["cannot be reached", 0, () => socket().end()],
  ["closes each login", 2, () => socket().end()],
  ["wants another login each time", 3, () => say("rpc_client_close_reason", -1, "[]")],
  ["lets nobody stay", stages.length, () => socket().end()],
])("gives up after 30 attempts on a server that %s", async (_, stages, end) => {
  // The bound of 40 ends the loop should the client never give up. The second after each end is
  // the pause before the next attempt.
  while (!handler.hasEnded && sockets.length < 40) {
    await walk(0, stages);
    end();
    pass(1);
  }
  pass(5);
  expect(sockets).toHaveLength(30);
  expect(seen.at(-1)).toBe("服务器连接失败: 请检查网络后重试，如长时间无法连接，联系客服处理(-99)");
});

/**
 * The first entry of the list is a format and the rest fill it in: "%s后维护" with "5分钟" gives
 * "5分钟后维护". A filled-in text such as "100%d" is not formatted again, and a text that is no list is
 * shown as it came. The number in brackets is the reason.
 */
const FORMAT = '["%s后维护","5分钟"]';
test.each([
  [CloseReasonType.SERVER_CLOSE, FORMAT, "系统提示: 5分钟后维护(1)"],
  [CloseReasonType.LOGIN_ELSEWHERE, '["%s","100%d"]', "与服务器断开连接: 100%d(3)"],
  [CloseReasonType.LOGIN_ELSEWHERE, "no list", "与服务器断开连接: no list(3)"],
])("ends with the server's notice: %s %s", async (reason, desc, message) => {
  await walk();
  say("rpc_client_close_reason", reason, desc);
  socket().end();
  events.emit(EventConfig.GAME_HIDE_IN_BACK);
  events.emit(EventConfig.GAME_RE_SHOW);
  pass(5);
  expect(seen.at(-1)).toBe(message);
  expect(sockets).toHaveLength(1);
});

test("logs in anew when the server asks for it, but not for ever", async () => {
  await walk();
  const first = socket();
  for (let logins = 1; logins <= 6; logins++) {
    say("rpc_client_close_reason", CloseReasonType.LOGIN_NO_CACHE, "[]");
    // The old socket reports its end when the new one is there.
    first.end();
    // Had the late end of the replaced socket counted as a loss, the new connection would have
    // been given up for nothing.
    expect(sockets).toHaveLength(1 + logins);
    await walk(0, 2);
  }
  // Six requests have each opened one more socket. The seventh ends the login with a message.
  say("rpc_client_close_reason", CloseReasonType.LOGIN_NO_CACHE, "[]");
  expect(seen.at(-1)).toBe("登录失败: 请稍后重试，如长时间无法登陆，请联系客服处理(-1)");
});

test("keeps the connection busy while the player logs in on the host, and only then", async () => {
  GameConst.setUpAppConfig({ internalDebug: false });
  const login = vi.spyOn(SDK, "login").mockReturnValue();
  await walk(0, 2);
  // The host has been asked and does not answer. That silence is the player's, so the connection
  // outlasts the usual 15 seconds.
  pass(60);
  const beat = 'rpc_server_fightd_reserve {"module":"ka","action":"hb","param":"{}"}';
  expect(sockets).toHaveLength(1);
  // One call every ten seconds makes six in a minute. The slice leaves out the handshake.
  expect(heard().slice(1)).toEqual(Array(6).fill(beat));
  login.mock.calls[0][2](true, { openId: "1", accessToken: "" });
  await walk(2, 3);
  pass(20);
  // The handshake, six of these calls and the login make eight: the 20 seconds after the login
  // have added none.
  expect(heard()).toHaveLength(8);
});

test.each([
  ["network", 2, { isAwaited: true, canAskHost: false }],
  ["page", 1, { isAwaited: false, canAskHost: true }],
  ["button", 1, { isAwaited: false, canAskHost: false }],
] as const)("a host whose login waits for the %s may be silent", async (wait, connections, offers) => {
  GameConst.setUpAppConfig({ internalDebug: false });
  const login = vi.spyOn(SDK, "login").mockReturnValue();
  vi.spyOn(SDK, "loginWait", "get").mockReturnValue(wait);
  // The host is asked once the handshake is answered. After 15 seconds of silence, a wait for the
  // network counts as a lost connection, a wait for a page lets the player ask again, and a wait
  // for a button changes nothing.
  await walk(0, 2);
  pass(15);
  expect(sockets).toHaveLength(connections);
  expect(handler).toMatchObject(offers);
  if (!handler.canAskHost) return;
  handler.askHost();
  expect({ isAwaited: handler.isAwaited, canAskHost: handler.canAskHost }).toEqual({
    isAwaited: true,
    canAskHost: false,
  });
  // The third argument of SDK.login is its callback. A refusal makes it possible to ask the host
  // once more.
  login.mock.lastCall?.[2](false);
  expect({ last: seen.at(-1), canAskHost: handler.canAskHost }).toEqual({
    last: "SDK登录失败，请重试",
    canAskHost: true,
  });
});

test("further taps on a server do not begin its login anew, those on another one do", async () => {
  for (const stage of stages.slice(0, 3)) {
    handler.connect("ws://game");
    expect(sockets).toHaveLength(1);
    await road[stage]();
  }
  handler.connect("ws://other");
  // Another account at the same address is another login: the second socket came with the new
  // address, the third comes with the new name.
  handler.accountName = "another";
  handler.connect("ws://other");
  expect(sockets).toHaveLength(3);
});

test("an address that no browser opens ends the login with a word", () => {
  vi.spyOn(console, "error").mockReturnValue();
  // connectURL throws at once here, so no socket will ever report a close: without a catch the
  // player would wait without a word.
  vi.spyOn(NetworkManager.getNet(NetName.DEFAULT), "connectURL").mockImplementation(() => {
    throw new SyntaxError("the address is invalid");
  });
  handler.connect("wss://game:99999");
  expect(seen.at(-1)).toBe("系统提示: 加载配置文件失败，请稍后重试");
  expect(handler.hasEnded).toBe(true);
});

// Stages 3 to 5 are left out because there the client waits for the player or for its own loading,
// and the server owes nothing.
test.each([0, 1, 2, 6])("a first login that falls silent after %i stages begins anew", async (silentFrom) => {
  await walk(0, silentFrom);
  pass(14);
  expect(sockets).toHaveLength(1);
  pass(1);
  expect(sockets).toHaveLength(2);
});

test("sends the first requests with each entry into home, one a frame", async () => {
  const sent: string[] = [];
  firstRequests.register({ rank: 12, fun: () => sent.push("rank") });
  firstRequests.register({ rank: 11, fun: () => sent.push("shop"), when: () => false });
  firstRequests.register({ rank: 1, fun: () => sent.push("chapters") });
  await walk();
  // A single frame sends a single request. Rank 1 goes first though it was registered last, and
  // the one whose condition is false is skipped.
  GlobalSchedule.Instance.update(0.01);
  expect(sent).toEqual(["chapters"]);
  pass(1);
  // Another entry whose last argument is 0 neither repeats the requests nor opens the main view
  // again.
  say("rpc_client_enter_scene", 1, 0);
  pass(1);
  expect(sent).toEqual(["chapters", "rank"]);
  expect(seen.filter((one) => one === "+main")).toHaveLength(1);
});

test("takes the player to the world chosen before, without asking", async () => {
  GameConst.setUpAppConfig({ internalDebug: false, experience: true });
  DeviceStore.set(HANDLE_SELECT_HOST_KEY, "12");
  await walk(0, 3);
  // World 12 is not in the list that the server sent: the stored choice is followed all the same.
  // It is removed once used.
  expect(handler.hostId).toBe(12);
  expect(DeviceStore.get(HANDLE_SELECT_HOST_KEY)).toBeUndefined();
});

test.each([
  ["a newly chosen world that does not let the player in is not chosen again", false, 7],
  ["a chosen world where the player has been stays his, though it is closed for a while", true, 3],
])("%s", async (_, hasBeenThere, hostId) => {
  GameConst.setUpAppConfig({ internalDebug: false, experience: true });
  DeviceStore.set(HANDLE_SELECT_HOST_KEY, "3");
  const begin = async () => {
    await walk(0, 2);
    say("rpc_client_roll_login_server_list", worlds, [{ hostId: 7, uid: 1, name: "", lv: 1, ts: 0 }], []);
  };
  const close = () => say("rpc_client_close_reason", CloseReasonType.SERVER_CLOSE, '["not open"]');
  // Each round ends with a new handler, as after a restart. With close alone, world 3 has never
  // let the player in, and the next login falls back to 7, where he has a character. With an entry
  // first, the later refusal does not take 3 from him.
  for (const end of hasBeenThere ? [road.entry, close] : [close]) {
    await begin();
    await walk(4, 6);
    end();
    handler = new LoginHandler();
    handler.connect("ws://game");
  }
  await begin();
  expect(handler.hostId).toBe(hostId);
});

// Unlike on a first login, silence after stage 3 counts, too: the world is known, so the choice
// has been sent and the server owes the entry.
test.each([0, 1, 2, 3])("a way back that falls silent after %i stages is tried anew", async (silentFrom) => {
  await walk();
  socket().end();
  pass(1);
  await walk(0, silentFrom);
  pass(14);
  expect(sockets.length).toBe(2);
  pass(1);
  expect(sockets.length).toBe(3);
  await walk(0, 3);
  road.entry();
  // A minute in the game without another socket shows that the patience of the login has ended
  // with the entry.
  pass(60);
  expect({ sockets: sockets.length, last: seen.at(-1) }).toEqual({ sockets: 3, last: "已重连至游戏" });
});

test("a way back goes on as long as something comes, be it a piece of a call", async () => {
  await walk();
  socket().end();
  pass(1);
  road.connecting();
  const answer = rpc.pack(rpc.cfg.getPidFromPname("rpc_client_version_return"), 1, "utf-8");
  // Each piece of five bytes comes one second before the patience of 15 ends and starts it anew.
  // The login that follows shows that the pieces were put together.
  for (let start = 0; start < answer.length; start += 5) {
    pass(14);
    socket().receive(answer.subarray(start, start + 5));
  }
  expect({ sockets: sockets.length, last: heard().at(-1) }).toEqual({ sockets: 2, last: "rpc_server_login" });
});

test("a login whose last word never comes begins anew, whatever else the world tells", async () => {
  await walk(0, 6);
  const chat = () => say("rpc_client_common_tips", "news", 1);
  // The first chat line, after 10 seconds, is news and moves the end to 10 + 15 = 25. The second,
  // at 20, is the same call again and moves nothing: the line holds at 24 and is left at 25.
  for (const seconds of [10, 10, 4]) {
    pass(seconds);
    expect(sockets).toHaveLength(1);
    chat();
  }
  pass(1);
  expect(sockets).toHaveLength(2);
});

// The numbers are the seconds that each socket was the newest. Both 15 + 30 + 4 * 60 and 19 * 15
// make 285. A socket that opened but has said nothing keeps the short wait, because the next one
// is opened beside it and the first may still answer.
test.each([
  ["opens no socket has more time with each", 0, [15, 30, 60, 60, 60, 60]],
  ["says nothing is asked again and again, and", 1, Array<number>(19).fill(15)],
  ["never lists its worlds has more time with each attempt, and", 2, [15, 30, 60, 60, 60, 60]],
])("a server that %s is given up after some five minutes", async (_, stages, attempts) => {
  const waits: number[] = [];
  for (let last = 0; !handler.hasEnded && waits.length < 30; ) {
    if (sockets.length > last) {
      last = sockets.length;
      waits.push(0);
      await walk(0, stages);
    }
    pass(1);
    waits[waits.length - 1]++;
  }
  expect(waits).toEqual(attempts);
  expect(seen.at(-1)).toContain("服务器连接失败");
});

test.each([
  ["keeps silent on", () => road.connecting()],
  ["refuses", () => socket().end()],
])(
  "a server that is slow with its first word, and %s further lines, is heard on the first",
  async (_, meet) => {
    road.connecting();
    const first = socket();
    // One more line is opened every 15 seconds, so 90 seconds add six to the first.
    for (let seconds = 0, last = first; seconds < 90; seconds++) {
      pass(1);
      if (socket() !== last) meet();
      last = socket();
    }
    first.receive(rpc.pack(rpc.cfg.getPidFromPname("rpc_client_version_return"), 1, "utf-8"));
    // The late answer is still good: the login follows the handshake on the first socket, and the
    // others are closed.
    expect(first.sent).toHaveLength(2);
    expect(sockets.filter(({ readyState }) => readyState === SocketState.OPEN)).toEqual([first]);
    // The end of a line given up must not count as a loss of the first one: there are still seven.
    for (const other of sockets.slice(1)) other.end();
    pass(14);
    expect(sockets).toHaveLength(7);
  },
);

test("a host that never says that a refused socket is closed asks again soon, however long the server was away", () => {
  vi.spyOn(host, "closesFailedSockets", "get").mockReturnValue(false);
  for (let attempts = 1; attempts <= 10; attempts++) {
    expect(sockets).toHaveLength(attempts);
    // The socket reports an error and no close. The refusal resets the patience, so every attempt
    // follows after 15 seconds; as mere silence, the waits would grow to 30 and 60.
    socket().fail();
    pass(15);
  }
});

test("there, too, a silent server that refuses further lines is given up after some five minutes", () => {
  vi.spyOn(host, "closesFailedSockets", "get").mockReturnValue(false);
  road.connecting();
  for (let second = 0, last = socket(); second < 300; second++) {
    pass(1);
    // A refusal beside the open, silent socket must not reset the patience, or the client would go
    // on for ever. It gives up after 285 seconds, within the 300 here.
    if (socket() !== last) socket().fail();
    last = socket();
  }
  expect(handler.hasEnded).toBe(true);
});

test("a silent server is not asked again from the background", () => {
  road.connecting();
  events.emit(EventConfig.GAME_HIDE_IN_BACK);
  // The silence ends the first connection after 15 seconds, but in the background no other is
  // opened until the player returns.
  pass(20);
  expect(sockets).toHaveLength(1);
  events.emit(EventConfig.GAME_RE_SHOW);
  expect(sockets).toHaveLength(2);
});

test("no login follows once the game has ended", async () => {
  await walk(0, 4);
  socket().end();
  pass(1);
  road.connecting();
  // The failed loading ends the game while the second connection is still waiting for its
  // handshake. The answer that comes then is ignored, so the version is all that this socket has
  // sent.
  finishLoading(false);
  await road.loading();
  road.handshake();
  expect({ hasEnded: handler.hasEnded, calls: heard().length }).toEqual({ hasEnded: true, calls: 1 });
});

test("a line that has fallen silent is left soon once the network is back", async () => {
  // The third socket is 20 seconds into its wait of 60. The news of the network sets the patience
  // back to 15 seconds, counted from now.
  pass(15 + 30 + 20);
  tellNetwork(true);
  pass(14);
  expect(sockets).toHaveLength(3);
  pass(1);
  expect(sockets).toHaveLength(4);
});

test.each([
  ["a dead network that is back, and the next one after 15 s", [false, false, true], [3, 4]],
  ["a network that was alive all the time", [true, false, true], [2, 2]],
])("a socket that does not open is left with %s", async (_, answers, connections) => {
  // Only setTimeout is faked: the client's checks of the network wait on it, while the login's own
  // patience still follows pass.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  vi.stubGlobal("location", { href: "https://game/" });
  vi.stubGlobal("fetch", async () => {
    if (!answers.shift()) throw new TypeError("no network");
  });
  // The second socket has a patience of 30, longer than the first, and so the network is checked
  // beside it. A network that was dead and returns brings a third socket at once, with 15 seconds
  // again. One that answers the first check changes nothing, and 15 more seconds are within the
  // 30.
  pass(15);
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  const before = sockets.length;
  pass(15);
  vi.unstubAllGlobals();
  expect([before, sockets.length]).toEqual(connections);
});

test.each([
  ["fell silent", () => pass(15)],
  ["was cut", () => socket().end()],
])(
  "a choice whose line %s may come late: that login elsewhere is the client's own, the next one is not",
  async (_, lose) => {
    // The choice has been sent and the entry has not come: the server may carry it out after the
    // client has already come back on a new line.
    await walk(0, 6);
    lose();
    pass(1);
    // The first notice is explained by the lost choice and opens the third connection at once.
    // That uses up the explanation, so the second notice ends the game.
    for (const connections of [2, 3]) {
      expect({ connections: sockets.length, hasEnded: handler.hasEnded }).toEqual({
        connections,
        hasEnded: false,
      });
      await walk(0, 3);
      road.entry();
      throwOut();
    }
    expect(seen.at(-1)).toBe("与服务器断开连接: elsewhere(3)");
  },
);
