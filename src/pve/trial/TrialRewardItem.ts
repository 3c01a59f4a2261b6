/*
 * Draws one row of the reward list, marking it as had or still to come by comparing its level with
 * the player's progress.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { TrialPto } from "./TrialPto";
import { trialLevel, trialName } from "./tactics";

/** What a level of the trial of tactics brings, and whether the player has it. */
export class TrialRewardItem extends ListItem {
  @BindView(SpriteExtends) private card!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(ItemRack) private rewards!: ItemRack;
  @BindView() private taken!: Node;
  @BindView() private lblWaits!: Node;

  /** Shows a level. */
  updateData(level: number) {
    // The current level is the last one passed, so it counts too: at 3, levels 1 to 3 are marked.
    // Before the server has told, 0 marks none.
    const isPassed = level <= (TrialPto.trialInfo?.curLevel ?? 0);
    this.card.loadSpriteFrame(isPassed ? "card_dull" : "card", KIT);
    this.lblName.text = trialName(level);
    // A level without a row shows an empty rack instead of failing.
    this.rewards.showItems(trialLevel(level)?.reward ?? []);
    this.taken.active = isPassed;
    this.lblWaits.active = !isPassed;
  }
}
