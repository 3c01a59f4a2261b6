import { int, list, named, onceEach, procedures, record, type Value } from "@/startup/rpc/vocabulary";

/** An offer for some hours; `toBoughtList` holds the keys of `info_gift_rcmd_data` that the player has not bought. */
export const TimedOffer = record("gift_rcmd_t", { rcmdId: int, toBoughtList: list(int), expireTime: int });
export type TimedOffer = Value<typeof TimedOffer>;

export const calls = procedures({
  rpc_client_gift_rcmd_info: [list(TimedOffer)],
  rpc_client_gift_rcmd_push: [TimedOffer],
  rpc_server_gift_rcmd_buy_with_rsrc: onceEach(
    ["rpc_client_gift_rcmd_info", "rpc_client_gift_rcmd_push"],
    named("rcmdId", int),
    named("goodId", int),
  ),
});
