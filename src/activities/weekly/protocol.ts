/*
 * Declares as data the messages for exchanges, gifts and rank rewards. Each request names the
 * answer that belongs to it, and both carry the same named argument.
 */
import {
  int,
  list,
  named,
  onceEach,
  procedures,
  record,
  result,
  text,
  type Value,
} from "@/startup/rpc/vocabulary";
import { GiftEntry } from "../protocol";

/** A row of `info_weekly_act_exchange` and the exchanges that are left. */
export const ExchangeEntry = record("weekly_act_exchange_t", { exchangeId: int, leftCnt: int });
export type ExchangeEntry = Value<typeof ExchangeEntry>;

/**
 * The names inside `onceEach` must match keys further down. In an answer the result comes first:
 * an exchange answered with (2, 1) means offer 1 with the result 2, which is not the 1 of a
 * success.
 */
export const calls = procedures({
  rpc_server_weekly_act_exchange: onceEach("rpc_client_weekly_act_exchange", named("exchangeId", int)),
  rpc_server_activity_gift_buy_free: onceEach("rpc_client_activity_gift_buy_free", named("giftId", text)),
  rpc_server_weekly_act_rank_draw: onceEach("rpc_client_weekly_act_rank_draw", named("rankType", int)),

  rpc_client_weekly_act_exchange_list: [list(ExchangeEntry), named("actId", int)],
  rpc_client_weekly_act_exchange: [result("兑换失败", 1), named("exchangeId", int)],
  rpc_client_weekly_act_gift_list: [list(GiftEntry), named("actId", int)],
  rpc_client_weekly_act_rank_draw: [result("领取失败"), named("rankType", int)],
  rpc_client_activity_gift_buy_free: [result("领取失败"), named("giftId", text)],
});
