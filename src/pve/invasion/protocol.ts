import { int, once, procedures, record, repeatable, result, type Value } from "@/startup/rpc/vocabulary";

/** The alien invasion of this day. */
export const AlienInvadeInfo = record("alien_invade_info_t", {
  /** Key of `info_alien_invade_boss`. */
  bossIdx: int,
  /** Attempts used today. */
  fightTimes: int,
  /** Server time in seconds at which challenges stop. */
  endTime: int,
});
export type AlienInvadeInfo = Value<typeof AlienInvadeInfo>;

export const calls = procedures({
  rpc_server_alien_invade_info: repeatable(),
  rpc_client_alien_invade_info: [AlienInvadeInfo],
  rpc_server_alien_invade_fight: once("rpc_client_alien_invade_fight"),
  rpc_client_alien_invade_fight: [result("暂时无法挑战")],
});
