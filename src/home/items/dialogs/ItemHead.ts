import { Label } from "@/engine/components/Label";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemPto } from "../ItemPto";

/** Head of a dialog about one item: how many the player holds by now, its name, what it is for. */
export class ItemHead extends BaseComponent {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblDesc!: Label;

  show(itemId: number) {
    const { name = "", desc = "" } = ItemPto.getTable(itemId) ?? {};
    this.lblName.text = name;
    this.lblDesc.text = desc;
    this.item.showHeld(itemId, false);
  }
}
