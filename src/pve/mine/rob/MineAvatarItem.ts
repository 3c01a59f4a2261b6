import { Label } from "@/engine/components/Label";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { rewardOf } from "@/pve/mine/area/PointSpot";
import type { PointSummary } from "@/pve/mine/protocol";
import { MinePto } from "../MinePto";

/** A point of an area on the rob list: what it brings and its level, grey once it is used up. */
export class MineAvatarItem extends BaseComponent {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblLevel!: Label;

  /** Shows a point. */
  updateData({ mineTmp, isEnd }: PointSummary) {
    const row = MinePto.getPointTable(mineTmp);
    if (!row) return;
    this.item.updateData(rewardOf(row).id, 0, true, isEnd !== 0);
    this.lblLevel.text = `Lv.${row.lv}`;
  }
}
