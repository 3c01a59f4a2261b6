import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { lastEntry, type Weighted } from "../rules";

/** A reward of the prayer draw on its votive tablet. */
export class ActTalentReward extends BaseComponent {
  @BindView(ItemBase) protected item!: ItemBase;
  @BindView() private light!: Node;

  /** Shows a reward. */
  updateData([, reward]: Weighted) {
    const { id, amount } = lastEntry(reward);
    this.item.updateData(id, amount);
  }

  /** Lights the tablet, or no longer. */
  updateLight(isOn: boolean) {
    this.light.active = isOn;
  }

  /** Lets a tablet that is lit swell once. */
  doTween() {
    if (!this.light.active) return;
    stopTweens(this.node);
    tween(this.node).to(0.12, { scale: 1.15 }).to(0.2, { scale: 1 }, ease.backOut).start();
  }
}
