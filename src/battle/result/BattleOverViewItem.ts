import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";

/** One reward of a fight. */
export class BattleOverViewItem extends BaseComponent {
  @BindView(ItemBase) private item!: ItemBase;

  /** Shows the item and its amount. */
  updateData(itemId: number, amount: number): void {
    this.item.updateData(itemId, amount);
  }
}
