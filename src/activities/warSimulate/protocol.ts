import { int, named, order, procedures } from "@/startup/rpc/vocabulary";
import { mode, result } from "../protocol";

export const calls = procedures({
  rpc_server_war_simulate_simul: order("rpc_client_war_simulate_simul", mode),
  rpc_server_war_simulate_iterate: order("rpc_client_war_simulate_iterate"),

  rpc_client_war_simulate_info: [
    named("simuled", int),
    named("progress", int),
    named("round", int),
    named("rankRwrdDrawed", int),
  ],
  rpc_client_war_simulate_simul: [mode, result],
  rpc_client_war_simulate_iterate: [result],
});
