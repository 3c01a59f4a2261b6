import { ItemInfo } from "@/home/items/protocol";
import { int, list, named, procedures, record, text, type Value } from "@/startup/rpc/vocabulary";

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
});
export type Goods = Value<typeof Goods>;

/** What other goods cost: `v` of the item `k`, 0 for nothing; `ts` is the server time of the next ones in seconds. */
export const GoodsRefresh = record("market_update_t", { k: int, v: int, type: int, ts: int });
export type GoodsRefresh = Value<typeof GoodsRefresh>;

/** The month card (type 1) or the lifetime card (type 2). */
export const CardInfo = record("yueka_info_t", {
  type: int,
  /** Days left; for the lifetime card anything but 0. */
  expireDay: int,
  /** 1 once the reward of this day has been taken. */
  rwrdDrawed: int,
});
export type CardInfo = Value<typeof CardInfo>;

/** A step of a growth fund: 1 when its reward waits, 2 when it has been taken. */
const GrowthStep = record("gift_grow_step_t", { freeDrawed: int, payDrawed: int });

/** One of the four growth funds. */
export const GrowthGift = record("gift_grow_t", {
  type: int,
  rewardList: list(GrowthStep),
  /** 1 once bought. */
  paied: int,
  curLevel: int,
});
export type GrowthGift = Value<typeof GrowthGift>;

/** A value gift, and how many the player has bought since the last reset. */
const ValueGift = record("gift_chaozhi_t", { giftId: int, bought: int });

/** An offer for some hours; `toBoughtList` holds the goods that the player has not bought. */
export const TimedOffer = record("gift_rcmd_t", { rcmdId: int, toBoughtList: list(int), expireTime: int });
export type TimedOffer = Value<typeof TimedOffer>;

/** A target of the compliance activity. */
const Target = record("activity_target_t", { rewardId: int, drawed: int });
/** A gift of the compliance activity. */
const TargetGift = record("activity_target_gift_t", { giftId: text, boughtCnt: int });

/** The compliance activity: one theme, its targets and gifts. */
export const TargetActivity = record("activity_target_info_t", {
  /** Key of `info_compliance_act`. */
  actId: int,
  startTime: int,
  endTime: int,
  /** How far the player has come. */
  curVal: int,
  targets: list(Target),
  gifts: list(TargetGift),
});
export type TargetActivity = Value<typeof TargetActivity>;

/** A gift of the opening event, and how often the player has had it. */
export const StartupGift = record("startup_gift_t", { id: text, count: int });
export type StartupGift = Value<typeof StartupGift>;

/** From when to when an award runs, in server seconds. */
const times = [named("startTime", int), named("endTime", int)] as const;

export const calls = procedures({
  rpc_server_market_info: [named("shopType", int)],
  rpc_client_market_info: [named("shopType", int), named("ver", int), list(Goods), GoodsRefresh],
  rpc_server_market_fast_buy: [named("itemId", int), named("count", int), named("fastBuyKey", text)],
  rpc_client_market_fast_buy: [named("result", int), named("fastBuyKey", text)],

  rpc_client_yueka_info: [list(CardInfo)],
  rpc_client_gift_grow_info: [list(GrowthGift)],
  rpc_client_gift_rcmd_info: [list(TimedOffer)],
  rpc_client_gift_newbie_info: [named("unbought", list(int))],
  rpc_server_startup_target_draw_gift: [named("giftId", text)],

  // named here
  rpc_client_daily_reward_info: times,
  rpc_client_discount_info: [...times, named("hasFreeGift", int)],
  rpc_client_startup_target_info: [named("finishTick", int), list(StartupGift)],
  rpc_client_gift_chaozhi_info: [list(ValueGift)],
  rpc_client_activity_target_info: [TargetActivity],
  rpc_client_accumulated_charge_amount_info: times,
  rpc_client_accumulated_charge_days_info: times,
});
