import {
  int,
  list,
  named,
  nickname,
  once,
  procedures,
  record,
  repeatable,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** How the player stands in the sieges. */
export const PvpInfo = record("pvp_info_t", {
  /** Sieges won today. */
  winCnt: int,
  /** War merit. */
  score: int,
});
export type PvpInfo = Value<typeof PvpInfo>;

/** The record of one siege, by or against the player. */
export const PvpReport = record("pvp_report_t", {
  repId: int,
  /** The other player. */
  uid: userId,
  name: nickname,
  avatar: text,
  /** Stars that the attacker won. */
  star: int,
  /** War merit that the player won or lost. */
  score: int,
  /** 1 while the player may take revenge for it. */
  canRevenge: int,
  /** Server time in seconds. */
  createTime: int,
});
export type PvpReport = Value<typeof PvpReport>;

export const calls = procedures({
  rpc_server_pvp_search: once("rpc_client_sfight_loading"),
  rpc_server_pvp_report_info: repeatable(),
  rpc_server_pvp_info: repeatable(),
  rpc_client_pvp_info: [PvpInfo],
  rpc_server_pvp_revenge: once("rpc_client_sfight_loading", userId, named("repId", int)),
  rpc_client_pvp_report_info: [named("attacks", list(PvpReport)), named("defences", list(PvpReport))],
});
