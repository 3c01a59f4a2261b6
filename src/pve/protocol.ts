import { int, list, named, procedures, record, text, userId, type Value } from "@/startup/rpc/vocabulary";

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
});
export type PveHookInfo = Value<typeof PveHookInfo>;

/** One place of a mine where miners work, robbers perhaps among them. */
export const MinePoint = record("mine_point_t", {
  /** Key of `info_collection`. */
  mineTmp: int,
  /** 0 while there is something to gain. */
  isEnd: int,
  /** The owner's miners. */
  dispatchNum: int,
  robNum: int,
  /** Area of the robber; "" when there is none. */
  robOneId: text,
  /** Robbers whom the owner has seen here. */
  redList: list(text),
});
export type MinePoint = Value<typeof MinePoint>;

/** A player's mine. */
export const MineInfo = record("mine_info_t", {
  ownerOneId: text,
  ownerId: userId,
  publicMines: list(MinePoint),
  energy: int,
});
export type MineInfo = Value<typeof MineInfo>;

/** A line of the mine's log; `strTmp` is the key of its text in `info_mine_log`. */
export const MineLogEntry = record("mine_log_entry_t", { time: int, strTmp: int, mineTmp: int, name: text });
export const MineLog = record("mine_log_t", { infos: list(MineLogEntry), lastReadTime: int });
export type MineLog = Value<typeof MineLog>;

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

/** The crusade's window in server seconds, this one or the next. */
export const YzActInfo = record("fight_alien_info_t", {
  actStartTime: int,
  actEndTime: int,
  /** Server time in seconds from which the player may attack again. */
  nextFightTime: int,
  /** Places on the boards; 0 for none. */
  legionRank: int,
  playerRank: int,
});
export type YzActInfo = Value<typeof YzActInfo>;

export const calls = procedures({
  rpc_server_pve_info: [],
  rpc_client_pve_info: [PveInfo],
  rpc_client_pve_hook_info: [PveHookInfo],

  rpc_server_mine_info: [],
  rpc_client_mine_info: [MineInfo],
  rpc_server_mine_log: [named("page", int)],
  rpc_client_mine_log: [MineLog],

  rpc_server_alien_invade_info: [],
  rpc_client_alien_invade_info: [AlienInvadeInfo],

  rpc_server_fight_alien_info: [],
  rpc_client_fight_alien_info: [YzActInfo],

  // named here
  rpc_client_pve_race_info: [named("startTime", int), named("endTime", int)],
});
