import {
  int,
  list,
  named,
  once,
  onceEach,
  procedures,
  record,
  secret,
  type Value,
} from "@/startup/rpc/vocabulary";

/** How often an advertisement was watched today, and the server time in seconds from which it may play again. */
export const AdCounter = record("ads_info_t", { id: int, cnt: int, ts: int });
export type AdCounter = Value<typeof AdCounter>;

/** Rewarded advertisements; a credential is good for one play. */
export const calls = procedures({
  rpc_client_ads_info: [named("counters", list(AdCounter))],
  rpc_server_ads_request: once("rpc_client_ads_request", named("adId", int)),
  rpc_client_ads_request: [named("credential", secret)],
  rpc_server_ads_finish: onceEach("rpc_client_ads_info", named("adId", int), named("credential", secret)),
  // Only the forge's has a price; a server that does not count this as a play tells nothing but the forge's new wait.
  rpc_server_ads_skip: onceEach(["rpc_client_ads_info", "rpc_client_mbox_grade"], named("adId", int)),
});
