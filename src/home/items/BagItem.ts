import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/ItemBase";
import { ListItem } from "@/foundation/widget/ListItem";
import { BagPage } from "./BagPage";
import { ItemPto } from "./ItemPto";

/** One item in the bag. */
export class BagItem extends ListItem {
  @BindView(ItemBase) private item!: ItemBase;

  /** Shows the item; with the amount held, unless it is still to be composed. */
  updateData(itemId: number, page: BagPage) {
    const amount = page === BagPage.HELD ? ItemPto.getItemCounts(itemId) : 0;
    this.item.updateData(itemId, amount, false);
  }
}
