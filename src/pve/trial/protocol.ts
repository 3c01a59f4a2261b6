import { int, named, order, procedures, result } from "@/startup/rpc/vocabulary";

export const calls = procedures({
  rpc_client_trial_mingjiang_info: [named("curLevel", int), named("curMopUpCnt", int)],
  rpc_server_trial_mingjiang_fight: order("rpc_client_trial_mingjiang_fight"),
  rpc_client_trial_mingjiang_fight: [result("暂时无法挑战")],
  rpc_server_trial_mingjiang_mop_up: order("rpc_client_trial_mingjiang_mop_up"),
  rpc_client_trial_mingjiang_mop_up: [result("扫荡失败")],
});
