import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { tintOf } from "@/foundation/kit/colors";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";

/** Quality from which a cell has rays. */
const SHINING = 5;

/** The fragments that one draw has brought, named after what they make. */
export class WarDrawItem extends BaseComponent {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblName!: Label;
  @BindView() private rays!: Node;

  updateData(itemId: number, amount: number) {
    this.item.updateData(itemId, amount);
    const { name = "", quality = 0 } = this.item.item ?? {};
    // What turns into any fragment makes no treasure by itself: 万能蓝色宝物碎片 is called 万能蓝色碎片.
    writeName(this.lblName, name.replace(/宝物(?=碎片$)|(碎片|残卷)$/, ""), quality);
    this.rays.active = quality >= SHINING;
    this.rays.tint = tintOf(this.lblName.color);
  }
}
