import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { ItemInfo } from "@/home/items/protocol";

/** One of the things that a win would take from the defender. */
export class BattleUiPlunderItem extends BaseComponent {
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblAmount!: Label;

  /** Shows the thing and its amount. */
  setItemData({ id, amount }: ItemInfo): void {
    this.icon.loadSpriteFrame(...UrlConfig.getItemSmallIconById(id));
    this.lblAmount.text = getNumberSimplify(amount);
  }
}
