import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { BoxState, type ScoreBox } from "./scoreBoxes";

/** Shows what is in a box of the activity bar. */
export class MissionRewardPreView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(Label) private lblTips!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo, box: ScoreBox) {
    super.initView(entry, box);
    const isTaken = box.state === BoxState.TAKEN;
    this.lblTips.text = isTaken ? "奖励已领取" : `活跃度达到${box.score}可领取`;
    this.rewards.show(box.reward, isTaken);
  }
}
