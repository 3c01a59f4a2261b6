import {
  int,
  list,
  named,
  once,
  procedures,
  record,
  result,
  text,
  type Value,
} from "@/startup/rpc/vocabulary";

/** An item and its amount: held, gained or spent. */
export const ItemInfo = record("item_info_t", { id: int, amount: int });
export type ItemInfo = Value<typeof ItemInfo>;

/** How many of one content the player takes from boxes; `idx` counts the contents from 1. */
export const ItemChoice = record("item_choose_t", { idx: int, num: int });
export type ItemChoice = Value<typeof ItemChoice>;

/** Something that a reward's own screen wants to know; `val` is JSON. */
export const ItemTipExtra = record("item_tip_extra_t", { key: text, val: text });
export type ItemTipExtra = Value<typeof ItemTipExtra>;

export const calls = procedures({
  rpc_client_item_list: [list(ItemInfo)],
  rpc_client_item_update: [list(ItemInfo)],
  rpc_client_item_tips: [named("reason", text), list(ItemInfo), named("extra", list(ItemTipExtra))],

  rpc_server_item_use: once(
    "rpc_client_item_use",
    named("itemId", int),
    named("count", int),
    named("extra", text),
  ),
  rpc_client_item_use: [result("使用失败", 1)],
  rpc_server_item_choose: once(
    "rpc_client_item_choose",
    named("itemId", int),
    list(ItemChoice),
    named("extra", text),
  ),
  rpc_client_item_choose: [result("使用失败", 1)],
  rpc_server_item_compose: once("rpc_client_item_compose", named("recipe", int), named("count", int)),
  rpc_client_item_compose: [result("合成失败", 1)],
});
