/*
 * Answers the map, mine and invasion screens with fixed pictures that depend only on the clock,
 * the player's number and the main mission. Nothing is stored, so asking again changes nothing.
 */
import { calls } from "@/pve/protocol";
import { clock } from "../clock";
import { feature } from "../feature";
import type { Player } from "../Player";
import { career } from "./player";

const HOUR = 3600;

/**
 * The window is laid around the moment of asking, so the event is under way whenever this is sent.
 */
function sendCrusade(player: Player<typeof calls>) {
  const now = clock.now();
  player.send("rpc_client_fight_alien_info", {
    actStartTime: now - HOUR,
    actEndTime: now + 5 * HOUR,
    nextFightTime: 0,
    legionRank: 0,
    playerRank: 0,
  });
}

feature(calls, {
  login(player) {
    // Times are in seconds, so the hook appears to have begun two hours ago.
    player.send("rpc_client_pve_hook_info", { onHookTs: clock.now() - 2 * HOUR, maxHookTime: 6 });
    sendCrusade(player);
  },
  answers: {
    // The main missions lead along the road.
    rpc_server_pve_info(player) {
      player.send("rpc_client_pve_info", {
        curId: Math.max(1, player.get(career).mainMission),
        curStar: 3,
        takenLevelExtra: [],
        isHook: 1,
        trigger: 0,
      });
    },

    rpc_server_mine_info(player) {
      const ownerOneId = `mine_${player.uid}`;
      const publicMines = [1001, 2002, 3001, 5002, 6001, 7003].map((mineTmp) => ({
        mineTmp,
        isEnd: 0,
        dispatchNum: 0,
        robNum: 0,
        robOneId: "",
        redList: [],
      }));
      player.send("rpc_client_mine_info", { ownerOneId, ownerId: player.uid, publicMines, energy: 1000 });
    },
    rpc_server_mine_log(player) {
      player.send("rpc_client_mine_log", { infos: [], lastReadTime: clock.now() });
    },

    rpc_server_alien_invade_info(player) {
      // `Date` counts in milliseconds, hence the conversion both ways. The end is 22:00 today in
      // the server's time zone, and is already past when asked later in the evening.
      const endTime = new Date(clock.now() * 1000).setHours(22, 0, 0, 0) / 1000;
      player.send("rpc_client_alien_invade_info", { bossIdx: 1, fightTimes: 0, endTime });
    },
    rpc_server_fight_alien_info: sendCrusade,
  },
});
