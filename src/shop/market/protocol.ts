import { ItemInfo } from "@/home/items/protocol";
import {
  int,
  list,
  named,
  once,
  onceEach,
  procedures,
  record,
  repeatable,
  result,
  text,
  type Value,
} from "@/startup/rpc/vocabulary";

/** Something for sale. */
export const Goods = record("market_product_t", {
  pid: int,
  /** Price of one; an amount of 0 is free. */
  cost: ItemInfo,
  reward: ItemInfo,
  /** How many may still be bought, and of how many; no limit when the whole is 0. */
  amount: int,
  totalAmount: int,
  /** The price in percent of the full one. */
  percent: int,
  /** Not read. */
  extra: text,
});
export type Goods = Value<typeof Goods>;

/** What other goods cost: `v` of the item `k`, 0 for nothing; `ts` is the server time of the next ones in seconds. */
export const GoodsRefresh = record("market_update_t", { k: int, v: int, type: int, ts: int });
export type GoodsRefresh = Value<typeof GoodsRefresh>;

const shopType = named("shopType", int);

export const calls = procedures({
  rpc_server_market_list: repeatable(),
  rpc_client_market_list: [named("shopTypes", list(int))],
  rpc_server_market_info: repeatable(shopType),
  rpc_client_market_info: [shopType, named("ver", int), list(Goods), GoodsRefresh],
  rpc_server_market_buy: onceEach(
    ["rpc_client_market_info", "rpc_client_market_tips"],
    shopType,
    named("pid", int),
    named("count", int),
    named("ver", int),
  ),
  rpc_server_market_update: onceEach(["rpc_client_market_info", "rpc_client_market_tips"], shopType),
  rpc_client_market_tips: [shopType],
  rpc_server_market_fast_buy: once(
    "rpc_client_market_fast_buy",
    named("itemId", int),
    named("count", int),
    named("fastBuyKey", text),
  ),
  rpc_client_market_fast_buy: [result("购买失败", 1), named("fastBuyKey", text)],
});
