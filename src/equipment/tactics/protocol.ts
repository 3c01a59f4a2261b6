import {
  choice,
  int,
  list,
  named,
  once,
  onceEach,
  procedures,
  record,
  result,
  text,
  type Value,
} from "@/startup/rpc/vocabulary";

/** An attribute of a tactic: a key of `info_buff_desc`, and its total as the first number. */
export const ZhanfaProp = record("zhanfa_prop_t", { id: text, args: list(int) });

/** A tactic of the player; level 0 is not yet active. */
export const ZhanfaInfo = record("zhanfa_info_t", { zfid: int, lv: int, props: list(ZhanfaProp) });
export type ZhanfaInfo = Value<typeof ZhanfaInfo>;

/** The figure of a fight type that the conditions of its suit are held against. */
export const ZhanfaSuitInfo = record("zhanfa_suit_info_t", { fightType: int, lv: int });
export type ZhanfaSuitInfo = Value<typeof ZhanfaSuitInfo>;

/** Researches that count towards a certain red tactic, and all there ever were. */
export const ZhanfaDrawInfo = record("zhanfa_draw_info_t", { cnt: int, totalCnt: int });
export type ZhanfaDrawInfo = Value<typeof ZhanfaDrawInfo>;

const zfid = named("zfid", int);

export const calls = procedures({
  rpc_client_zhanfa_list: [list(ZhanfaInfo)],
  rpc_client_zhanfa_update: [ZhanfaInfo],
  /** The tactic of each fight type, in their order; 0 for none. */
  rpc_client_zhanfa_fmt_list: [list(int)],
  rpc_client_zhanfa_suit_info: [list(ZhanfaSuitInfo)],
  rpc_client_zhanfa_draw_info: [ZhanfaDrawInfo],

  rpc_server_zhanfa_draw: once("rpc_client_zhanfa_draw", named("count", int)),
  rpc_client_zhanfa_draw: [result("研究失败", 1), named("count", int)],
  rpc_server_zhanfa_upgrade: onceEach("rpc_client_zhanfa_upgrade", zfid),
  rpc_client_zhanfa_upgrade: [result("升级失败", 1), zfid],
  // Tactic 0 frees the slot.
  rpc_server_zhanfa_fmt_apply: choice("rpc_client_zhanfa_fmt_apply", named("fightType", int), zfid),
  rpc_client_zhanfa_fmt_apply: [result("装备失败", 1)],
});
