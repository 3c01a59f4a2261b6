import { beforeEach, expect, test } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { PendingCall } from "./PendingCall";
import { c2sOnce, s2c } from "./RPCDecotator";
import { int, procedures, type SendOnce } from "./vocabulary";

const calls = procedures({ rpc_server_buy: [int], rpc_client_buy: [int], rpc_client_news: [] });

class ShopPto {
  @c2sOnce(calls, "rpc_client_buy") static rpc_server_buy: SendOnce<typeof calls.rpc_server_buy>;
  @s2c(calls) static rpc_client_buy(_result: number) {}
  @s2c(calls) static rpc_client_news() {}
}

beforeEach(PendingCall.forgetAll);

test.each([
  ["its answer", () => ShopPto.rpc_client_buy(1), true],
  ["a lost connection", () => EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN), true],
  ["a reconnection", () => EventManager.Instance.emit(EventConfig.GAME_RECONNECT), true],
  ["five seconds", () => GlobalSchedule.Instance.update(5), true],
  ["four seconds", () => GlobalSchedule.Instance.update(4), false],
  ["another push", () => ShopPto.rpc_client_news(), false],
])("a purchase is sent once; after %s again: $2", (_, happen, isFree) => {
  expect([ShopPto.rpc_server_buy(1), ShopPto.rpc_server_buy(1)]).toEqual([true, false]);
  happen();
  expect(ShopPto.rpc_server_buy(1)).toBe(isFree);
});
