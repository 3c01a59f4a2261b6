import { int, list, named, procedures, record, type Value } from "@/startup/rpc/vocabulary";

/** A weekly activity; `state` is 1 while it runs, `endTime` its end in server seconds. */
export const ActInfo = record("running_act_t", { actId: int, state: int, endTime: int });
export type ActInfo = Value<typeof ActInfo>;

/** From when to when an activity runs, in server seconds. */
const times = [named("startTime", int), named("endTime", int)] as const;

export const calls = procedures({
  rpc_client_running_act_list: [list(ActInfo)],
  rpc_client_activity_horse_info: times,
  rpc_client_activity_tkt_info: [...times, named("buyed", int), named("freeDrawed", int)],

  // named here
  rpc_client_draw_act_info: times,
  rpc_client_act_seal_info: times,
});
