/*
 * Lists the chances of the horse qualities in a popup, one HorseCatchRateItem for each id in the
 * quality table. The rows are filled once, on opening, from tables alone.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { tableIds } from "@/foundation/service/tables";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { HorseCatchRateItem } from "./HorseCatchRateItem";

/** How likely each quality is on the catch ground, the best first. */
export class HorseCatchRateView extends Popup {
  @BindView(CellRack) private list!: CellRack;

  override initView(entry: ViewInfo) {
    super.initView(entry);
    // The order rests on the ids, not on the weights: ids that come as 2, 3, 4, 5 are shown as 5,
    // 4, 3, 2.
    const qualities = tableIds(TableConfig.INFO_HORSE_QUALITY).reverse();
    this.list.show(qualities, (row, quality) => row.getComponent(HorseCatchRateItem)?.updateData(quality));
  }
}
