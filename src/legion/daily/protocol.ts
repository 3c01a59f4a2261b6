import {
  int,
  list,
  named,
  nickname,
  once,
  onceEach,
  procedures,
  record,
  repeatable,
  result,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** A red packet that a member has given to the legion. */
export const RedPacket = record("legion_redpack_t", {
  packId: int,
  uid: userId,
  name: nickname,
  avatar: text,
});
export type RedPacket = Value<typeof RedPacket>;

/** A member who asks the legion to speed up the forge, until that server time in seconds. */
export const HelpInfo = record("legion_help_t", { uid: userId, endTime: int });
export type HelpInfo = Value<typeof HelpInfo>;

export const calls = procedures({
  rpc_server_legion_active_info: repeatable(),
  rpc_client_legion_active_info: [named("giftBought", int), named("active", int)],
  rpc_server_legion_active_drawed: repeatable(),
  rpc_client_legion_active_drawed: [named("scores", list(int))],
  rpc_server_legion_active_draw_reward: onceEach("rpc_client_legion_active_draw_reward", named("score", int)),
  rpc_client_legion_active_draw_reward: [result("领取失败")],
  /** Midnight raises the price, also for who has just seen the lower one: it names the most that the player will pay. */
  rpc_server_legion_active_buy_gift: once("rpc_client_legion_active_buy_gift", named("price", int)),
  rpc_client_legion_active_buy_gift: [result("购买失败", 1)],

  rpc_client_legion_redpack_list: [named("dailyCnt", int), list(RedPacket)],
  rpc_server_legion_redpack_draw: onceEach("rpc_client_legion_redpack_draw", named("packId", int)),
  rpc_client_legion_redpack_draw: [named("packId", int), named("result", int)],

  /** The only answer to the three requests below. */
  rpc_client_legion_help_info: [list(HelpInfo)],
  rpc_server_legion_help_send_help: once("rpc_client_legion_help_info"),
  rpc_server_legion_help_do_help: onceEach("rpc_client_legion_help_info", named("uid", userId)),
  rpc_server_legion_help_do_help_all: once("rpc_client_legion_help_info"),
});
