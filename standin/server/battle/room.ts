/*
 * Passes what the fight client asks on to the fight room of its connection. Apart from the login,
 * each request looks the room up with `Room.of(peer)` and does nothing if there is none. These
 * handlers get a connection, whereas the login hook at the end gets a player and finds the room
 * through `seat`.
 */
import { BattleFightEndReason } from "@/battle/BattleConst";
import { calls } from "@/battle/room/protocol";
import { Room, seat } from "../../battle/Room";
import { answer, feature } from "../../feature";
import type { Peer } from "../../Peer";

/**
 * Sets the room's pace outright, so asking twice for the quick one leaves it at 2.
 */
function setPace(peer: Peer, pace: number) {
  const room = Room.of(peer);
  if (room) room.pace = pace;
}

answer(calls, {
  rpc_server_fightd_login: (peer, { uid, roomId, pwd }) => Room.login(peer, uid, roomId, pwd),
  rpc_server_sfight_user_start_fight: (peer) => Room.of(peer)?.start(),
  rpc_server_sfight_user_assign_general: (peer, gid, tile) => Room.of(peer)?.battle.deploy(gid, tile),
  rpc_server_sfight_user_assign_soldier: (peer, sid, tile) => Room.of(peer)?.battle.deploy(sid, tile),
  rpc_server_sfight_user_quick: (peer) => setPace(peer, 2),
  rpc_server_sfight_user_unquick: (peer) => setPace(peer, 1),
  rpc_server_sfight_user_retreat(peer) {
    const room = Room.of(peer);
    // A fight that is decided ends as it is.
    if (!room || room.battle.isOver) return;
    peer.send("rpc_client_sfight_user_retreat", 0);
    room.end(BattleFightEndReason.END_FIGHT_REASON_VISIT_RETREAT);
  },
});

feature(calls, {
  deeds: ["FightCountsTemplate"],
  // A client that has lost the game server has given up its fight.
  login: (player) => player.get(seat).room?.end(),
});
