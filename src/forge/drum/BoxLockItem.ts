/*
 * Fills one list cell with the reward of a row of the sale table, and shows whether the forge's
 * grade has opened it yet.
 */
import { Label } from "@/engine/components/Label";
import { TableConfig } from "@/foundation/config/TableConfig";
import { onPaper } from "@/foundation/kit/colors";
import { tableRow } from "@/foundation/service/tables";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ForgeUpgradesPto } from "./ForgeUpgradesPto";
import type { SaleBonusRow } from "./rows";

/** Something that a sale may bring besides money; grey until the forge has reached its level. */
export class BoxLockItem extends ListItem {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblLevel!: Label;

  /** Shows the row of this key. */
  updateData(key: string) {
    const row = tableRow<SaleBonusRow>(TableConfig.INFO_BOX_SELL_RANK_REWARD, key);
    if (!row) return;
    // Only the first reward is shown, and the row needs at least one, since an empty list cannot
    // be taken apart here.
    const [{ id, amount }] = rewardsToArray(row.reward);
    // An unknown grade counts as 0. With an openLevel of 5, grade 4 is locked and grade 5 is open.
    const isLocked = (ForgeUpgradesPto.boxGrade?.grade ?? 0) < row.openLevel;
    this.item.updateData(id, amount, true, isLocked);
    this.lblLevel.text = isLocked ? `${row.openLevel}级` : "已解锁";
    this.lblLevel.color = isLocked ? onPaper.short : onPaper.gain;
  }
}
