/*
 * Tells the client the player's lord rank, adds that rank's buffs to the attributes and decides on
 * promotions. The rank itself lives in the career state, which gainExp and the mission list also
 * read, so a promotion has to refresh both.
 */
import type { LordRow } from "@/home/lord/lordRank";
import { calls } from "@/home/lord/protocol";
import { Mission_Type } from "@/home/missions/MissionConst";
import { feature } from "../../feature";
import type { Player } from "../../Player";
import { table } from "../../tables";
import { isCompleted, sendMissions } from "./missions";
import { career, gainExp } from "./player";

const ranks = table<LordRow>("info_zhugong_lv");

function sendRank(player: Player<typeof calls>) {
  player.send("rpc_client_lord_info", { lv: player.get(career).lordRank, guideIds: [] });
}

feature(calls, {
  order: 60,
  login: sendRank,
  // A promotion comes with a level, and so with force.
  attributes: (player) => Object.entries(ranks[player.get(career).lordRank].buffs),
  answers: {
    rpc_server_lord_upgrade(player) {
      const own = player.get(career);
      const rank = ranks[own.lordRank];
      const need = table<{ exp: number }>("info_player_lv")[player.grade].exp;
      const isTried = rank.missions.every((id) => isCompleted(player, id));
      // The last rank has no row after it, so the first test ends the climb there. Experience can
      // reach the need because gainExp goes on adding it after maxLv has stopped the level.
      const isGood = ranks[own.lordRank + 1] && player.grade >= rank.maxLv && own.exp >= need && isTried;
      if (isGood) own.lordRank++;
      sendRank(player);
      sendMissions(player, Mission_Type.ZHUGONG_TASK);
      // The level was held back by the rank.
      gainExp(player, 0);
    },
  },
});
