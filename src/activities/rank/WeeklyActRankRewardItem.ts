import type { Node } from "@/engine/Node";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { RankBadge } from "@/foundation/widget/RankBadge";

/** Places that bring the same. */
export interface RankTier {
  first: number;
  last: number;
  rewards: ItemAmount[];
}

/** A tier of a board with its rewards. */
export class WeeklyActRankRewardItem extends ListItem {
  @BindView(RankBadge) private badge!: RankBadge;
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView() private current!: Node;

  /** Shows a tier, marked when the player's own place lies in it. */
  updateData({ first, last, rewards }: RankTier, own: number) {
    const span = Number.isFinite(last) ? `${first}-${last}` : `${first}+`;
    this.badge.show(first === last ? first : span);
    this.rewards.show(rewards);
    this.current.active = first <= own && own <= last;
  }
}
