/*
 * Runs a Network with its Connection, codec and dispatcher over TestSockets, and judges it by the
 * marks handled, the closes reported and the lines logged. `connect` builds a separate set for
 * each test. What the server says is packed by the same codec that unpacks it on arrival, then
 * handed to the socket in whatever pieces the test wants. The log is shared by the file and
 * renewed before each test, and the app config is put back after it. The cases run from records
 * cut across messages, through replaced sockets and refused calls, to broken input in bulk.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { GameConst } from "@/startup/config/GameConst";
import { calls as loginCalls } from "@/startup/login/protocol";
import { Network } from "./Network";
import { RPCDispatch } from "./RPCDispatch";
import { codecOf, randomNumbers, TestSocket } from "./testing";
import { bytes, int, list, procedures, record, repeatable, text } from "./vocabulary";

const Item = record("item_t", { id: int, name: text, extra: list(int) });
const calls = procedures({
  rpc_server_ask: repeatable(int),
  rpc_client_mark: [int],
  rpc_client_items: [list(Item), text],
  rpc_client_bytes: [bytes, int, Item],
});

/** A connection with an open socket; everything that the server says and the client logs is in the lists. */
function connect() {
  // The login calls share the schema with the calls above, because the logging test needs
  // procedures that carry secrets.
  const rpc = codecOf(calls, loginCalls);
  const dispatch = new RPCDispatch();
  const sockets: TestSocket[] = [];
  const closes: boolean[] = [];
  // Connection asks this factory for each new socket, so the length of `sockets` tells how often
  // one was really opened.
  const network = new Network("game", rpc, dispatch, () => {
    sockets.push(new TestSocket());
    return sockets[sockets.length - 1];
  });
  network.closeCallback = (replaced) => closes.push(replaced);
  const marks: unknown[] = [];
  dispatch.register("rpc_client_mark", (n) => marks.push(n));
  const pack = (name: string, ...args: unknown[]) => rpc.pack(rpc.cfg.getPidFromPname(name), ...args);
  const mark = (n: number) => pack("rpc_client_mark", n);
  network.connectURL("ws://game");
  sockets[0].open();
  // `socket` stays the first one even after a reconnection; later ones are reached through
  // `sockets`.
  return { rpc, dispatch, network, sockets, socket: sockets[0], closes, marks, mark, pack };
}

let log: string[];
beforeEach(() => {
  log = [];
  // Looks up `log` at each call, so a test may assign a new array midway and still catch the lines
  // that follow.
  const note = (line: string) => void log.push(line);
  vi.stubGlobal("console", { ...console, log: note, warn: note, error: note });
});
afterEach(() => {
  vi.unstubAllGlobals();
  GameConst.setUpAppConfig({});
});

it("puts a record together that arrives in three messages, cut inside its length", () => {
  const { socket, marks, mark } = connect();
  const record = mark(7);
  // The first piece holds two of the four length bytes, the second the other two and the first two
  // bytes of the body.
  for (const part of [record.subarray(0, 2), record.subarray(2, 6)]) socket.receive(part);
  expect(marks).toEqual([]);
  socket.receive(record.subarray(6));
  expect(marks).toEqual([7]);
});

it("dispatches two and a half records of one message and keeps the half", () => {
  const { socket, marks, mark } = connect();
  const records = Buffer.concat([mark(1), mark(2), mark(3)]);
  socket.receive(records.subarray(0, -3));
  expect(marks).toEqual([1, 2]);
  socket.receive(records.subarray(-3));
  expect(marks).toEqual([1, 2, 3]);
});

it("goes on after a handler that throws, a body that it cannot read and a call that nobody handles", () => {
  const { socket, marks, mark, pack, dispatch } = connect();
  dispatch.register("rpc_client_items", () => {
    throw new Error("no bag");
  });
  const unreadable = mark(2);
  // Bytes 0 to 3 are the length, so this changes the id at the start of the body and leaves the
  // record's end where it was.
  unreadable[4] = 99;
  socket.receive(Buffer.concat([pack("rpc_client_items"), unreadable, pack("rpc_client_bytes"), mark(3)]));
  expect(marks).toEqual([3]);
  // The slice drops the two lines that `connect` caused, for the new socket and for its opening.
  expect(log.filter((line) => !line.includes("[S->C]")).slice(2)).toEqual([
    expect.stringMatching(/^\[game\]rpc dispatch error:\nrpc_client_items\nError: no bag\n/),
    "[game]unpack fail. the schema has no id 99",
    "[game]rpc parse fail. function rpc_client_bytes not implement",
  ]);
});

it("opens one socket at a time and reports each close once", () => {
  const { network, sockets, socket, closes, marks, mark } = connect();
  // The first socket is still open, so this only notes the address.
  network.connectURL("ws://other");
  expect(sockets).toHaveLength(1);

  network.close();
  expect(closes).toEqual([]);
  network.connectURL("ws://other");
  // The first socket is no longer the current one, so its message is dropped before it reaches the
  // record stream.
  socket.receive(mark(1));
  socket.end();
  expect(closes).toEqual([true]);
  expect(marks).toEqual([]);

  sockets[1].end();
  expect(closes).toEqual([true, false]);
  network.connectURL("ws://other");
  expect(sockets).toHaveLength(3);
});

