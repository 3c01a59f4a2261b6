import { int, list, named, procedures, record, text, type Value } from "@/startup/rpc/vocabulary";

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

/** A general's attributes as JSON: name → value. */
export const GeneralProperty = record("general_property_t", { extra: text });
export type GeneralProperty = Value<typeof GeneralProperty>;

/** Progress of one kind of the collection atlas: honour earned, and how much of it has been turned into attributes. */
export const CardHonorInfo = record("card_honor_t", { type: int, curHonor: int, lastAttrHonor: int });
export type CardHonorInfo = Value<typeof CardHonorInfo>;

export const calls = procedures({
  rpc_client_general_list: [list(GeneralRecord)],
  rpc_client_general_formation_info: [named("slots", list(GeneralRecord))],
  rpc_server_general_property_custom: [named("gTmpId", int), named("star", int), named("grade", int)],
  rpc_client_general_property_custom: [named("gTmpId", int), named("force", list(int)), GeneralProperty],

  rpc_client_card_honor_info: [list(CardHonorInfo)],

  // named here
  rpc_client_game_force: [named("total", list(int)), named("slots", list(int))],
});
