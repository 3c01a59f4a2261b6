/*
 * Shows one activity's pick chances in a dialog: a description of the extra reward above, the
 * weighted list below. The id in the opening parameters picks both the constants row and the verb.
 */
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { describeExtra, listChances } from "../common/WeeklyActRewardPreviewView";
import { type DrawMiscRow, weeklyMisc } from "./rows";
import { WeeklyActDialog } from "./WeeklyActDialog";
import { type ActParams, weeklyActs } from "./weeklyActs";

/** The chances of a weekly activity's picks. */
export class WeeklyActRateView extends WeeklyActDialog {
  @BindView(Label) private lblDesc!: Label;

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    // The type argument is not checked at run time, so `actId` must belong to an activity whose
    // row has `pickReward`.
    const { pickReward, pickExtraRate, pickExtraRwrd } = weeklyMisc<DrawMiscRow>(params.actId);
    this.lblDesc.text = describeExtra({
      extraReward: [pickExtraRate, pickExtraRwrd],
      str: weeklyActs[params.actId].verb,
    });
    listChances(this.list, pickReward);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WEEKLY_ACT_RATE: WeeklyActRateView;
  }
}
