/*
 * Splits the reward table between two racks, one for the legion and one for the member. Rows are
 * sorted once and then filtered for each rack, so both keep the table's own order field, and each
 * cell looks its row up again by key.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { wholeTable } from "@/foundation/service/tables";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { CellRack } from "@/foundation/widget/list/CellRack";
import type { BattleRewardRow } from "../rows";
import { LegionBattleRewardItem } from "./LegionBattleRewardItem";

/** What the legion battle brings: the legion for a turn, and a member for a challenge. */
export class LegionBattleRewardView extends Popup {
  @BindView(CellRack) private legionRewards!: CellRack;
  @BindView(CellRack) private ownRewards!: CellRack;

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const table = wholeTable<BattleRewardRow>(TableConfig.INFO_LEGION_BATTLE_REWARD);
    const rows = Object.entries(table).sort(([, a], [, b]) => a.order - b.order);
    // The rack's index plus 1 is the reward type it takes: legionRewards at index 0 takes type 1,
    // ownRewards at index 1 takes type 2. A row of another type appears in neither.
    [this.legionRewards, this.ownRewards].forEach((rack, i) => {
      rack.show(
        known(
          rows.filter(([, { rewardType }]) => rewardType === i + 1),
          ([id]) => id,
        ),
        (cell, [key]) => cell.getComponent(LegionBattleRewardItem)?.updateData(Number(key)),
      );
    });
  }
}
