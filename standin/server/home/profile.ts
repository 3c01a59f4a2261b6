import { getInt64, int64ToNumArr } from "@/foundation/text/NumberText";
import type { GeneralRecord } from "@/generals/protocol";
import { calls, type PlayerCard } from "@/home/lord/protocol";
import type { Gain } from "../../attributes";
import { feature } from "../../feature";
import { forceOf } from "../../force";
import type { Player } from "../../Player";
import { magicalsOf, personOf, teamOf } from "../../people";
import { playerWith } from "../../players";
import { magicalsOfPlayer } from "../forge/magicals";
import { attributesOf, forceAt, gainsFor, teamOfPlayer } from "../generals/generals";
import { legionCardOf } from "../legion/legions";
import { worldOf } from "../startup/login";
import { career } from "./player";

/** What others see of a player. */
export function cardOf(player: Player): PlayerCard {
  const { avatar, lordRank } = player.get(career);
  const { uid, name, grade } = player;
  const force = int64ToNumArr(forceOf(player));
  return { ...personOf(uid), ...legionCardOf(player), uid, name, avatar, grade, lordLv: lordRank, force };
}

/** What others see of a player, here or away, or of a person of this world. */
export function cardWith(uid: number): PlayerCard {
  const player = playerWith(uid);
  return player ? cardOf(player) : personOf(uid);
}

/** What horses, weapons and more have brought to a general of the other people: as much as his force says. */
function gainsOfStranger(general: GeneralRecord): Gain[] {
  const share = 10_000 * (getInt64(general.force) / forceAt(general) - 1);
  return [
    ["attack%", share],
    ["hp%", share],
  ];
}

feature(calls, {
  answers: {
    rpc_server_view_player(player, id, battleType) {
      // Robots may have letters in their ids.
      const uid = Number(id.replace(/\D/g, ""));
      const real = uid === player.uid ? player : playerWith(uid);
      const card = real ? cardOf(real) : personOf(uid);
      const gis = real ? teamOfPlayer(real) : teamOf(uid, card.grade);
      const pis = gis.map((one) => attributesOf(one, real ? gainsFor(real, one) : gainsOfStranger(one)));
      // The people of this world live in each of its game worlds.
      const vinfo = { ...card, serverName: worldOf(real ?? player) };
      player.send("rpc_client_view_player", id, battleType, { vinfo, gis, pis });
      const magicals = real ? magicalsOfPlayer(real) : magicalsOf(uid, card.grade);
      player.send("rpc_client_view_magicals", id, battleType, magicals);
    },
  },
});
