import { ItemInfo } from "@/home/items/protocol";
import {
  int,
  list,
  named,
  once,
  procedures,
  record,
  repeatable,
  result,
  type Value,
} from "@/startup/rpc/vocabulary";

/** How far the player has come on the chapter road. */
export const PveInfo = record("pve_info_t", {
  /** The foremost stage, and the stars earned there. */
  curId: int,
  curStar: int,
  /** Stages whose chapter reward has been taken. */
  takenLevelExtra: list(int),
  /** 1 while idle income runs. */
  isHook: int,
  /** 1 while the chapter's story waits to be told. */
  trigger: int,
});
export type PveInfo = Value<typeof PveInfo>;

/** The idle income of the chapter road. */
export const PveHookInfo = record("pve_hook_info_t", {
  /** Server time in seconds since which it has gathered; 0 while it does not run. */
  onHookTs: int,
  /** Hours after which it is full. */
  maxHookTime: int,
  /** What has gathered. */
  rewards: list(ItemInfo),
  /** Quick purchases made today. */
  quickHookTime: int,
});
export type PveHookInfo = Value<typeof PveHookInfo>;

export const calls = procedures({
  rpc_server_pve_info: repeatable(),
  rpc_client_pve_info: [PveInfo],
  rpc_server_pve_start_fight: once(
    ["rpc_client_sfight_loading", "rpc_client_pve_info"],
    named("stageId", int),
  ),
  rpc_server_pve_trigger_event: repeatable(),
  rpc_server_pve_take_level_extra_reward: once(
    "rpc_client_pve_take_level_extra_reward",
    named("stageId", int),
  ),
  rpc_client_pve_take_level_extra_reward: [named("stageId", int), result("领取失败")],

  rpc_server_pve_hook_info: repeatable(),
  rpc_client_pve_hook_info: [PveHookInfo],
  rpc_server_pve_take_hook_reward: once("rpc_client_pve_hook_info"),
  rpc_server_pve_quick_hook: once("rpc_client_pve_hook_info"),

  rpc_client_pve_race_info: [named("startTime", int), named("endTime", int)],
});
