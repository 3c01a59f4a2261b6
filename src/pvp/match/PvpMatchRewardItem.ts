import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { BuildingPto } from "@/military/BuildingPto";
import { MatchPto } from "../MatchPto";
import { bracketLabel, bracketRewards, holdsRank, type RewardBracket } from "./rewardBrackets";

/** The reward of one bracket of ranks. */
export class PvpMatchRewardItem extends ListItem {
  @BindView(Sprite) private card!: Sprite;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView() private imgSelf!: Node;
  @BindView(RewardStrip) private rewards!: RewardStrip;

  /** Shows a bracket, marked when it is the player's. */
  updateData(bracket: RewardBracket) {
    const isOwn = holdsRank(bracket, MatchPto.rankNo);
    const label = bracketLabel(bracket);
    this.card.picture = `${KIT}/${isOwn ? "card_own" : "card"}`;
    // A single rank may have a medal.
    this.place.show(Number(label) || label);
    this.imgSelf.active = isOwn;
    this.rewards.show(bracketRewards(bracket, BuildingPto.baseCampLv));
  }
}
