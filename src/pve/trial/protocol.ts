import { int, named, order, procedures } from "@/startup/rpc/vocabulary";

export const calls = procedures({
  rpc_client_trial_mingjiang_info: [named("curLevel", int), named("curMopUpCnt", int)],
  rpc_server_trial_mingjiang_fight: order("rpc_client_trial_mingjiang_fight"),
  rpc_client_trial_mingjiang_fight: [named("result", int)],
  rpc_server_trial_mingjiang_mop_up: order("rpc_client_trial_mingjiang_mop_up"),
  rpc_client_trial_mingjiang_mop_up: [named("result", int)],
});
