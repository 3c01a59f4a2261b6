import { BracketItem } from "@/pvp/cells/BracketItem";
import { type Bracket, placesOf } from "@/pvp/cells/brackets";

/** A tier of a board with its rewards. */
export class WeeklyActRankRewardItem extends BracketItem {
  /** Shows a tier, marked when the player's own place lies in it. */
  updateData(tier: Bracket, own: number) {
    this.show(placesOf(tier), tier.rewards, tier.first <= own && own <= tier.last);
  }
}
