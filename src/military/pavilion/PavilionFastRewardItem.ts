/*
 * Fills one list row with a chapter's number, whether it is passed, and the rewards for sweeping
 * it. Every call sets all of these parts, so nothing depends on which chapter the row showed
 * before.
 */
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import { KIT } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { DefenceWarPto } from "./DefenceWarPto";

/** What sweeping one chapter brings. */
export class PavilionFastRewardItem extends ListItem {
  @BindView(Sprite) private card!: Sprite;
  @BindView(Label) private lblChapter!: Label;
  @BindView(Label) private lblState!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;

  /** Shows a chapter, which the player has passed or not. */
  updateData(cid: number, isPassed: boolean) {
    this.card.picture = `${KIT}/${isPassed ? "card_own" : "card"}`;
    this.lblChapter.text = `第${cid}章`;
    this.lblState.text = isPassed ? "已通关" : "未通关";
    this.lblState.color = isPassed ? onPaper.gain : onPaper.minor;
    // A chapter without a row hands over an empty set, so the strip is not left with the rewards
    // of an earlier chapter.
    this.rewards.show(DefenceWarPto.InfoChapter(cid)?.fastPassReward ?? {});
  }
}
