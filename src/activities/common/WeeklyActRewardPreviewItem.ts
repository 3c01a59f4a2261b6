import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { lastEntry, type Weighted } from "../rules";

/** One reward of a draw with its chance. */
export class WeeklyActRewardPreviewItem extends ListItem {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblRate!: Label;

  /** Shows a reward; `total` is the weight of all. */
  updateData([weight, reward]: Weighted, total: number) {
    const { id, amount } = lastEntry(reward);
    this.item.updateData(id, amount);
    this.lblName.text = this.item.item?.name ?? "";
    this.lblRate.text = `${Number(((100 * weight) / total).toFixed(2))}%`;
  }
}
