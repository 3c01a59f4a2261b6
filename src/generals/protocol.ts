import {
  choice,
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

/** A general, in the roster or in a place of the team. */
export const GeneralRecord = record("general_t", {
  /** "" in a free place of the team. */
  gid: text,
  /** Key of `info_generals`. */
  gTmpId: int,
  /** A name of the player's own; "" for the general's. */
  name: text,
  grade: int,
  /** 0 to 50, five to a tier. */
  star: int,
  /** Key of `info_general_head`: the frame of the head. */
  headSkinId: int,
  /** [high, low] */
  force: list(int),
});
export type GeneralRecord = Value<typeof GeneralRecord>;

/**
 * A general's attributes as JSON: `serverName` of `info_att_buff` → value. All but those of its type 1 are in hundredths of a
 * percent, and `atkSpeed` in hundredths.
 */
export const GeneralProperty = record("general_property_t", { extra: text });
export type GeneralProperty = Value<typeof GeneralProperty>;

/** A general's attributes with the force that they make, [high, low]. */
export type GeneralAttributes = GeneralProperty & { force: number[] };

const gid = named("gid", text);
const gTmpId = named("gTmpId", int);

export const calls = procedures({
  rpc_client_general_list: [list(GeneralRecord)],
  rpc_client_general_add: [list(GeneralRecord)],
  rpc_client_general_update: [GeneralRecord],
  rpc_client_general_extra_gain: [named("gTmpId", int), named("amount", int)],

  /** The team: a place for each fight type, in their order. */
  rpc_client_general_formation_info: [named("slots", list(GeneralRecord))],
  rpc_client_general_single_formation_info: [named("fightType", int), named("slot", GeneralRecord)],
  rpc_server_general_set: choice("rpc_client_general_set", named("fightType", int), named("gid", text)),
  rpc_client_general_set: [result("上阵失败"), named("fightType", int)],

  rpc_server_general_property: repeatable(gid),
  rpc_client_general_property: [gid, named("force", list(int)), GeneralProperty],
  rpc_server_general_property_custom: repeatable(gTmpId, named("star", int), named("grade", int)),
  rpc_client_general_property_custom: [gTmpId, named("force", list(int)), GeneralProperty],

  rpc_server_general_up_star: onceEach("rpc_client_general_up_star", named("gid", text)),
  rpc_client_general_up_star: [
    result("升星失败", 1),
    named("oldInfo", GeneralRecord),
    named("newInfo", GeneralRecord),
  ],
  rpc_server_general_change_fragment: once("rpc_client_general_change_fragment"),
  rpc_client_general_change_fragment: [result("转换失败")],

  rpc_server_general_set_head: choice(
    "rpc_client_general_set_head",
    named("gid", text),
    named("headSkinId", int),
  ),
  rpc_client_general_set_head: [result("将框更换失败", 1)],
  /** The whole force as [high, low], and one number for each place of the team. */
  rpc_client_game_force: [named("total", list(int)), named("slots", list(int))],
});
