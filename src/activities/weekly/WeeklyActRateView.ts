import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { ActPage } from "../common/ActPage";
import { weeklyAct } from "../common/acts";
import { describeExtra, listChances } from "../common/WeeklyActRewardPreviewView";
import { type DrawMiscRow, weeklyMisc } from "./rows";
import { type ActParams, weeklyActs } from "./weeklyActs";

/** The chances of a weekly activity's picks. */
export class WeeklyActRateView extends ActPage {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(Label) private lblDesc!: Label;

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    const { pickReward, pickExtraRate, pickExtraRwrd } = weeklyMisc<DrawMiscRow>(params.actId);
    const act = weeklyAct(params.actId);
    act.closeAtEnd(this);
    this.head.show(act);
    this.bg.setCloseCallBack(this.closeView, this);
    this.lblDesc.text = describeExtra({
      extraReward: [pickExtraRate, pickExtraRwrd],
      str: weeklyActs[params.actId].verb,
    });
    listChances(this.list, pickReward);
  }
}
