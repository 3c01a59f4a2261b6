import { TrialPto } from "@/battle/TrialPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { TrialRewardItem } from "./TrialRewardItem";

/** What the levels of the trial of tactics bring; a victory hands it out. */
export class TrialRewardView extends Popup {
  @BindView(List) private list!: List;

  override onEnable() {
    EventManager.Instance.on(EventConfig.TRIAL_INFO_UPDATE, () => this.list.updateAll(), this);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.list.setRenderHandler(this, (row, index) =>
      row.getComponent(TrialRewardItem)?.updateData(index + 1),
    );
    this.list.numItems = TableManager.Instance.getLength(TableConfig.INFO_PVE_TRIAL_LEVEL);
    this.list.scrollTo((TrialPto.trialInfo?.nextLevel ?? 1) - 1);
  }
}
