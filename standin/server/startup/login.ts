import { CloseReasonType, calls, type LoginWorld } from "@/startup/login/protocol";
import { DAY } from "../../calendar";
import { clock } from "../../clock";
import { answer, feature, runAll } from "../../feature";
import { catchUpWithDay } from "../../newDay";
import type { Player } from "../../Player";
import { playerOf, playersOf } from "../../players";
import { schemaText } from "../../schema";

const WORLDS: LoginWorld[] = ["桃园结义", "虎牢关", "官渡之战", "赤壁东风", "五丈原"].map((hostName, i) => ({
  hostId: i + 1,
  masterHostId: i + 1,
  hostName,
  ts: 1_735_689_600 + i * DAY * 30,
  state: 1,
}));

/** What the game world is called in which somebody plays. */
export const worldOf = (player: Player): string =>
  WORLDS.find(({ hostId }) => hostId === player.hostId)?.hostName ?? "";

answer(calls, {
  rpc_server_version(peer) {
    // The answer makes the client log in at once, which takes the schema.
    peer.send("rpc_client_update_pto_str", schemaText);
    peer.send("rpc_client_version_return", 1, "utf-8");
  },

  rpc_server_wechat_mini_game_login(peer, code) {
    peer.send("rpc_client_wechat_mini_game_login_response", 1, `session of ${code}`);
  },

  rpc_server_login(peer, { openid, accessToken }) {
    peer.account = openid || accessToken || "guest";
    const accounts = playersOf(peer.account).map(({ hostId, uid, name, grade }) => ({
      hostId,
      uid,
      name,
      lv: grade,
      ts: clock.now(),
    }));
    peer.send("rpc_client_roll_login_server_list", WORLDS, accounts, [1, 2]);
  },

  // Only keeps the connection busy while the player logs in.
  rpc_server_fightd_reserve() {},

  rpc_server_roll_login_select_hostid(peer, hostId) {
    const player = playerOf(peer.account, hostId);
    if (player.peer && player.peer !== peer) {
      player.peer.send("rpc_client_close_reason", CloseReasonType.LOGIN_ELSEWHERE, '["您的账号在别处登录"]');
      player.peer.close();
      // What a slow network still brings from there comes too late.
      player.peer.player = undefined;
    }
    // What a night away has changed comes with the pushes below.
    player.peer = undefined;
    catchUpWithDay(player);
    player.peer = peer;
    peer.player = player;
    // First of all the time: what follows is measured against it.
    peer.send("rpc_client_heartbeat", clock.now());
    runAll("login", player);
    peer.send("rpc_client_user_login_finish");
    peer.send("rpc_client_enter_scene", 1, 1);
  },
});

feature(calls, {
  answers: {
    rpc_server_heartbeat(player) {
      player.send("rpc_client_heartbeat", clock.now());
      catchUpWithDay(player);
    },

    // The way back from a fight: the client's home is open already.
    rpc_server_enter_scene(player, sceneType) {
      player.send("rpc_client_enter_scene", sceneType, 0);
    },
  },
});
