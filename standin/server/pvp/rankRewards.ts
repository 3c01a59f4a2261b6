import { getFloorValue, rewardsToArray } from "@/foundation/text/MapTools";
import { BASECAMP_ID } from "@/military/MilitaryConst";
import type { SeasonRewardRow, TurnRewardRow } from "@/pvp/rows";
import type { Player } from "../../Player";
import { table } from "../../tables";
import { postRewards } from "../home/mail";
import { gradeOf } from "../military/buildings";
import { ladder } from "./ladder";

const turnRewards = table<TurnRewardRow>("info_match_turn_reward");
const seasonRewards = table<SeasonRewardRow>("info_match_season_reward");

const wordsFor = (rank: number) => `恭喜主公在群雄争霸中名列第${rank}名，获得以下奖励。`;

/** Mails what the player's rank has brought in the day that is over. */
export function mailDayRewards(player: Player): void {
  const { rank } = player.get(ladder);
  const { fixReward, hqlvReward } = getFloorValue(rank, turnRewards)!;
  const scaled = hqlvReward.map(({ key, rate }) => ({
    id: key,
    amount: rate * gradeOf(player, BASECAMP_ID),
  }));
  postRewards(player, "群雄争霸每日奖励", wordsFor(rank), [...fixReward.flatMap(rewardsToArray), ...scaled]);
}

/** The same for the season, which is over with the week. */
export function mailSeasonRewards(player: Player): void {
  const { rank } = player.get(ladder);
  const { reward } = getFloorValue(rank, seasonRewards)!;
  postRewards(player, "群雄争霸赛季奖励", wordsFor(rank), reward.flatMap(rewardsToArray));
}
