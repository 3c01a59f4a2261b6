/*
 * Runs a board game in rounds: the player pays to open random inner cells, and an edge cell opens
 * by itself once the inner cells it waits for are open. Opened cells bring rewards, and one item
 * among them also raises the score, for which claim hands out the targets of the round. A board
 * that lies fully open lets the player move on to the next round. Round, flipped cells, score and
 * claims live in one state object, which boardOf renews as a whole.
 */
import { ACT_Id } from "@/activities/ACT_Id";
import type { CellRow } from "@/activities/guyHunt/GuyHuntPto";
import { calls } from "@/activities/guyHunt/protocol";
import { PickMode } from "@/activities/PickMode";
import type { ActivityMiscRow, WeeklyMiscRow } from "@/activities/weekly/rows";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { takeAny } from "../../chance";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { dueAt, times, together } from "../../rewards";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { isRunning } from "./timetable";
import { canPlay, weeklyGame } from "./weekly";

const cells = table<CellRow>("info_guy_hunt");
const misc = table<ActivityMiscRow>("info_activity_misc")[1];
const { pickCost, multiTimes, totalRound } = table<WeeklyMiscRow>("info_weekly_act_misc")[ACT_Id.GUY_HUNT];

const ids = Object.keys(cells).map(Number);
/** Whether a cell lies at an end of this axis. */
const isOuter = (id: number, axis: number) =>
  [1, misc.guy_hunting_rect_spec[axis]].includes(cells[id].coord[axis]);
const inner = ids.filter((id) => !isOuter(id, 0) && !isOuter(id, 1));

/**
 * The Set and the array are new on each call, so no two boards share them. A field added to the
 * state belongs here too, or it would outlive its round.
 */
const boardOf = (round: number) => ({ round, flipped: new Set<number>(), claimed: [] as number[], score: 0 });
const hunt = state(() => boardOf(1));

/** The inner cells that an edge cell waits for: those of its line or column; a corner waits for all. */
const guardsOf = (edge: number) =>
  inner.filter((id) =>
    [0, 1].every((axis) => isOuter(edge, axis) || cells[id].coord[axis] === cells[edge].coord[axis]),
  );

function send(player: Player<typeof calls>) {
  const { flipped, claimed, round, score } = player.get(hunt);
  player.send("rpc_client_guy_hunting_info", [...flipped], claimed, round, score);
}

/** Flips so many inner cells and the edge that opens with them; answers which. */
function flip(player: Player, picks: number): number[] {
  const { flipped } = player.get(hunt);
  const before = flipped.size;
  const closed = inner.filter((id) => !flipped.has(id));
  for (let pick = 0; pick < picks; pick++) flipped.add(takeAny(player, closed));
  // An inner cell guards just itself, so nothing changes for it. An edge cell at [1, 3] that is no
  // corner waits for the inner cells whose second coordinate is 3.
  for (const id of ids) if (guardsOf(id).every((guard) => flipped.has(guard))) flipped.add(id);
  // A Set keeps the order of insertion, so the slice from the old size holds exactly what this
  // call has opened.
  return [...flipped].slice(before);
}

/** Hands over the rewards that the score has reached; answers their scores. */
function claim(player: Player): number[] {
  const own = player.get(hunt);
  // Rounds count from 1 and the list from 0.
  const rewards = misc.guy_hunting_reward[own.round - 1];
  const due = dueAt(own.score, rewards, own.claimed);
  own.claimed = [...own.claimed, ...due];
  if (due.length) gain(player, "weekly_act.guy_hunt_target", together(due.map((score) => rewards[score])));
  return due;
}

weeklyGame(ACT_Id.GUY_HUNT, {
  name: "guy",
  send,
  restart: (player) => Object.assign(player.get(hunt), boardOf(1)),
  round: (player) => player.get(hunt).round,
});

feature(calls, {
  deeds: ["GuyHuntCntTemplate"],
  answers: {
    rpc_server_guy_hunting_hunt(player, mode) {
      const own = player.get(hunt);
      const left = inner.filter((id) => !own.flipped.has(id)).length;
      // Reckoned twice: here and in src/activities/guyHunt/GuyHuntView.ts.
      const picks = Math.min(left, mode === PickMode.MULTI ? multiTimes : 1);
      if (!picks || !canPlay(player, ACT_Id.GUY_HUNT) || !pay(player, times(pickCost, picks))) {
        player.send("rpc_client_guy_hunting_hunt", [], []);
        return;
      }
      const flipped = flip(player, picks);
      const won = together(flipped.map((id) => cells[id][`round_${own.round}`] ?? {}));
      own.score += won[misc.guy_hunting_cost_id] ?? 0;
      countDeed(player, "GuyHuntCntTemplate", picks);
      gain(player, "weekly_act.guy_hunt", won);
      player.send("rpc_client_guy_hunting_hunt", flipped, rewardsToArray(won));
    },

    rpc_server_guy_hunting_draw(player) {
      const due = isRunning(player, "guy") ? claim(player) : [];
      player.send("rpc_client_guy_hunting_draw", resultOf(due.length > 0), due);
    },

    rpc_server_guy_hunting_iterate(player) {
      const own = player.get(hunt);
      const isDone = isRunning(player, "guy") && own.flipped.size === ids.length && own.round < totalRound;
      player.send("rpc_client_guy_hunting_iterate", resultOf(isDone));
      if (!isDone) return;
      // What was left unclaimed is not lost.
      claim(player);
      // Must follow the claim, which still needs the old round and its score.
      Object.assign(own, boardOf(own.round + 1));
      send(player);
    },
  },
});
