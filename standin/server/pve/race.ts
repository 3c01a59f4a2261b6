/*
 * Runs the race along the chapter road in rounds for each player. Login sends the current start
 * and end; the first day change at or after the end mails the reward for the place and opens the
 * next round.
 */
import { rewardsToArray } from "@/foundation/text/MapTools";
import { calls } from "@/pve/road/protocol";
import type { RaceRewardRow } from "@/pve/road/rows";
import { Rank_Type } from "@/pvp/Rank_Type";
import { rewardAt, standings } from "../../boards";
import { todayAt } from "../../calendar";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { postPlaceRewards } from "../home/mail";

const placeRewards = table<RaceRewardRow>("info_pve_adventure_reward");

/** Days for which a race along the chapter road lasts; the next one follows at once. */
const DAYS = 3;

const newRace = () => ({ start: todayAt(0), end: todayAt(24 * DAYS) });
const race = state(newRace);

function sendRace(player: Player<typeof calls>) {
  const { start, end } = player.get(race);
  player.send("rpc_client_pve_race_info", start, end);
}

feature(calls, {
  login: sendRace,
  // A new round starts from today's midnight, not from the old end. A player who was away for
  // several rounds is therefore paid once, and further day changes at the same time stop at the
  // first line.
  nextDay(player) {
    if (clock.now() < player.get(race).end) return;
    const place = standings(player, Rank_Type.PVE_ADVENTURE).mine.rankOrder;
    const reward = rewardAt(place, placeRewards, ({ scope }) => scope);
    postPlaceRewards(player, "冒险冲榜", place, rewardsToArray(reward));
    Object.assign(player.get(race), newRace());
    sendRace(player);
  },
});
