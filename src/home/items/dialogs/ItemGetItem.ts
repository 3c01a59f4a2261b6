import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** One thing that the player has gained, with its name. */
export class ItemGetItem extends ListItem {
  @BindView(ItemBase) private item!: ItemBase;

  updateData(itemId: number, amount: number) {
    this.item.updateData(itemId, amount, true, false, true, false, true);
  }
}
