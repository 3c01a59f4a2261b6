import { int, list, named, onceEach, procedures, record, text, type Value } from "@/startup/rpc/vocabulary";
import { Pack } from "../common/protocol";

/** A value gift, and how many the player has bought since the last reset. */
export const ValueGift = record("gift_chaozhi_t", { giftId: int, bought: int });
export type ValueGift = Value<typeof ValueGift>;

/** The value gifts of the day (type 1) or the week (type 2); `resetTime` in server seconds. */
export const ValueGiftSet = record("gift_chaozhi_set_t", {
  giftType: int,
  resetTime: int,
  gifts: list(ValueGift),
});
export type ValueGiftSet = Value<typeof ValueGiftSet>;

/** From when to when an offer stands, in server seconds, and its packs. */
const timedPacks = [named("startTime", int), named("endTime", int), list(Pack)] as const;

export const calls = procedures({
  rpc_client_gift_newbie_info: [named("unbought", list(int))],
  rpc_server_gift_chaozhi_draw_reward: onceEach("rpc_client_gift_chaozhi_info", named("giftId", int)),

  rpc_client_gift_chaozhi_info: [list(ValueGiftSet)],
  rpc_client_daily_reward_info: timedPacks,
  rpc_server_daily_reward_draw: onceEach("rpc_client_daily_reward_info", named("giftId", text)),
  rpc_client_discount_info: timedPacks,
  rpc_server_discount_draw: onceEach("rpc_client_discount_info", named("giftId", text)),
  rpc_client_gift_feedback_info: [named("day", int), named("drawn", list(int))],
  rpc_server_gift_feedback_draw: onceEach("rpc_client_gift_feedback_info", named("day", int)),
});
