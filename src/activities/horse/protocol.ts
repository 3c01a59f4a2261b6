/*
 * Lays out the horse draw's messages, tying both requests to the names of their replies. Buying
 * uses `onceEach` with `giftId`, and its reply repeats that id, so replies for different packs can
 * be told apart.
 */
import { list, named, once, onceEach, procedures, result, text } from "@/startup/rpc/vocabulary";
import { GiftEntry, mode, times } from "../protocol";

export const calls = procedures({
  rpc_server_activity_horse_pick: once("rpc_client_activity_horse_pick", mode),
  rpc_server_activity_horse_buy_free_gift: onceEach(
    "rpc_client_activity_horse_buy_free_gift",
    named("giftId", text),
  ),

  rpc_client_activity_horse_info: times,
  rpc_client_activity_horse_gift_info: [list(GiftEntry)],
  rpc_client_activity_horse_pick: [result("相马失败")],
  rpc_client_activity_horse_buy_free_gift: [result("领取失败"), named("giftId", text)],
});
