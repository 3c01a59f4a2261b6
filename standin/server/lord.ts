/*
 * Raises a player's lord rank and shows people to one another. The rank lives in the career state;
 * an upgrade checks it against the rank and level tables, adds one, and then sends rank and
 * missions afresh. A view request answers with card, team and magicals, taken from the live player
 * where there is one and otherwise from personOf and teamOf.
 */
import { int64ToNumArr } from "@/foundation/text/NumberText";
import type { LordRow } from "@/home/lord/lordRank";
import { calls, type PlayerCard } from "@/home/lord/protocol";
import { Mission_Type } from "@/home/missions/MissionConst";
import { feature } from "../feature";
import { forceOf } from "../force";
import type { Player } from "../Player";
import { magicalsOf, personOf, teamOf } from "../people";
import { playerWith } from "../players";
import { table } from "../tables";
import { attributesOf, teamOfPlayer } from "./generals";
import { legionCardOf } from "./legion/legions";
import { isCompleted, sendMissions } from "./missions";
import { career, gainExp } from "./player";

const ranks = table<LordRow>("info_zhugong_lv");

/** What others see of a player who is here. */
export function cardOf(player: Player): PlayerCard {
  const { avatar, lordRank } = player.get(career);
  const { uid, name, grade } = player;
  const force = int64ToNumArr(forceOf(player));
  // Later parts win: the player's own values replace what personOf and the legion card hold under
  // the same names.
  return { ...personOf(uid), ...legionCardOf(player), uid, name, avatar, grade, lordLv: lordRank, force };
}

function sendRank(player: Player<typeof calls>) {
  player.send("rpc_client_lord_info", { lv: player.get(career).lordRank, guideIds: [] });
}

feature(calls, {
  order: 60,
  login: sendRank,
  answers: {
    rpc_server_lord_upgrade(player) {
      const own = player.get(career);
      const rank = ranks[own.lordRank];
      const need = table<{ exp: number }>("info_player_lv")[player.grade].exp;
      const isTried = rank.missions.every((id) => isCompleted(player, id));
      // A next rank must exist, the level must have reached this rank's maxLv with its experience
      // full, and the rank's missions must be done.
      const isGood = ranks[own.lordRank + 1] && player.grade >= rank.maxLv && own.exp >= need && isTried;
      if (isGood) own.lordRank++;
      // Sent after a refusal too, then with the rank unchanged.
      sendRank(player);
      sendMissions(player, Mission_Type.ZHUGONG_TASK);
      // The level was held back by the rank.
      gainExp(player, 0);
    },

    rpc_server_view_player(player, id, battleType) {
      // Robots may have letters in their ids.
      const uid = Number(id.replace(/\D/g, ""));
      const real = uid === player.uid ? player : playerWith(uid);
      const card = real ? cardOf(real) : personOf(uid);
      const gis = real ? teamOfPlayer(real) : teamOf(uid, card.grade);
      player.send("rpc_client_view_player", id, battleType, { vinfo: card, gis, pis: gis.map(attributesOf) });
      player.send("rpc_client_view_magicals", id, battleType, magicalsOf(card.uid, card.grade));
    },
  },
});
