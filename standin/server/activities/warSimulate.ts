/*
 * Runs the server side of the war simulation: paid picks fill a round's target, and a full round
 * can be left for the next. The state in `drill` holds the total picks, the progress within the
 * round and the round itself. A pick request pays, draws, counts and pushes the new standing;
 * moving on is a request of its own. The shared weekly code restarts the same state and reads its
 * round to decide which exchange offers are open.
 */
import { ACT_Id } from "@/activities/ACT_Id";
import { PickMode } from "@/activities/PickMode";
import { calls } from "@/activities/warSimulate/protocol";
import type { ActivityMiscRow, DrawMiscRow } from "@/activities/weekly/rows";
import { Rank_Type } from "@/pvp/Rank_Type";
import { rankBy } from "../../boards";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { times, together } from "../../rewards";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { isVeteran } from "../home/player";
import { drawPicks, sinceCertain } from "./lots";
import { isRunning } from "./timetable";
import { canPlay, rankDrawed, weeklyGame } from "./weekly";

const ACT = ACT_Id.WAR_SIMULATE;
const misc = table<DrawMiscRow>("info_weekly_act_misc")[ACT];
const { war_simul_round_target: targets, war_simul_round_reward: rewards } =
  table<ActivityMiscRow>("info_activity_misc")[1];

/**
 * `picks` counts across rounds, while `progress` belongs to the current one. Rounds start at 1, so
 * the target and reward of a round lie at index `round - 1`.
 */
const drill = state((player) => {
  const picks = isVeteran(player) ? 25 : 0;
  countDeed(player, "WarSimulateCntTemplate", picks);
  return { picks, progress: picks, round: 1 };
});

function send(player: Player<typeof calls>) {
  const { picks, progress, round } = player.get(drill);
  player.send(
    "rpc_client_war_simulate_info",
    sinceCertain(misc, picks),
    progress,
    round,
    rankDrawed(player, ACT),
  );
}

weeklyGame(ACT, {
  name: "war",
  send,
  // Changes the state in place and sets even a veteran to 0 picks; the starting 25 do not come
  // back.
  restart: (player) => Object.assign(player.get(drill), { picks: 0, progress: 0, round: 1 }),
  round: (player) => player.get(drill).round,
});
rankBy(Rank_Type.WAR_SIMULATE, { best: 200, score: (player) => player.get(drill).picks });

feature(calls, {
  // A veteran's earlier picks count before the missions are told.
  order: 60,
  login: (player) => player.get(drill),
  deeds: ["WarSimulateCntTemplate"],
  answers: {
    rpc_server_war_simulate_simul(player, mode) {
      const own = player.get(drill);
      // This is 0 once the target is met, so `picks` becomes 0 and the request is refused until
      // the player moves on. With 3 left and a `multiTimes` of 10, a multi pick would pay for and
      // draw just 3.
      const left = targets[own.round - 1] - own.progress;
      // Reckoned twice: here and in src/activities/warSimulate/WarSimulateView.ts.
      const picks = Math.min(left, mode === PickMode.MULTI ? misc.multiTimes : 1);
      // Payment stands last, so a refused request costs nothing.
      const isDone = picks > 0 && canPlay(player, ACT) && pay(player, times(misc.pickCost, picks));
      player.send("rpc_client_war_simulate_simul", mode, resultOf(isDone));
      if (!isDone) return;
      // The pick that finishes a round brings its reward along.
      const won = [drawPicks(player, misc, own.picks, picks), picks === left ? rewards[own.round - 1] : {}];
      // The draw above needs the total from before this batch, so the counters rise only now.
      own.picks += picks;
      own.progress += picks;
      countDeed(player, "WarSimulateCntTemplate", picks);
      gain(player, "weekly_act.warSimul_simu", together(won));
      send(player);
    },

    rpc_server_war_simulate_iterate(player) {
      const own = player.get(drill);
      const isDone =
        isRunning(player, "war") && own.progress >= targets[own.round - 1] && own.round < misc.totalRound;
      player.send("rpc_client_war_simulate_iterate", resultOf(isDone));
      if (!isDone) return;
      // Only the progress starts anew; `picks` runs on for the ranking and the count that
      // `sinceCertain` works from.
      own.round++;
      own.progress = 0;
      send(player);
    },
  },
});
