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
  /** 1 once the legion has been asked to shorten this wait. */
  legionHelpFlag: int,
});
export type MboxGradeInfo = Value<typeof MboxGradeInfo>;

/** What the forge keeps when it forges by itself. */
export const MboxSettingInfo = record("mbox_setting_t", {
  /** The lowest quality. */
  qua: int,
  /** Tickets for one forging, while the switch for several is on. */
  openAmount: int,
  /** JSON that `Switches` reads. */
  extra: text,
});
export type MboxSettingInfo = Value<typeof MboxSettingInfo>;

/** How many magicals of a quality the player has ever forged. */
export const QualityAmount = record("mbox_quality_amount_t", { qua: int, amount: int });
export type QualityAmount = Value<typeof QualityAmount>;

/** An attribute that refining has brought: a key of `info_magical_xilian_prop_pool` or "", in hundredths of a percent. */
export const RefineAttr = record("magical_refine_attr_t", { id: text, val: int });
export type RefineAttr = Value<typeof RefineAttr>;

/** How far the magicals of one fight type are refined. */
export const RefineInfo = record("magical_refine_t", {
  step: int,
  /** Two for each kind of magical. */
  attrs: list(RefineAttr),
  /** What all attributes with a prefix gain; the ids are keys of `info_magical_xilian_prefix`. */
  bonuses: list(RefineAttr),
});
export type RefineInfo = Value<typeof RefineInfo>;

export const calls = procedures({
  rpc_client_mbox_info: [MboxInfo],
  rpc_client_mbox_quality_item_amount: [list(QualityAmount)],

  rpc_client_mbox_setting_open: [named("isOpen", int)],
  rpc_server_mbox_setting: repeatable(MboxSettingInfo),
  rpc_client_mbox_setting: [MboxSettingInfo],

  rpc_server_mbox_grade: repeatable(),
  rpc_client_mbox_grade: [MboxGradeInfo],
  rpc_server_mbox_upstage: once("rpc_client_mbox_upstage"),
  rpc_client_mbox_upstage: [named("isDone", int)],
  rpc_server_mbox_upgrade_accelerate: once("rpc_client_mbox_upgrade_accelerate", named("count", int)),
  rpc_client_mbox_upgrade_accelerate: [named("isDone", int)],

  rpc_server_mbox_open: once("rpc_client_mbox_open", named("count", int)),
  /** Comes after what was forged: `magical_list` brings the pieces, `mbox_info` the places where they wait. */
  rpc_client_mbox_open: [named("count", int), result("锻造失败", 1)],
  rpc_server_mbox_sell: onceEach("rpc_client_mbox_sell", named("indexes", list(int))),
  rpc_client_mbox_sell: [named("indexes", list(int)), named("result", int)],
  rpc_server_mbox_swap: onceEach("rpc_client_mbox_swap", named("index", int)),
  rpc_client_mbox_swap: [MboxSlotInfo],

  /** New and changed ones; all others stay. */
  rpc_client_magical_list: [list(MagicalInfo)],
  /** One for each fight type. */
  rpc_client_magical_refine: [list(RefineInfo)],
  rpc_client_magical_delete: [named("sbids", list(text))],
  /** The equipped weapons, armours and runes of the four fight types; "" for none. */
  rpc_client_magical_formation: [
    named("atkSbs", list(text)),
    named("defSbs", list(text)),
    named("decSbs", list(text)),
  ],
});
