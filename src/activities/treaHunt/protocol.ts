/*
 * Declares the hunt's one request, its answer, which repeats the mode, and the push of the
 * player's state.
 */
import { int, named, once, procedures, result } from "@/startup/rpc/vocabulary";
import { mode } from "../protocol";

export const calls = procedures({
  rpc_server_trea_hunting_hunt: once("rpc_client_trea_hunting_hunt", mode),

  rpc_client_trea_hunting_info: [named("hunted", int), named("round", int), named("rankRwrdDrawed", int)],
  rpc_client_trea_hunting_hunt: [mode, result("寻宝失败", 1)],
});
