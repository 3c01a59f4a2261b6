import { EventManager } from "@/foundation/service/EventManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type LoginAccount, type LoginWorld } from "./protocol";

/** All game worlds, the player's accounts in them, and the ids of those that the server recommends. */
export type ServerList = [all: LoginWorld[], userAc: LoginAccount[], recomment: number[]];

/** The login itself: who the player is, and in which world the player plays. */
export class LoginPto {
  private static serverList: ServerList = [[], [], []];

  @c2s(calls) static rpc_server_login: Send<typeof calls.rpc_server_login>;
  @c2s(calls) static rpc_server_roll_login_select_hostid: Send<
    typeof calls.rpc_server_roll_login_select_hostid
  >;
  @c2s(calls) static rpc_server_wechat_mini_game_login: Send<typeof calls.rpc_server_wechat_mini_game_login>;

  @s2c(calls) static rpc_client_roll_login_server_list(...lists: ServerList): void {
    LoginPto.serverList = lists;
    EventManager.Instance.emit("rpc_client_roll_login_server_list");
  }

  @s2c(calls) static rpc_client_wechat_mini_game_login_response(result: number, session: string): void {
    EventManager.Instance.emit("rpc_client_wechat_mini_game_login_response", result, session);
  }

  /** What the server last listed. */
  static getServerList(): ServerList {
    return LoginPto.serverList;
  }

  /** Brings the player's entry for a world up to date, for the next look at the list. */
  static updateHostCache(hostId: number, uid: number, name: string, grade: number): void {
    const account = LoginPto.serverList[1].find((one) => one.hostId === hostId);
    if (account) Object.assign(account, { uid, name, lv: grade });
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    rpc_client_roll_login_server_list: [];
    rpc_client_wechat_mini_game_login_response: [result: number, session: string];
  }
}
