/*
 * Declares the war simulation's two requests, to pick and to begin the next round, with their
 * answers, and the push that carries the player's counters and round.
 */
import { int, named, once, procedures, result } from "@/startup/rpc/vocabulary";
import { mode } from "../protocol";

export const calls = procedures({
  rpc_server_war_simulate_simul: once("rpc_client_war_simulate_simul", mode),
  rpc_server_war_simulate_iterate: once("rpc_client_war_simulate_iterate"),

  rpc_client_war_simulate_info: [
    named("simuled", int),
    named("progress", int),
    named("round", int),
    named("rankRwrdDrawed", int),
  ],
  rpc_client_war_simulate_simul: [mode, result("推演失败", 1)],
  rpc_client_war_simulate_iterate: [result("暂时无法开启下一轮")],
});
