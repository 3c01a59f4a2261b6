import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { ActPage } from "../common/ActPage";
import { weeklyAct } from "../common/acts";
import { type ActParams, weeklyActs } from "./weeklyActs";

/** The dialog with a weekly activity's missions of the day. */
export class WeeklyActMissionView extends ActPage {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    const act = weeklyAct(params.actId);
    act.closeAtEnd(this);
    this.head.show(act);
    this.bg.setCloseCallBack(this.closeView, this);
    this.showMissions(weeklyActs[params.actId].errands);
  }
}
