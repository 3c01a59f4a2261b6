/*
 * Declares the arguments of the calls that ReservePto and CheckinPto bind by name. Both check-in
 * requests name rpc_client_check_in_info, so one handler takes in the state after either of them.
 */
import { int, list, named, once, procedures, repeatable, text } from "@/startup/rpc/vocabulary";

export const calls = procedures({
  /** JSON with `mainId` and `worldDay`. */
  rpc_client_user_first_protocol: [named("progress", text)],
  /** JSON with `worldDay`. */
  rpc_client_reserve_cross_day: [named("module", text), named("day", text)],
  rpc_server_reserve: repeatable(named("request", text)),
  rpc_client_reserve: [named("response", text)],

  rpc_client_check_in_info: [
    named("nextTime", int),
    named("total", int),
    named("continuousRewards", list(int)),
  ],
  rpc_server_day_check_in: once("rpc_client_check_in_info"),
  rpc_server_take_continuous_reward: once("rpc_client_check_in_info"),
});
