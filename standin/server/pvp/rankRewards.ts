/*
 * Turns the player's ladder rank into a list of items and mails it, by one table for the day and
 * another for the season. Both functions read the rank at the moment of the call, so they have to
 * run before anything changes the rank that is being rewarded.
 */
import { getFloorValue, rewardsToArray } from "@/foundation/text/MapTools";
import { BASECAMP_ID } from "@/military/MilitaryConst";
import type { SeasonRewardRow, TurnRewardRow } from "@/pvp/rows";
import type { Player } from "../../Player";
import { table } from "../../tables";
import { postPlaceRewards } from "../home/mail";
import { gradeOf } from "../military/buildings";
import { ladder } from "./ladder";

const turnRewards = table<TurnRewardRow>("info_match_turn_reward");
const seasonRewards = table<SeasonRewardRow>("info_match_season_reward");

/** Mails what the player's rank has brought in the day that is over. */
export function mailDayRewards(player: Player): void {
  const { rank } = player.get(ladder);
  const { fixReward, hqlvReward } = getFloorValue(rank, turnRewards)!;
  // This part grows with the player's base camp: a rate of 50 at grade 12 gives 600. The fixed
  // part below is the same at any grade.
  const scaled = hqlvReward.map(({ key, rate }) => ({
    id: key,
    amount: rate * gradeOf(player, BASECAMP_ID),
  }));
  const items = [...fixReward.flatMap(rewardsToArray), ...scaled];
  postPlaceRewards(player, "群雄争霸", rank, items, "每日");
}

/** The same for the season, which is over with the week. */
export function mailSeasonRewards(player: Player): void {
  const { rank } = player.get(ladder);
  const { reward } = getFloorValue(rank, seasonRewards)!;
  postPlaceRewards(player, "群雄争霸", rank, reward.flatMap(rewardsToArray), "赛季");
}
