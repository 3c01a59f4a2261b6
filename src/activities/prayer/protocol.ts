import {
  int,
  list,
  named,
  once,
  onceEach,
  procedures,
  record,
  result,
  text,
  type Value,
} from "@/startup/rpc/vocabulary";

/** The prayer draw that runs: its row of `info_act_draw`, its times in server seconds, and a version to send back. */
export const PrayerInfo = record("draw_act_t", { actId: int, ver: int, startTs: int, endTs: int });
export type PrayerInfo = Value<typeof PrayerInfo>;

/** The player's score, and the scores whose box has been opened. */
export const PrayerScore = record("draw_act_amount_t", { amount: int, took: list(int) });
export type PrayerScore = Value<typeof PrayerScore>;

/** A gift pack and how often it has been bought today. */
export const PrayerGift = record("draw_act_gift_t", { id: text, amount: int });
export type PrayerGift = Value<typeof PrayerGift>;

const ver = named("ver", int);

export const calls = procedures({
  rpc_server_draw_act_draw: once("rpc_client_draw_act_draw", named("draws", int), ver),
  rpc_server_draw_act_gift_buy: onceEach("rpc_client_draw_act_gift_buy", named("giftId", text), ver),

  rpc_server_draw_act_amount_reward: once("rpc_client_draw_act_amount_reward", ver),
  rpc_client_draw_act_info: [PrayerInfo],
  rpc_client_draw_act_amount: [PrayerScore],
  rpc_client_draw_act_gift_list: [list(PrayerGift)],
  rpc_client_draw_act_draw: [result("祈福失败", 1), named("cells", list(int))],
  rpc_client_draw_act_gift_buy: [result("领取失败")],
  rpc_client_draw_act_amount_reward: [result("领取失败")],
});
