import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { WebSocket } from "ws";
import { eventually } from "@/engine/testing";
import { ChatMsgType } from "@/home/chat/ChatMsgType";
import { ChatType } from "@/home/chat/ChatType";
import { calls as chatCalls } from "@/home/chat/protocol";
import { calls as friendCalls } from "@/home/friend/protocol";
import { ItemId } from "@/home/items/ItemId";
import { CloseReasonType, calls } from "@/startup/login/protocol";
import { Network } from "@/startup/rpc/Network";
import { RPC } from "@/startup/rpc/RPC";
import { RPCDispatch } from "@/startup/rpc/RPCDispatch";
import { Schema } from "@/startup/rpc/Schema";
import type { Socket } from "@/startup/rpc/Socket";
import { calls as wizardCalls } from "@/startup/wizard/protocol";
import bootstrap from "../assets/res/rpc.txt?raw";
import { version } from "../package.json";
import { clock } from "./clock";
import { feature } from "./feature";
import { attachStandin } from "./main";
import { playersOf } from "./players";

let server: Server;
let address: string;

beforeAll(async () => {
  // `answer` is declared only below, because `attachStandin` needs the server first. That works
  // because this callback runs only when a request comes, and listening starts after both.
  server = createServer((request, response) =>
    answer(request, response, () => response.writeHead(404).end()),
  );
  const answer = attachStandin(server);
  // Port 0 lets the system choose a free one, so the address can be read only once the server
  // listens.
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  address = `127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  // `close` alone would wait for connections that are still kept alive.
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
});
afterEach(() => {
  // `splice(0)` hands over the connections and empties the list in one step, so none is closed
  // again after a later test.
  for (const network of clients.splice(0)) network.close();
  vi.restoreAllMocks();
});

/** The connections that the test has opened. */
const clients: Network[] = [];

/** A client that knows only the bootstrap schema and notes the calls of the server that matter here. */
async function connect(url = `ws://${address}/game`) {
  const received: [name: string, ...args: unknown[]][] = [];
  const schema = new Schema();
  schema.load(bootstrap);
  const dispatch = new RPCDispatch();
  const known = [calls, wizardCalls, chatCalls, friendCalls].flatMap((one) => Object.keys(one));
  // Only the names registered here are recorded; waiting with `next` for another one would fail.
  for (const name of [...known, "rpc_client_view_player"])
    dispatch.register(name, (...args) => {
      received.push([name, ...args]);
      // Loaded right in the handler, so that the calls that follow can already be read with the
      // full schema.
      if (name === "rpc_client_update_pto_str") schema.load(args[0] as string);
    });
  const open = (url: string) => new WebSocket(url, ["binary", "base64"]) as unknown as Socket;
  const network = new Network("game", new RPC(schema), dispatch, open);
  clients.push(network);
  let isClosed = false;
  network.closeCallback = () => {
    isClosed = true;
  };
  await new Promise<void>((resolve) => {
    // Set before connecting, so that the opening cannot be missed.
    network.openCallback = () => resolve();
    network.connectURL(url);
  });
  /** The arguments of the next call of this name, which is then forgotten with all before it. */
  const next = (name: string) =>
    eventually(() => {
      // With a, b and c received, `next("b")` finds place 1, cuts out a and b, returns b's
      // arguments and leaves c. Calls therefore have to be awaited in the order in which they
      // come. The error makes `eventually` try again.
      const at = received.findIndex(([one]) => one === name);
      if (at < 0) throw new Error(`${name} has not come`);
      return received.splice(0, at + 1)[at].slice(1);
    });
  // `isClosed` is a function because the variable changes later; its plain value would stay false.
  return { network, received, next, isClosed: () => isClosed };
}

/** A client whose player stands at home. */
async function enter(account: string, hostId = 1) {
  const client = await connect();
  const { network, next } = client;
  network.call("rpc_server_version", "3.6.2", "1.0.3", "NULL", "internal");
  // The server sends its schema before this answer, so the client has it from here on.
  await next("rpc_client_version_return");
  network.call("rpc_server_login", { openid: account });
  // The list comes before the world is chosen, so `accounts` shows the earlier visits and not this
  // one.
  const [, accounts] = await next("rpc_client_roll_login_server_list");
  network.call("rpc_server_roll_login_select_hostid", hostId);
  expect(await next("rpc_client_enter_scene")).toEqual([1, 1]);
  return { ...client, accounts, command: (line: string) => network.call("rpc_server_execute", line) };
}

it("serves the configuration with addresses that lead back to itself", async () => {
  const read = async (path: string) => (await fetch(`http://${address}${path}`)).json();
  const game = `ws://${address}/game`;
  expect(await read("/configs/internal/config.json?v=1")).toMatchObject({ gServerList: [{ url: game }] });
  expect(await read("/configs/native/release/nesk_30001/config.json")).toMatchObject({ gVersion: version });
  expect(await read("/server_entries/internal.json?v=1")).toMatchObject([{ name: "本机", url: game }]);
  expect(await read("/clientinfo")).toEqual({ IP: "127.0.0.1" });
  // An unknown path reaches the fallback given to `answer` in `beforeAll`.
  expect((await fetch(`http://${address}/index.html`)).status).toBe(404);
});

it("takes a client from the handshake to its home, the schema first", async () => {
  const { network, received, next } = await connect();
  network.call("rpc_server_version", "3.6.2", "1.0.3", "NULL", "internal");
  // Waits for exactly two calls without using them up, so that their order can be checked.
  await eventually(() => expect(received).toHaveLength(2));
  expect(received.map(([name]) => name)).toEqual(["rpc_client_update_pto_str", "rpc_client_version_return"]);
  network.call("rpc_server_login", { openid: "liu" });
  const [hosts, accounts, recommended] = await next("rpc_client_roll_login_server_list");
  expect({ hosts, accounts, recommended }).toEqual({
    hosts: expect.arrayContaining([expect.objectContaining({ hostId: 3 })]),
    accounts: [],
    recommended: expect.arrayContaining([1]),
  });
  network.call("rpc_server_roll_login_select_hostid", 3);
  await next("rpc_client_user_login_finish");
  expect(await next("rpc_client_enter_scene")).toEqual([1, 1]);
  network.call("rpc_server_enter_scene", 1, "");
  // The second number is 1 on coming home after the login and 0 when the scene is entered again.
  expect(await next("rpc_client_enter_scene")).toEqual([1, 0]);
});

it("knows a player again and lets each account in once", async () => {
  const first = await enter("guan", 2);
  const second = await enter("guan", 2);
  expect(second.accounts).toEqual([expect.objectContaining({ hostId: 2, name: "guan", lv: 100 })]);
  // The older connection is told the reason before it is closed, while the newer one stays open.
  expect((await first.next("rpc_client_close_reason"))[0]).toBe(CloseReasonType.LOGIN_ELSEWHERE);
  await eventually(() => expect(first.isClosed()).toBe(true));
  expect(second.isClosed()).toBe(false);
});

it("lists the player first who has played last", async () => {
  for (const hostId of [2, 4]) await enter("wandering", hostId);
  const { accounts } = await enter("wandering", 2);
  // When this list was sent, the last visit was to world 4 and the one before to world 2. The
  // choice of world 2 in this third visit comes too late to change it.
  expect(accounts).toMatchObject([{ hostId: 4 }, { hostId: 2 }]);
});

it("names the chosen world on the player's card", async () => {
  const { network, next } = await enter("yun", 3);
  network.call("rpc_server_view_player", String(playersOf("yun")[0].uid), 0);
  expect((await next("rpc_client_view_player"))[2]).toMatchObject({ vinfo: { serverName: "官渡之战" } });
});

it("lets two players find each other, become friends and write in private", async () => {
  // He has played in another world before, where nobody finds him any more.
  await enter("yunchang", 2);
  const [bei, yu] = [await enter("xuande"), await enter("yunchang")];
  // The first player of an account is the one who played last. For "yunchang" that is the one in
  // world 1, not the one made in world 2 above.
  const [beiId, yuId] = ["xuande", "yunchang"].map((account) => playersOf(account)[0].uid);
  // The name and the number must both find the same single player.
  for (const words of ["yunchang", String(yuId)]) {
    bei.network.call("rpc_server_friend_recommend", words);
    expect(await bei.next("rpc_client_friend_recommend")).toMatchObject([[{ uid: yuId, name: "yunchang" }]]);
  }
  bei.network.call("rpc_server_friend_apply", yuId);
  // The call's only argument is a list that has this player somewhere in it; others may stand
  // there, too.
  const among = (uid: number) => [expect.arrayContaining([expect.objectContaining({ uid })])];
  expect(await yu.next("rpc_client_friend_apply_list")).toEqual(among(beiId));
  yu.network.call("rpc_server_friend_answer", beiId, 1);
  expect(await yu.next("rpc_client_friend_list")).toEqual(among(beiId));
  // One answer brings the new list to both sides, also to the one who had only applied.
  expect(await bei.next("rpc_client_friend_list")).toEqual(among(yuId));

  // The receiver of a private message travels as JSON text in the last argument.
  const extra = JSON.stringify({ targetUid: yuId });
  bei.network.call("rpc_server_chat", ChatType.PLAYER, "二弟何在", ChatMsgType.TEXT, extra);
  expect(await yu.next("rpc_client_private_chat")).toMatchObject([{ uid: beiId }, [{ message: "二弟何在" }]]);
});

it("lets friends have one gift a day, also where one of them was away at midnight", async () => {
  const [bei, fei] = [await enter("xuande"), await enter("yide")];
  const [beiId, feiId] = ["xuande", "yide"].map((account) => playersOf(account)[0].uid);
  // Calls such as a gift need not bring an answer that could be awaited. The command sent after
  // them always gets a result, and since the server answers in order, the call has been handled
  // when that result is here.
  const ask = async ({ network, next, command }: typeof bei, name: string, ...args: unknown[]) => {
    network.call(name, ...args);
    command("wait");
    await next("rpc_client_execute_result");
  };
  await ask(fei, "rpc_server_friend_apply", beiId);
  fei.network.close();
  // The server has to notice the lost connection before the day changes; otherwise the player
  // would not count as away at midnight.
  await eventually(() => expect(playersOf("yide")[0].peer).toBeUndefined());
  clock.toNextDay();
  // The friendship begins after midnight, while the other side is still away.
  await ask(bei, "rpc_server_friend_answer", feiId, 1);

  const back = await enter("yide");
  const coins = () => playersOf("yide")[0].items.get(ItemId.jinBi) ?? 0;
  const before = coins();
  await ask(back, "rpc_server_friend_gift", beiId);
  const gift = coins() - before;
  expect(gift).toBeGreaterThan(0);
  await ask(bei, "rpc_server_friend_gift", feiId);
  await ask(back, "rpc_server_friend_gift", beiId);
  // The first gift raised the coins from `before` to `before + gift`. Neither the friend's gift
  // nor the second one on the same day may add to that.
  expect(coins() - before).toBe(gift);
});

it("begins the new day of a player who was away at midnight", async () => {
  // The only midnight is the one that the test brings.
  clock.toNextDay();
  const sleeper = await enter("sleeper");
  const player = playersOf("sleeper")[0];
  const nextDay = vi.fn();
  // Registered after the first entry, so that only the midnight below can reach it.
  feature(calls, { nextDay });
  sleeper.command("drop connection");
  await eventually(() => expect(player.peer).toBeUndefined());
  clock.toNextDay();
  await enter("sleeper");
  // The first return makes up for the missed midnight; the second shows that this does not happen
  // again.
  await enter("sleeper");
  // Exactly one call, with the same player object that was there before the connection was lost.
  expect(nextDay.mock.calls).toEqual([[player]]);
});

it("lets everybody in though a feature fails, and names that", async () => {
  feature(calls, {
    login() {
      throw new Error("a row that it cannot read");
    },
  });
  for (const account of ["lu", "xun"]) await enter(account);
  const said = vi.mocked(console.warn).mock.calls.map(([line]) => line);
  // Both accounts meet the failing login, but the warning appears only once. It names the feature
  // by its folder.
  expect(said.filter((line) => /startup\/login fails at its login: .* cannot read/.test(line))).toHaveLength(
    1,
  );
});

it("obeys the developer console", async () => {
  const { next, command, isClosed } = await enter("zhang");
  command("fly");
  expect(await next("rpc_client_execute_result")).toEqual(["fly", "unknown command"]);
  command("next day");
  const [midnight] = await next("rpc_client_heartbeat");
  // The heartbeat counts in seconds, `Date` in milliseconds. The pattern accepts the first ten
  // seconds after midnight, local time.
  expect(new Date(Number(midnight) * 1000).toTimeString()).toMatch(/^00:00:0/);
  command("close notice 2 维护 开始");
  // What follows the number is one text, spaces included, and arrives in a JSON list.
  expect(await next("rpc_client_close_reason")).toEqual([2, '["维护 开始"]']);
  await eventually(() => expect(isClosed()).toBe(true));
});

it("says nothing while it is told to be silent, and goes on afterwards", async () => {
  const { received, command, isClosed } = await enter("zhao");
  command("stay silent 0.01");
  // Asks again on each try, since a command sent during the silence may get no answer.
  await eventually(() => {
    command("fly");
    expect(received.at(-1)?.[0]).toBe("rpc_client_execute_result");
  });
  received.length = 0;
  command("stay silent 60");
  command("wrong schema");
  command("close notice 2");
  await eventually(() => expect(isClosed()).toBe(true));
  // The wrong schema and the close notice would each have sent a call. Results of commands are
  // left out of the check, as one may still arrive from before the silence. The connection closes
  // all the same.
  expect(received.filter(([name]) => name !== "rpc_client_execute_result")).toEqual([]);
});

it("answers late when it is told to, and in order", async () => {
  const { next, command } = await enter("slow");
  command("lag 80");
  // Uses up the answer to "lag 80" itself, so that the time is measured from the next command.
  await next("rpc_client_execute_result");
  const began = performance.now();
  command("one");
  // Without a number the command ends the delay, but its answer must not overtake that of "one",
  // which is still waiting.
  command("lag");
  command("two");
  expect(await next("rpc_client_execute_result")).toEqual(["one", "unknown command"]);
  // Less than the 80 milliseconds asked for, to leave room for timers that fire a little early.
  expect(performance.now() - began).toBeGreaterThan(70);
  expect(await next("rpc_client_execute_result")).toEqual(["lag", "done"]);
  expect(await next("rpc_client_execute_result")).toEqual(["two", "unknown command"]);
});

// The options are functions because `address` is still unset when this table is built. In the last
// row origin and host agree with each other, and the socket is refused nevertheless: agreement
// alone is not enough.
it.each([
  ["its own page", () => ({ origin: `http://${address}` }), "open"],
  ["a foreign page", () => ({ origin: "http://elsewhere.example" }), "refused"],
  [
    "a page under a name that leads here",
    () => ({ origin: "http://a.example", headers: { host: "a.example" } }),
    "refused",
  ],
])("the socket for %s", async (_, options, end) => {
  const socket = new WebSocket(`ws://${address}/game`, options());
  // The first event settles the promise, and later ones change nothing. The "error" listener is
  // needed, as an error event without one would be thrown.
  const came = new Promise((done) =>
    socket.on("open", () => done("open")).on("error", () => done("refused")),
  );
  expect(await came).toBe(end);
  // This socket is not among `clients`, so the clearing after each test would not close it.
  socket.terminate();
});
