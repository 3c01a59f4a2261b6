import { int, list, named, procedures, record, text, type Value } from "@/startup/rpc/vocabulary";

/** A horse of the player, or one that waits to be caught. */
export const Horse = record("horse_t", {
  /** "" for a horse that the player does not have. */
  hid: text,
  /** Key of `info_horse`. */
  tmpId: int,
  lv: int,
  /** Five to a tier. */
  stars: int,
  /** Server time in seconds at which it left on patrol; 0 at home. */
  hookTs: int,
});
export type Horse = Value<typeof Horse>;

/** Places for horses on patrol: 1 for everybody's, 2 for those of the month card. */
export const HookPlaces = record("horse_hook_t", { onHookType: int, canOnHookCnt: int, hids: list(text) });
export type HookPlaces = Value<typeof HookPlaces>;

/** A kind of horse that the player has ever owned, and the most stars that one of them had. */
export const HorseHistoryRecord = record("horse_history_t", { hsTmpId: int, maxStar: int });
export type HorseHistoryRecord = Value<typeof HorseHistoryRecord>;

export const calls = procedures({
  rpc_client_horse_history_info: [list(HorseHistoryRecord)],
  rpc_client_horse_list: [list(Horse)],
  rpc_client_horse_formation: [named("hids", list(text))],

  rpc_server_horse_hook_info: [],
  rpc_client_horse_on_hook_info: [list(HookPlaces), named("curDrawedCnt", int)],

  rpc_server_horse_catch_info: [],
  rpc_client_horse_catch_info: [
    named("wishTmpId", int),
    named("wishTrigLeft", int),
    named("freeCnt", int),
    named("paiedCnt", int),
    /** 2 when the horses on offer are new. */
    named("listUpdate", int),
    named("hList", list(Horse)),
  ],
});
