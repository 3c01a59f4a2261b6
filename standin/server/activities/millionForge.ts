/*
 * Scores a contest by the boxes a player opens, with bought doublings that make a forging count
 * twice. The forgings themselves are counted elsewhere as OpenBoxTemplate; settle takes the
 * difference from what it has already seen and turns it into score. Offers, gifts, ranks and
 * rounds are left to the weekly helpers, which get the senders of this activity.
 */
import { ACT_Id } from "@/activities/ACT_Id";
import type { MillionForgeMiscRow } from "@/activities/millionForge/MillionForgePto";
import { calls } from "@/activities/millionForge/protocol";
import type { GiftEntry } from "@/activities/protocol";
import type { ExchangeEntry } from "@/activities/weekly/protocol";
import { Rank_Type } from "@/pvp/Rank_Type";
import { rankBy } from "../../boards";
import { timesDone } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { pay } from "../home/items";
import { isVeteran } from "../home/player";
import {
  canPlay,
  claimRank,
  exchange,
  type MiscRow,
  rankDrawed,
  tellOffers,
  vaultOf,
  weeklyGame,
} from "./weekly";

const ACT = ACT_Id.MILLION_FORGE;
const misc = table<MillionForgeMiscRow & MiscRow>("info_million_forge_misc")[1];
const { doubleCost, doubleTimes, maxDoubleTimes } = misc;

const forgings = (player: Player) => timesDone(player, "OpenBoxTemplate");

const contest = state((player) => ({
  score: isVeteran(player) ? 860 : 0,
  doubleLeft: 0,
  /** Forgings that have been looked at. */
  seen: forgings(player),
}));
const scoreOf = (player: Player) => player.get(contest).score;

function send(player: Player<typeof calls>) {
  const { score, doubleLeft } = player.get(contest);
  player.send("rpc_client_million_forge_info", {
    score,
    doubleLeft,
    round: vaultOf(player, ACT),
    rankRwrdDrawed: rankDrawed(player, ACT),
  });
}

const sendOffers = (player: Player<typeof calls>, offers: ExchangeEntry[]) =>
  player.send("rpc_client_million_forge_exchange_list", offers);
const sendGifts = (player: Player<typeof calls>, gifts: GiftEntry[]) =>
  player.send("rpc_client_million_forge_gift_list", gifts);

weeklyGame(ACT, {
  name: "forge",
  send,
  // Leaves `seen` as it is: setting it to 0 would score all earlier forgings again.
  restart: (player) => Object.assign(player.get(contest), { score: 0, doubleLeft: 0 }),
  misc,
  own: { sendOffers, sendGifts },
});
rankBy(Rank_Type.MILLION_FORGE, { best: 1200, score: scoreOf });

feature(calls, {
  standing: { MillionForgeCntTemplate: scoreOf },

  settle(player) {
    const own = player.get(contest);
    const forged = forgings(player) - own.seen;
    // Moved on before the check below, so forgings made while the game is closed are passed over
    // and not scored later.
    own.seen += forged;
    if (!forged || !canPlay(player, ACT)) return;
    // With 5 new forgings and 3 doublings left, 3 count twice: the score rises by 8 and no
    // doubling remains.
    const doubled = Math.min(forged, own.doubleLeft);
    own.doubleLeft -= doubled;
    own.score += forged + doubled;
    send(player);
  },

  answers: {
    rpc_server_million_forge_exchange(player, id) {
      const isDone = exchange(player, id, (actId) => actId === ACT);
      if (isDone) tellOffers(player, ACT);
      player.send("rpc_client_million_forge_exchange", resultOf(isDone));
    },

    rpc_server_million_forge_rank_draw(player) {
      player.send("rpc_client_million_forge_rank_draw", resultOf(claimRank(player, ACT)));
    },

    rpc_server_million_forge_use(player) {
      const own = player.get(contest);
      // A purchase must fit under the maximum as a whole. If one brings 10 and the maximum is 30,
      // it passes with 20 left and fails with 21, before anything is paid.
      const isDone =
        canPlay(player, ACT) && own.doubleLeft + doubleTimes <= maxDoubleTimes && pay(player, doubleCost);
      if (isDone) own.doubleLeft += doubleTimes;
      send(player);
      player.send("rpc_client_million_forge_use", resultOf(isDone));
    },
  },
});
