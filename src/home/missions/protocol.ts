import {
  int,
  list,
  named,
  onceEach,
  procedures,
  record,
  repeatable,
  text,
  type Value,
} from "@/startup/rpc/vocabulary";

export const MissionInfo = record("mission_t", {
  /** Key of `info_mission`. */
  id: text,
  /** One of the states of `MissionConst`. */
  state: int,
  progress: int,
});
export type MissionInfo = Value<typeof MissionInfo>;

/** The activity score of one kind of missions. */
export const MissionScore = record("mission_active_t", {
  type: int,
  /** The player's level by which the rewards are chosen. */
  grade: int,
  value: int,
  /** Scores whose reward has been taken. */
  took: list(int),
});
export type MissionScore = Value<typeof MissionScore>;

/** How many missions of one kind the player has completed. */
export const MissionCount = record("mission_count_t", { type: int, count: int });
export type MissionCount = Value<typeof MissionCount>;

const mainId = named("mainId", int);
const missionIds = list(text);

export const calls = procedures({
  rpc_client_mission_list: [list(MissionInfo), mainId],
  rpc_client_mission_extern_list: [named("type", int), list(MissionInfo), mainId],
  rpc_client_mission_active_info: [list(MissionScore)],
  rpc_client_mission_complete_count: [list(MissionCount)],
  rpc_client_mission_set_data: [named("key", text), named("value", text)],
  rpc_client_mission_main_mission: [mainId],

  rpc_server_mission_complete: onceEach("rpc_client_mission_complete", named("missionIds", missionIds)),
  rpc_client_mission_complete: [named("claimed", missionIds), named("failed", missionIds)],
  rpc_server_mission_active_reward: onceEach(
    "rpc_client_mission_active_info",
    named("type", int),
    named("score", int),
  ),
  rpc_server_mission_set_data: repeatable(named("key", text), named("value", text)),
  rpc_server_spec_mission_list: repeatable(named("type", int)),
});
