import {
  int,
  list,
  named,
  procedures,
  record,
  repeatable,
  secret,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";
import { FightGeneralRecord, FightSoldierRecord } from "../protocol";

/** What lets a player into the room of a fight. */
export const FightdLogin = record("fightd_login_t", { uid: userId, roomId: int, pwd: secret });
export type FightdLogin = Value<typeof FightdLogin>;

/** The battle server's answer to a login; a `result` below 0 refuses, and `msg` says why. */
export const FightdLoginResult = record("fightd_login_result_t", { result: int, msg: text });
export type FightdLoginResult = Value<typeof FightdLoginResult>;

/** [column, row] */
const tile = named("tile", list(int));

/** What travels on the battle connection. */
export const calls = procedures({
  rpc_server_fightd_login: repeatable(FightdLogin),
  rpc_client_fightd_login: [FightdLoginResult],
  rpc_client_fightd_close: [named("code", int), named("reason", text)],

  rpc_server_sfight_user_auth: repeatable(),
  rpc_server_sfight_user_skip_fight: repeatable(),
  rpc_server_sfight_user_start_fight: repeatable(),
  rpc_server_sfight_user_retreat: repeatable(),
  rpc_server_sfight_user_quick: repeatable(),
  rpc_server_sfight_user_unquick: repeatable(),
  rpc_server_sfight_user_assign_general: repeatable(named("gid", int), tile),
  rpc_server_sfight_user_assign_soldier: repeatable(named("sid", int), tile),

  rpc_client_sfight_user_auth: [named("fightId", int)],
  rpc_client_sfight_user_init_fight: [named("sceneJson", text), named("frameRate", int)],
  rpc_client_sfight_user_frame: [named("frameNo", int), named("frameJson", text)],
  rpc_client_sfight_user_retreat: [named("result", int)],
  rpc_client_sfight_user_dw_attack_info: [list(FightGeneralRecord), list(FightSoldierRecord)],
});
