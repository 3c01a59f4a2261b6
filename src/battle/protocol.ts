import { int, procedures, record, type Value } from "@/startup/rpc/vocabulary";

/** How far the player has come in the trial of tactics. */
export const TrialInfo = record("trial_info_t", {
  /** The level reached. */
  curLevel: int,
  /** The level to fight next; the one reached when there is no other. */
  nextLevel: int,
  /** Tries left. */
  tryTimes: int,
});
export type TrialInfo = Value<typeof TrialInfo>;

export const calls = procedures({
  rpc_server_trial_info: [],
  // named here
  rpc_client_trial_info: [TrialInfo],
});
