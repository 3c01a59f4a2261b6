import {
  int,
  list,
  named,
  procedures,
  record,
  repeatable,
  secret,
  text,
  type Value,
} from "@/startup/rpc/vocabulary";

export const ClientProp = record("client_prop_t", {
  language: text,
  isHD: int,
  engineVersion: text,
  scriptVersion: text,
});
export type ClientProp = Value<typeof ClientProp>;

export const LoginRequest = record("login_req_t", {
  platform: int,
  authType: int,
  hostid: int,
  openid: text,
  accessToken: secret,
  extData: text,
  internalToken: secret,
  udid: text,
  channel: text,
  ip: text,
  clientProp: ClientProp,
});
export type LoginRequest = Value<typeof LoginRequest>;

/** One game world that the player may choose. The server calls it a host; here `host` is only where the client runs. */
export const LoginWorld = record("roll_login_hostid_t", {
  hostId: int,
  masterHostId: int,
  hostName: text,
  ts: int,
  state: int,
});
export type LoginWorld = Value<typeof LoginWorld>;

/** The player's account in one game world. */
export const LoginAccount = record("roll_login_user_ac_t", {
  hostId: int,
  uid: int,
  name: text,
  lv: int,
  ts: int,
});
export type LoginAccount = Value<typeof LoginAccount>;

/** Why the server ends a connection. From `LOGIN_NO_CACHE` to −1 it asks for a new login. */
export enum CloseReasonType {
  LOGIN_NO_CACHE = -3,
  LOGIN_TOKEN_EXPIRED = -2,
  LOGIN_AUTH_ERROR = -1,
  SERVER_CLOSE = 1,
  SERVER_CLOSE_WITH_TIME = 2,
  LOGIN_ELSEWHERE = 3,
}

/**
 * The handshake, the login and the commands of a logged-in user. A client that reconnects still holds the last
 * schema that it was pushed, so these ids never change.
 */
export const calls = procedures(
  {
    rpc_client_update_pto: [named("protocols", text)],
    rpc_server_version: repeatable(
      named("engineVersion", text),
      named("scriptVersion", text),
      named("protocolDigest", text),
      named("channel", text),
    ),
    rpc_client_version_return: [named("stat", int), named("encoding", text)],
    rpc_client_update_pto_str: [named("protocols", text)],

    rpc_server_login: repeatable(named("request", LoginRequest)),
    rpc_client_roll_login_server_list: [
      named("all", list(LoginWorld)),
      named("accounts", list(LoginAccount)),
      named("recommended", list(int)),
    ],
    rpc_server_roll_login_select_hostid: repeatable(named("hostId", int)),
    rpc_server_wechat_mini_game_login: repeatable(named("code", secret)),
    rpc_client_wechat_mini_game_login_response: [named("result", int), named("session", secret)],
    rpc_client_close_reason: [named("reason", int), named("desc", text)],

    rpc_client_user_login_finish: [],
    rpc_server_enter_scene: repeatable(named("sceneType", int), named("args", text)),
    rpc_client_enter_scene: [named("sceneType", int), named("args", int)],
    rpc_server_heartbeat: repeatable(),
    rpc_client_heartbeat: [named("serverTime", int)],
    rpc_server_fightd_reserve: repeatable(named("request", text)),
    rpc_client_common_tips: [named("from", text), named("tips", int)],
    rpc_server_common_tips_click: repeatable(named("from", text)),
  },
  {
    rpc_client_update_pto: 1,
    rpc_server_version: 2,
    rpc_client_version_return: 3,
    rpc_client_update_pto_str: 4,
    rpc_client_enter_scene: 28,
    rpc_server_login: 64,
    rpc_client_roll_login_server_list: 86,
    rpc_server_roll_login_select_hostid: 87,
    rpc_client_user_login_finish: 154,
    rpc_server_enter_scene: 155,
    rpc_server_heartbeat: 156,
    rpc_client_heartbeat: 157,
    rpc_server_fightd_reserve: 158,
    rpc_client_common_tips: 159,
    rpc_server_common_tips_click: 160,
    rpc_client_close_reason: 213,
  },
);
