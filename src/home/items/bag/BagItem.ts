import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ItemPto } from "../ItemPto";
import { BagPage } from "./BagPage";

/** One item in the bag. */
export class BagItem extends ListItem {
  @BindView(ItemBase) private item!: ItemBase;

  /** Shows the item; with the amount held, unless it is still to be composed. */
  updateData(itemId: number, page: BagPage) {
    const amount = page === BagPage.HELD ? ItemPto.getItemCounts(itemId) : 0;
    this.item.updateData(itemId, amount, false);
  }
}
