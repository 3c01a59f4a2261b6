import { int, list, named, procedures, record, text, type Value } from "@/startup/rpc/vocabulary";

/** A skill of a magical; the first argument is in hundredths of a percent. */
export const MagicalSkill = record("magical_skill_t", { id: text, args: list(int) });
export type MagicalSkill = Value<typeof MagicalSkill>;

/** A magical of the player: equipped, or fresh from the forge. */
export const MagicalInfo = record("magical_info_t", {
  sbid: text,
  /** Key of `info_magicals`. */
  sbTmpId: int,
  qua: int,
  grade: int,
  /** [high, low] */
  force: list(int),
  /** JSON with `attack` and `hp`. */
  extra: text,
  isSkills: list(MagicalSkill),
});
export type MagicalInfo = Value<typeof MagicalInfo>;

/** A forged magical that waits for the player's decision. */
export const MboxSlotInfo = record("mbox_slot_t", {
  /** Names the place in requests. */
  index: int,
  /** The magical that the forge brought; "" for none. */
  openId: text,
  /** After a swap, the magical that it has replaced and that is now to keep or sell; "" before. */
  swapId: text,
});
export type MboxSlotInfo = Value<typeof MboxSlotInfo>;

export const MboxInfo = record("mbox_info_t", { mis: list(MboxSlotInfo) });
export type MboxInfo = Value<typeof MboxInfo>;

/** The forge's level. */
export const MboxGradeInfo = record("mbox_grade_t", {
  grade: int,
  /** Stages paid for towards the next level. */
  stage: int,
  /** Server time in seconds at which the next level is reached; passed when nothing runs. */
  endTime: int,
});
export type MboxGradeInfo = Value<typeof MboxGradeInfo>;

/** The player's talents as a whole: layer, progress in it, and potential. */
export const WarTalentInfo = record("war_talent_t", { grade: int, exp: int, score: int });
export type WarTalentInfo = Value<typeof WarTalentInfo>;

export const calls = procedures({
  rpc_client_mbox_info: [MboxInfo],
  rpc_client_mbox_setting_open: [named("isOpen", int)],

  rpc_server_mbox_grade: [],
  rpc_client_mbox_grade: [MboxGradeInfo],

  rpc_server_mbox_open: [named("count", int)],
  rpc_client_mbox_open: [named("count", int), named("result", int)],
  rpc_server_mbox_sell: [named("indexes", list(int))],
  rpc_client_mbox_sell: [named("indexes", list(int)), named("result", int)],
  rpc_server_mbox_swap: [named("index", int)],
  rpc_client_mbox_swap: [MboxSlotInfo],

  rpc_client_talent_info: [WarTalentInfo],

  // named here
  rpc_client_magical_list: [list(MagicalInfo)],
  rpc_client_magical_delete: [named("sbids", list(text))],
  /** The equipped weapons, armours and runes of the four fight types; "" for none. */
  rpc_client_magical_formation: [
    named("atkSbs", list(text)),
    named("defSbs", list(text)),
    named("decSbs", list(text)),
  ],
});
