import { int, list, named, onceEach, procedures, record, type Value } from "@/startup/rpc/vocabulary";

/** The month card (type 1) or the lifetime card (type 2). */
export const CardInfo = record("yueka_info_t", {
  type: int,
  /** Days left; for the lifetime card anything but 0. */
  expireDay: int,
  /** 1 once the reward of this day has been taken. */
  rwrdDrawed: int,
});
export type CardInfo = Value<typeof CardInfo>;

export const calls = procedures({
  rpc_client_yueka_info: [list(CardInfo)],
  rpc_server_yueka_draw_reward: onceEach("rpc_client_yueka_info", named("cardType", int)),
});
