import { beforeEach, expect, test } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { PendingCall } from "./PendingCall";
import { c2s, s2c } from "./RPCDecotator";
import { int, order, orderEach, procedures, question, type Send } from "./vocabulary";

const calls = procedures({
  rpc_server_buy: order("rpc_client_buy", int),
  rpc_client_buy: [int],
  rpc_server_gift: orderEach("rpc_client_gift", int),
  rpc_client_gift: [],
  rpc_server_news: question(),
  rpc_client_news: [],
  rpc_server_praise: order("rpc_client_news"),
});

class ShopPto {
  @c2s(calls) static rpc_server_buy: Send<typeof calls.rpc_server_buy>;
  @c2s(calls) static rpc_server_gift: Send<typeof calls.rpc_server_gift>;
  @c2s(calls) static rpc_server_news: Send<typeof calls.rpc_server_news>;
  @c2s(calls) static rpc_server_praise: Send<typeof calls.rpc_server_praise>;
  @s2c(calls) static rpc_client_gift() {}
  @s2c(calls) static rpc_client_buy(_result: number) {}
  @s2c(calls) static rpc_client_news() {}
}

let now = 0;
beforeEach(() => {
  PendingCall.forgetAll();
  GlobalSchedule.Instance.now = () => now;
});
const pass = (seconds: number) => {
  now += seconds * 1000;
};

test.each([
  ["its answer", () => ShopPto.rpc_client_buy(1), true],
  ["a lost connection", () => EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN), true],
  ["a reconnection", () => EventManager.Instance.emit(EventConfig.GAME_RECONNECT), true],
  ["five seconds", () => pass(5), true],
  ["four seconds", () => pass(4), false],
  ["another push", () => ShopPto.rpc_client_news(), false],
])("a purchase is sent once; after %s again: $2", (_, happen, isFree) => {
  expect([ShopPto.rpc_server_buy(1), ShopPto.rpc_server_buy(1)]).toEqual([true, false]);
  happen();
  expect(ShopPto.rpc_server_buy(1)).toBe(isFree);
});

test("an order for each of many is held back only when it repeats the last one, and each answer ends the oldest", () => {
  const give = (...friends: number[]) => friends.map((friend) => ShopPto.rpc_server_gift(friend));
  expect(give(1, 1, 2, 2, 1)).toEqual([true, false, true, false, true]);
  ShopPto.rpc_client_gift();
  ShopPto.rpc_client_gift();
  expect(give(1)).toEqual([false]);
  ShopPto.rpc_client_gift();
  expect(give(1)).toEqual([true]);
});

test("an order does not take the answer to an earlier question for its own", () => {
  ShopPto.rpc_server_news();
  const praise = () => ShopPto.rpc_server_praise();
  expect([praise(), praise()]).toEqual([true, false]);
  ShopPto.rpc_client_news();
  expect(praise()).toBe(false);
  ShopPto.rpc_client_news();
  expect(praise()).toBe(true);
});
