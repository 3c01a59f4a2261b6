import {
  int,
  list,
  named,
  once,
  onceEach,
  procedures,
  record,
  repeatable,
  result,
  text,
  type Value,
} from "@/startup/rpc/vocabulary";

/** An attribute of a talent: a key of `info_buff_desc`, whose value is the first argument. */
export const TalentProp = record("talent_prop_t", { id: text, args: list(int) });
export type TalentProp = Value<typeof TalentProp>;

/** A talent of the player: in its slot, or fresh from a draw. */
export const TalentInfo = record("talent_info_t", {
  tid: text,
  /** Key of `info_talent_infomation`, which gives its fight type and slot. */
  tfTmpId: int,
  qua: int,
  lv: int,
  props: list(TalentProp),
});
export type TalentInfo = Value<typeof TalentInfo>;

/** The talents in the three slots of a fight type; "" for none. */
export const TalentFormationInfo = record("talent_formation_t", { fightType: int, tids: list(text) });
export type TalentFormationInfo = Value<typeof TalentFormationInfo>;

/** The player's talents as a whole: layer, progress in it, and potential. */
export const WarTalentInfo = record("war_talent_t", { grade: int, exp: int, score: int });
export type WarTalentInfo = Value<typeof WarTalentInfo>;

/** A drawn talent that waits for the player's decision. */
export const TalentDrawInfo = record("talent_draw_t", {
  /** Names it in requests. */
  index: int,
  /** The talent that the draw brought. */
  openId: text,
  /** After a swap, the talent that has left the slot and waits in its stead; "" before. */
  swapId: text,
  /** [high, low]: the force with what is in the slot, and with what waits. */
  fmtForce: list(int),
  swapForce: list(int),
});
export type TalentDrawInfo = Value<typeof TalentDrawInfo>;

/** What is kept when talents are drawn automatically. */
export const TalentSettingInfo = record("talent_setting_t", {
  /** The lowest quality. */
  qua: int,
  /** Talents in one draw, while the switch for several is on. */
  amount: int,
  /** JSON that `Switches` reads. */
  extra: text,
});
export type TalentSettingInfo = Value<typeof TalentSettingInfo>;

export const calls = procedures({
  rpc_client_talent_list: [list(TalentInfo)],
  rpc_client_talent_add: [TalentInfo],
  rpc_client_talent_del: [named("tid", text)],
  rpc_client_talent_formation: [list(TalentFormationInfo)],
  /** The totals of a fight type's attributes, as JSON. */
  rpc_client_talent_prop: [named("fightType", int), named("totals", text)],
  rpc_client_talent_info: [WarTalentInfo],

  rpc_server_talent_draw: once("rpc_client_talent_draw", named("count", int)),
  rpc_client_talent_draw_info: [list(TalentDrawInfo)],
  /** Comes after what was drawn: `talent_add` brings the talents, `talent_draw_info` the places where they wait. */
  rpc_client_talent_draw: [named("count", int), result("领悟失败", 1)],
  rpc_server_talent_swap: onceEach("rpc_client_talent_swap", named("index", int)),
  rpc_client_talent_swap: [TalentDrawInfo],
  rpc_server_talent_sell: onceEach("rpc_client_talent_sell", named("indexes", list(int))),
  rpc_client_talent_sell: [named("indexes", list(int)), named("result", int)],

  rpc_server_talent_upscore: once("rpc_client_talent_upscore", named("count", int)),
  rpc_client_talent_upscore: [result("提升失败")],

  rpc_server_talent_setting: repeatable(TalentSettingInfo),
  rpc_client_talent_setting: [named("result", int)],
  rpc_client_talent_setting_info: [TalentSettingInfo],
});