it("drops a call that cannot leave", () => {
  const { network, socket } = connect();
  log = [];
  network.call("rpc_server_unknown");
  // The codec throws on a text where an integer belongs; `call` catches that before anything is
  // sent.
  network.call("rpc_server_ask", "text");
  network.close();
  network.call("rpc_server_ask", 1);
  expect(log).toEqual([
    "[game]There is no rpc_server_unknown...",
    "[game]pack fail. rpc_server_ask: TypeError: not a whole number",
    "[game]websocket is not opening!",
  ]);
  expect(socket.sent).toEqual([]);
});

it("logs calls as the build wants it, and never a secret", () => {
  const { network, socket, pack } = connect();
  const login = { openid: "someone", accessToken: "t0ken" };
  const callAll = () => {
    log = [];
    network.call("rpc_server_version", "3.6.2", "1.0.3", "NULL", "internal");
    network.call("rpc_server_login", login);
    socket.receive(pack("rpc_client_update_pto_str", "the schema"));
    // The schema text has no handler, so its warning is filtered out; a logged call with its
    // content would remain and fail the test.
    return log.filter((line) => line.includes("rpc_") && !line.includes("not implement"));
  };
  expect(callAll()).toEqual([
    '[game][C->S] rpc_server_version("3.6.2","1.0.3","NULL","internal")',
    "[game][C->S] rpc_server_login(...)",
  ]);
  GameConst.setUpAppConfig({ internalDebug: false });
  expect(callAll()).toEqual(["[game][C->S] rpc_server_version(...)", "[game][C->S] rpc_server_login(...)"]);
  GameConst.setUpAppConfig({ internalDebug: false, debug: false });
  expect(callAll()).toEqual([]);
});

it.each([-1, -2_147_483_648, 2_147_483_647])("closes at a record length of %i", (length) => {
  const { socket, marks, mark, network } = connect();
  const header = Buffer.alloc(4);
  header.writeInt32LE(length);
  // The good record before the bad length is still dispatched; the one after it is lost, since no
  // boundary can be found any more.
  socket.receive(Buffer.concat([mark(1), header, mark(2)]));
  expect(marks).toEqual([1]);
  network.connectURL("ws://game");
  // 2 is CLOSING: the connection has closed and dropped this socket, whose close event has not
  // come yet.
  expect(socket.readyState).toBe(2);
});

it("survives a million broken records and loses none of the good ones between them", () => {
  GameConst.setUpAppConfig({ internalDebug: false, debug: false });
  let refused = 0;
  vi.stubGlobal("console", { ...console, log() {}, error: () => refused++ });
  const { socket, marks, mark, pack, dispatch } = connect();
  const understood = { cut: 0, changed: 0 };
  dispatch.register("rpc_client_items", () => understood.cut++);
  dispatch.register("rpc_client_bytes", () => understood.changed++);

  const random = randomNumbers();
  const item = { id: 101_000, name: "铸造令", extra: [1, 2, 3] };
  const cut = pack("rpc_client_items", [item, item], "got");
  const changed = pack("rpc_client_bytes", new Uint8Array(5), -7, item);
  // Filling stops once 60,000 bytes are reached; the rest is room for the last broken record and a
  // mark behind it.
  const message = Buffer.alloc(64_000);
  const [total, marked] = [1_000_000, 20];
  for (let broken = 0; broken < total; ) {
    let length = 0;
    for (; length < 60_000 && broken < total; broken++) {
      const isCut = random(2) === 0;
      const source = isCut ? cut : changed;
      // The body ends too early, but for what follows it in the message; or a few of its bytes are others.
      const size = isCut ? random(cut.length - 4) : changed.length - 4;
      message.set(source.subarray(0, 4 + size), length);
      // Overwrites the copied length with the shortened one, so that the next record still begins
      // where the stream expects it.
      message.writeInt32LE(size, length);
      for (let i = isCut ? 0 : 1 + random(6); i > 0; i--)
        message[length + 8 + random(size - 4)] = random(256);
      length += 4 + size;
      // Every twentieth broken record is followed by a good one carrying its number: 0, 20, 40 and
      // so on, 50,000 in all.
      if (broken % marked === 0) {
        const good = mark(broken);
        message.set(good, length);
        length += good.length;
      }
    }
    for (let start = 0, end = 0; start < length; start = end) {
      // Pieces end anywhere, also inside a length, but the last ends with a record, so none is
      // half read when `message` is filled again.
      end = Math.min(length, start + 1 + random(20_000));
      socket.receive(message.subarray(start, end));
    }
  }
  expect(marks).toEqual(Array.from({ length: total / marked }, (_, i) => i * marked));
  expect(understood.cut).toBe(0);
  // A changed record may still be readable, so it counts either as refused or as handled; the sum
  // shows that none vanished or counted twice.
  expect(refused + understood.changed).toBe(total);
}, 60_000);
