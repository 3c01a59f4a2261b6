/*
 * Lists every level of the trial with its reward and opens at the one to fight next.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { tableIds } from "@/foundation/service/tables";
import { fillList, hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { TrialPto } from "./TrialPto";
import { TrialRewardItem } from "./TrialRewardItem";

/** What the levels of the trial of tactics bring; a victory hands it out. */
export class TrialRewardView extends Popup {
  @BindView(List) private list!: List;

  override onEnable() {
    // The rows read the progress themselves, so drawing them again is enough to move the marks
    // after a new record.
    hear(this, () => this.list.updateAll(), EventConfig.TRIAL_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    fillList(this.list, TrialRewardItem, tableIds(TableConfig.INFO_PVE_TRIAL_LEVEL), (row, level) =>
      row.updateData(level),
    );
    // Levels count from 1 and rows from 0: next level 4 scrolls to row 3. Without a record the
    // list starts at the top.
    this.list.scrollTo((TrialPto.trialInfo?.nextLevel ?? 1) - 1);
  }
}
