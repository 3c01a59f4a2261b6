import { beforeEach, expect, test } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { hearTips } from "@/foundation/view/testing";
import { PendingCall } from "./PendingCall";
import { c2s, s2c } from "./RPCDecotator";
import { hearRequests } from "./testing";
import { int, named, once, onceEach, procedures, repeatable, result, type Send } from "./vocabulary";

const friend = named("friend", int);
const calls = procedures({
  rpc_server_buy: once("rpc_client_buy", int),
  rpc_client_buy: [result("购买失败")],
  rpc_server_swap: once("rpc_client_swap"),
  rpc_client_swap: [result("交换失败", 1)],
  rpc_server_gift: onceEach("rpc_client_gift", friend),
  rpc_client_gift: [friend],
  rpc_server_news: repeatable(),
  rpc_client_news: [],
  rpc_server_praise: once("rpc_client_news"),
});

/** What the answers belonged to: each the arguments of its request. */
const answered: unknown[] = [];

class ShopPto {
  @c2s(calls) static rpc_server_buy: Send<typeof calls.rpc_server_buy>;
  @c2s(calls) static rpc_server_swap: Send<typeof calls.rpc_server_swap>;
  @s2c(calls) static rpc_client_swap(_result: number) {}
  @c2s(calls) static rpc_server_gift: Send<typeof calls.rpc_server_gift>;
  @c2s(calls) static rpc_server_news: Send<typeof calls.rpc_server_news>;
  @c2s(calls) static rpc_server_praise: Send<typeof calls.rpc_server_praise>;
  @s2c(calls) static rpc_client_gift(_friend: number) {
    answered.push(PendingCall.answeredArgs(ShopPto.rpc_server_gift)?.[0]);
  }
  @s2c(calls) static rpc_client_buy(_result: number) {
    answered.push(PendingCall.answeredArgs(ShopPto.rpc_server_buy)?.[0]);
  }
  @s2c(calls) static rpc_client_news() {}
}

let tips: string[];
let now = 0;
beforeEach(() => {
  hearRequests();
  GlobalSchedule.Instance.now = () => now;
  tips = hearTips();
  answered.length = 0;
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

test("whoever has to wait hears it once: at once for something else, after a while for the same", () => {
  const buy = (goods: number) => {
    ShopPto.rpc_server_buy(goods);
    return tips.length;
  };
  expect([buy(1), buy(1), buy(2), buy(2)]).toEqual([0, 0, 1, 1]);
  ShopPto.rpc_client_buy(1);
  buy(1);
  pass(1.1);
  expect([buy(1), buy(1)]).toEqual([2, 2]);
  expect(tips).toEqual(["请稍候", "请稍候"]);
});

test("an order for each of many is held back only when it repeats the last one", () => {
  const give = (...friends: number[]) => friends.map((friend) => ShopPto.rpc_server_gift(friend));
  expect(give(1, 1, 2, 2, 1)).toEqual([true, false, true, false, true]);
  for (const friend of [1, 2]) ShopPto.rpc_client_gift(friend);
  expect(give(1)).toEqual([false]);
  ShopPto.rpc_client_gift(1);
  expect(give(1)).toEqual([true]);
});

test("an answer belongs to the request that it names, else to the oldest, also when it comes late", () => {
  for (const friend of [1, 2, 3]) ShopPto.rpc_server_gift(friend);
  for (const friend of [2, 4, 1]) ShopPto.rpc_client_gift(friend);
  ShopPto.rpc_server_buy(7);
  pass(6);
  ShopPto.rpc_client_buy(1);
  ShopPto.rpc_server_buy(8);
  pass(16);
  ShopPto.rpc_client_buy(1);
  expect(answered).toEqual([2, 1, 3, 7, undefined]);
});

test("a late answer about one thing is not taken for that about another", () => {
  ShopPto.rpc_server_gift(7);
  pass(6);
  ShopPto.rpc_server_gift(8);
  ShopPto.rpc_client_gift(7);
  ShopPto.rpc_client_gift(8);
  expect(answered).toEqual([7, 8]);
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

test.each([
  [-1, ["购买失败", "交换失败"]],
  [0, ["购买失败", "交换失败"]],
  [1, ["bought", "swapped"]],
  [2, ["bought", "交换失败"]],
])("the code %i answers a purchase and a swap with %j", (code, heard) => {
  ShopPto.rpc_server_buy(1);
  PendingCall.afterLast(() => tips.push("bought"));
  ShopPto.rpc_client_buy(code);
  ShopPto.rpc_server_swap();
  PendingCall.afterLast(() => tips.push("swapped"));
  ShopPto.rpc_client_swap(code);
  expect(tips).toEqual(heard);
});
