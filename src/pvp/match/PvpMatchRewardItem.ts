import { BuildingPto } from "@/military/BuildingPto";
import { BracketItem } from "../cells/BracketItem";
import { MatchPto } from "./MatchPto";
import { bracketLabel, bracketRewards, holdsRank, type RewardBracket } from "./rewardBrackets";

/** The reward of one bracket of ranks. */
export class PvpMatchRewardItem extends BracketItem {
  /** Shows a bracket, marked when it is the player's. */
  updateData(bracket: RewardBracket) {
    const label = bracketLabel(bracket);
    this.show(
      Number(label) || label,
      bracketRewards(bracket, BuildingPto.baseCampLv),
      holdsRank(bracket, MatchPto.rankNo),
    );
  }
}
