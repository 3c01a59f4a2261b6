import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** One reward on the card of a point: its small icon and the amount. */
export class MineRewardItem extends BaseComponent {
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblAmount!: Label;

  /** Shows a reward. */
  updateData(itemId: number, amount: number) {
    this.icon.loadSpriteFrame(...UrlConfig.getItemSmallIconById(itemId));
    this.lblAmount.text = `×${amount}`;
  }
}
