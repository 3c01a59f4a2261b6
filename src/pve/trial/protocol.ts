import {
  int,
  named,
  once,
  procedures,
  record,
  repeatable,
  result,
  type Value,
} from "@/startup/rpc/vocabulary";

/** How far the player has come in the trial of tactics. */
export const TrialInfo = record("trial_info_t", {
  /** The level reached. */
  curLevel: int,
  /** The level to fight next; the one reached when there is no other. */
  nextLevel: int,
  /** Tries left. */
  tryTimes: int,
  /** Server time in seconds at which the next spent try comes back; 0 with none spent. */
  recoverTime: int,
});
export type TrialInfo = Value<typeof TrialInfo>;

export const calls = procedures({
  rpc_server_trial_info: repeatable(),
  rpc_server_trial_challenge: once(
    ["rpc_client_sfight_loading", "rpc_client_sfight_user_skip_fight_result", "rpc_client_trial_info"],
    named("skip", int),
  ),
  rpc_client_trial_info: [TrialInfo],

  rpc_client_trial_mingjiang_info: [named("curLevel", int), named("curMopUpCnt", int)],
  rpc_server_trial_mingjiang_fight: once("rpc_client_trial_mingjiang_fight"),
  rpc_client_trial_mingjiang_fight: [result("暂时无法挑战")],
  rpc_server_trial_mingjiang_mop_up: once("rpc_client_trial_mingjiang_mop_up"),
  rpc_client_trial_mingjiang_mop_up: [result("速战失败")],
});
