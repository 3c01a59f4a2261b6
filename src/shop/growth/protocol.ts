import { int, list, named, onceEach, procedures, record, type Value } from "@/startup/rpc/vocabulary";

/** A rung of a growth gift, by its key of `info_gift_grow`; each of its two rewards is in a `RungState`. */
export const Rung = record("gift_grow_step_t", { id: int, freeDrawed: int, payDrawed: int });
export type Rung = Value<typeof Rung>;

/** One of the four growth gifts. */
export const GrowthGift = record("gift_grow_t", {
  type: int,
  rewardList: list(Rung),
  /** 1 once bought. */
  paied: int,
  curLevel: int,
});
export type GrowthGift = Value<typeof GrowthGift>;

export const calls = procedures({
  rpc_client_gift_grow_info: [list(GrowthGift)],
  rpc_server_gift_grow_draw: onceEach(
    "rpc_client_gift_grow_info",
    named("rungId", int),
    named("isPaid", int),
  ),
});
