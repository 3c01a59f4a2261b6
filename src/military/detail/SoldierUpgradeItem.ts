import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** A training item that the player may choose. */
export class SoldierUpgradeItem extends ListItem {
  @BindView(ItemBase) private item!: ItemBase;

  /** Shows the item and how many the player holds, also when that is none. */
  updateData(itemId: number, held: number) {
    this.item.updateData(itemId, held, false, false, false, true);
    this.setItemSelect(this.list.selectedId === this.listId);
  }

  /** Puts the ring of the chosen one around it, or takes that away. */
  setItemSelect(isChosen: boolean) {
    this.item.setChosen(isChosen);
  }

  override itemChoose(isChosen: boolean) {
    this.setItemSelect(isChosen);
  }
}
