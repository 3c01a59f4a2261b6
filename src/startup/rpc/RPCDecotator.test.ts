/*
 * Checks how the two decorators tie static class members to connections, from a call to its record
 * on the socket and back. The classes are decorated once, as the module loads, while connections,
 * waiting requests and the schema are shared state that the hook before each test resets. Requests
 * are judged by the sender's answer or the bytes sent; calls of the server are packed here and fed
 * into a test socket.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { hearTips } from "@/foundation/view/testing";
import { NetName } from "./NetName";
import { NetworkManager } from "./NetworkManager";
import { PendingCall } from "./PendingCall";
import { RPC } from "./RPC";
import { c2s, s2c, server } from "./RPCDecotator";
import { rulesOf } from "./rulesOf";
import { writeSchema } from "./SchemaText";
import { TestSocket } from "./testing";
import { int, once, procedures, repeatable, type Send, text } from "./vocabulary";

const calls = procedures({ rpc_server_pve_info: repeatable(int), rpc_client_pve_info: [text, int] });

class PvePto {
  @c2s(calls) static rpc_server_pve_info: Send<typeof calls.rpc_server_pve_info>;

  static chapters: [string, number][] = [];

  @s2c(calls) static rpc_client_pve_info(name: string, stage: number) {
    // `this` is the class only because the handler made by `s2c` applies the method to it; the
    // dispatch itself calls a bare function.
    this.chapters.push([name, stage]);
  }
}

class FightPto {
  static frames = 0;

  @s2c(calls, NetName.BATTLE) static rpc_client_pve_info() {
    FightPto.frames++;
  }
}

const purchase = procedures({ rpc_server_buy: once("rpc_client_buy"), rpc_client_buy: [] });

class ShopPto {
  @c2s(purchase) static rpc_server_buy: Send<typeof purchase.rpc_server_buy>;
}

// What the compiler must refuse; never run.
void (() => {
  // @ts-expect-error A text where the procedure takes a number.
  PvePto.rpc_server_pve_info("1");
  // @ts-expect-error A request that says neither repeatable nor once.
  procedures({ rpc_server_buy: [int] });
  // @ts-expect-error A request that leaves once and does not say what answers it.
  procedures({ rpc_server_buy: once(int) });
  // Evaluating this class would throw: `calls` has no `rpc_server_pve`, and `c2s` reads `answers`
  // of the request as soon as it decorates. Inside an uncalled function it is type-checked without
  // that.
  return class {
    // @ts-expect-error No such procedure.
    @c2s(calls) static rpc_server_pve: Send<typeof calls.rpc_server_pve_info>;
    // @ts-expect-error The handler takes a number where a text comes.
    @s2c(calls) static rpc_client_pve_info(_name: number) {}
  };
});

let socket: TestSocket;
beforeEach(() => {
  NetworkManager.createSocket = () => {
    socket = new TestSocket();
    return socket;
  };
  for (const name of Object.values(NetName)) NetworkManager.closeNet(name);
  PendingCall.forgetAll();
  PvePto.chapters = [];
  FightPto.frames = 0;
  // Free ids count from 214 in the order of declaration, so the request gets 214 and the push 215.
  NetworkManager.schema.load(writeSchema(rulesOf({ pve: { calls } })));
});

function open(name: NetName): void {
  NetworkManager.getNet(name).connectURL("ws://server");
  socket.open();
}

it("sends without its class, and by name from the table of senders", () => {
  open(NetName.DEFAULT);
  const send = PvePto.rpc_server_pve_info;
  send(3);
  expect(socket.sent).toHaveLength(1);
  expect(server.rpc_server_pve_info).toBe(send);
});

it("tells that an order could not leave while there is no connection", () => {
  NetworkManager.schema.load(writeSchema(rulesOf({ shop: { calls: purchase } })));
  const warn = vi.spyOn(console, "error").mockReturnValueOnce();
  expect(ShopPto.rpc_server_buy()).toBe(false);
  expect(warn).toHaveBeenCalledOnce();
  open(NetName.DEFAULT);
  expect(ShopPto.rpc_server_buy()).toBe(true);
});

it("tells the player of an order that the server does not know, and keeps silent about a question", () => {
  const tips = hearTips();
  open(NetName.DEFAULT);
  expect(ShopPto.rpc_server_buy()).toBe(false);
  // Now only the shop's calls are known, so the question fails as the order did before; being
  // `repeatable`, it adds no second tip.
  NetworkManager.schema.load(writeSchema(rulesOf({ shop: { calls: purchase } })));
  PvePto.rpc_server_pve_info(3);
  expect(tips).toEqual(["功能未开启"]);
});

it("follows the schema that was pushed last, and keeps it when a broken one comes", () => {
  open(NetName.DEFAULT);
  PvePto.rpc_server_pve_info(3);
  const more = procedures({ rpc_server_first: repeatable(), rpc_server_second: repeatable() });
  NetworkManager.schema.load(writeSchema(rulesOf({ a: { more }, pve: { calls } })));
  PvePto.rpc_server_pve_info(3);
  expect(() => NetworkManager.schema.load("class_table_num:many")).toThrow();
  PvePto.rpc_server_pve_info(3);
  // Bytes 0 to 3 hold the length, so byte 4 is the lowest of the id. Two procedures listed ahead
  // take 214 and 215 and move this one to 216; the broken text throws in `parseSchema`, before
  // `load` replaces either map.
  expect(socket.sent.map((record) => record[4])).toEqual([214, 216, 216]);
});

it("fills the arguments that another server's procedure lacks", () => {
  const rules = rulesOf({ pve: { calls } });
  // The addressee counts as an argument, so a length of 2 leaves the push its text alone. The
  // number never travels, and `s2c` fills it with the empty value of its type, 0.
  for (const { args } of rules.procedures) args.length = 2;
  NetworkManager.schema.load(writeSchema(rules));
  const rpc = new RPC(NetworkManager.schema);
  open(NetName.DEFAULT);
  socket.receive(rpc.pack(rpc.cfg.getPidFromPname("rpc_client_pve_info"), "赤壁"));
  expect(PvePto.chapters).toEqual([["赤壁", 0]]);
});

it("hands calls to the class of their connection, also after that was forgotten once", () => {
  const rpc = new RPC(NetworkManager.schema);
  const record = rpc.pack(rpc.cfg.getPidFromPname("rpc_client_pve_info"), "虎牢关", 7);
  open(NetName.DEFAULT);
  socket.receive(record);
  expect({ chapters: PvePto.chapters, frames: FightPto.frames }).toEqual({
    chapters: [["虎牢关", 7]],
    frames: 0,
  });
  // Handlers are registered once, when their class is defined, so closing a connection must not
  // drop them: the second round would stay at 1.
  for (const frames of [1, 2]) {
    open(NetName.BATTLE);
    socket.receive(record);
    expect(FightPto.frames).toBe(frames);
    NetworkManager.closeNet(NetName.BATTLE);
  }
});
