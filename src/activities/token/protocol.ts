/*
 * Holds the token activity's calls in one table, from which both their names and the order and
 * types of their arguments are read. A `rpc_server_` entry is a request and names the
 * `rpc_client_` entry that answers it; the remaining `rpc_client_` entries bring state without a
 * request tied to them here.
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
  text,
  type Value,
} from "@/startup/rpc/vocabulary";
import { GiftEntry, times } from "../protocol";

/** A row of `info_act_tkt` with the `TrackState` of its free and of its paid reward. */
export const TokenReward = record("activity_tkt_reward_t", {
  rewardId: int,
  freeDrawed: int,
  payDrawed: int,
});
export type TokenReward = Value<typeof TokenReward>;

/**
 * The gift request carries a `giftId` and its answer repeats it, so an answer tells which gift it
 * concerns; the three draws send no argument.
 */
export const calls = procedures({
  rpc_server_activity_tkt_draw: once("rpc_client_activity_tkt_draw"),
  rpc_server_activity_tkt_draw_daily: once("rpc_client_activity_tkt_draw_daily"),
  rpc_server_activity_tkt_draw_jackpot: once("rpc_client_activity_tkt_draw_jackpot"),
  rpc_server_activity_tkt_buy_free_gift: onceEach(
    "rpc_client_activity_tkt_buy_free_gift",
    named("giftId", text),
  ),

  rpc_client_activity_tkt_info: [...times, named("buyed", int), named("freeDrawed", int)],
  rpc_client_activity_tkt_jackpot_info: [
    named("giftBuyCnt", int),
    named("jackpotIdx", int),
    named("drawed", int),
  ],
  rpc_client_activity_tkt_point: [named("score", int)],
  rpc_client_activity_tkt_reward_info: [list(TokenReward)],
  rpc_client_activity_tkt_gift_info: [list(GiftEntry)],
  rpc_client_activity_tkt_buy_free_gift: [result("领取失败"), named("giftId", text)],
  rpc_client_activity_tkt_draw: [result("领取失败")],
  rpc_client_activity_tkt_draw_daily: [result("领取失败")],
  rpc_client_activity_tkt_draw_jackpot: [result("领取失败")],
});
