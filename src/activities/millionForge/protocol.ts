/*
 * Describes the million forge's messages for the RPC layer: the player's standing as a record, and
 * the calls in both directions. A request names the client call that answers it, while a client
 * call lists the arguments it brings.
 */
import {
  int,
  list,
  named,
  once,
  onceEach,
  procedures,
  record,
  result,
  type Value,
} from "@/startup/rpc/vocabulary";
import { GiftEntry } from "../protocol";
import { ExchangeEntry } from "../weekly/protocol";

/** Where the player stands in the million forge; `doubleLeft` forgings still count twice. */
export const MillionForgeInfo = record("million_forge_t", {
  score: int,
  doubleLeft: int,
  round: int,
  rankRwrdDrawed: int,
});
/**
 * Bears the same name as the record above, so one import gives both the runtime description and
 * the type derived from it.
 */
export type MillionForgeInfo = Value<typeof MillionForgeInfo>;

export const calls = procedures({
  rpc_server_million_forge_exchange: onceEach("rpc_client_million_forge_exchange", named("exchangeId", int)),
  rpc_server_million_forge_rank_draw: once("rpc_client_million_forge_rank_draw"),

  rpc_server_million_forge_use: once("rpc_client_million_forge_use"),
  rpc_client_million_forge_info: [MillionForgeInfo],
  rpc_client_million_forge_exchange_list: [list(ExchangeEntry)],
  rpc_client_million_forge_gift_list: [list(GiftEntry)],
  rpc_client_million_forge_exchange: [result("兑换失败")],
  rpc_client_million_forge_rank_draw: [result("领取失败")],
  rpc_client_million_forge_use: [result("使用失败", 1)],
});
