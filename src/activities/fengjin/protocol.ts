/*
 * Declares the calls that ActivityFengjinPto binds through its decorators: the keys match its
 * static members by name, and the argument lists follow the parameters of its receiving methods in
 * order.
 */
import { int, list, named, onceEach, procedures, result, text } from "@/startup/rpc/vocabulary";
import { GiftEntry, times } from "../protocol";

export const calls = procedures({
  rpc_server_act_seal_score_reward: onceEach("rpc_client_act_seal_score_reward", named("rewardId", int)),
  rpc_server_act_seal_buy: onceEach("rpc_client_act_seal_buy", named("giftId", text)),
  rpc_client_act_seal_info: times,
  rpc_client_act_seal_score: [named("score", int), named("claimed", list(int))],
  rpc_client_act_seal_shop: [list(GiftEntry)],
  rpc_client_act_seal_score_reward: [result("领取失败")],
  rpc_client_act_seal_buy: [result("领取失败")],
});
