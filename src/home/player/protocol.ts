import {
  choice,
  int,
  list,
  named,
  nickname,
  once,
  procedures,
  record,
  repeatable,
  result,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** The player's own record. */
export const BasicInfo = record("basic_info_t", {
  uid: userId,
  name: nickname,
  grade: int,
  /** Progress towards the next level. */
  exp: int,
  /** Total force as [high, low]. */
  force: list(int),
  /** Id of an avatar, the address of a picture, or "". */
  avatar: text,
  /** 1 on the account's first login. */
  firstLoginFlag: int,
  /** 1 once the player has changed the name. */
  firstRename: int,
});
export type BasicInfo = Value<typeof BasicInfo>;

/** One setting: its number in `setType` as text, and its value. */
export const Setting = record("setting_info_t", { k: text, v: text });
export type Setting = Value<typeof Setting>;

export const calls = procedures({
  rpc_client_basic_info: [BasicInfo],

  rpc_client_setting_info: [list(Setting)],
  rpc_server_set_setting: repeatable(named("setting", text), named("value", text)),

  rpc_server_player_rename: once("rpc_client_player_rename", named("name", text)),
  rpc_client_player_rename: [result("改名失败", 1)],

  rpc_client_player_avatar_list: [named("avatarIds", list(text))],
  rpc_server_player_set_avatar: choice("rpc_client_player_set_avatar", named("avatarId", text)),
  rpc_client_player_set_avatar: [result("更换失败", 1)],

  rpc_server_upload_cdkey: once("rpc_client_upload_cdkey", named("code", text)),
  rpc_client_upload_cdkey: [result("", 1)],
});
