/*
 * Sells picks that draw from lots, with a certain reward at fixed intervals, and ranks players by
 * how many picks they have made. The single number in the state serves three ends: the rank score,
 * the progress told to the client, and the starting point from which drawPicks finds the certain
 * reward.
 */
import { ACT_Id } from "@/activities/ACT_Id";
import { PickMode } from "@/activities/PickMode";
import { calls } from "@/activities/treaHunt/protocol";
import type { DrawMiscRow } from "@/activities/weekly/rows";
import { Rank_Type } from "@/pvp/Rank_Type";
import { rankBy } from "../../boards";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { times } from "../../rewards";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { isVeteran } from "../home/player";
import { drawPicks, sinceCertain } from "./lots";
import { canPlay, rankDrawed, vaultOf, weeklyGame } from "./weekly";

const ACT = ACT_Id.TREA_HUNT;
const misc = table<DrawMiscRow>("info_weekly_act_misc")[ACT];

const hunt = state((player) => {
  const picks = isVeteran(player) ? 32 : 0;
  // Runs when the state is first made, which the login below brings about.
  countDeed(player, "TreaHuntCntTemplate", picks);
  return { picks };
});

function send(player: Player<typeof calls>) {
  const hunted = sinceCertain(misc, player.get(hunt).picks);
  player.send("rpc_client_trea_hunting_info", hunted, vaultOf(player, ACT), rankDrawed(player, ACT));
}

weeklyGame(ACT, {
  name: "treasure",
  send,
  // Sets the count back for rank and certain reward alike; the deeds counted so far are not
  // touched.
  restart: (player) => Object.assign(player.get(hunt), { picks: 0 }),
});
rankBy(Rank_Type.TREA_HUNT, { best: 160, score: (player) => player.get(hunt).picks });

feature(calls, {
  // A veteran's earlier picks count before the missions are told.
  order: 60,
  login: (player) => player.get(hunt),
  deeds: ["TreaHuntCntTemplate"],
  answers: {
    rpc_server_trea_hunting_hunt(player, mode) {
      const own = player.get(hunt);
      const picks = mode === PickMode.MULTI ? misc.multiTimes : 1;
      const isDone = canPlay(player, ACT) && pay(player, times(misc.pickCost, picks));
      player.send("rpc_client_trea_hunting_hunt", mode, resultOf(isDone));
      if (!isDone) return;
      // Needs the count from before this request. With `pickSafe` at 10 and 32 picks made, ten
      // more are numbers 33 to 42, and number 40 is the certain one.
      gain(player, "weekly_act.treaHunt_pick", drawPicks(player, misc, own.picks, picks));
      own.picks += picks;
      countDeed(player, "TreaHuntCntTemplate", picks);
      send(player);
    },
  },
});
