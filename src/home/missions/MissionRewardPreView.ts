/*
 * Fills a popup from the box it is opened with; the state of that box decides both the line of
 * text and whether the rewards are drawn as taken.
 */
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { BoxState, type ScoreBox } from "./scoreBoxes";

/** Shows what is in a box of the activity bar. */
export class MissionRewardPreView extends Popup {
  @BindView(Label) private lblTips!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;

  override initView(entry: ViewInfo, box: ScoreBox) {
    super.initView(entry, box);
    const isTaken = box.state === BoxState.TAKEN;
    // A box that is ready but not yet taken also gets the threshold text, so 70 points read
    // 活跃度达到70可领取.
    this.lblTips.text = isTaken ? "奖励已领取" : `活跃度达到${box.score}可领取`;
    this.rewards.show(box.reward, isTaken);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MISSION_PRE_VIEW: MissionRewardPreView;
  }
}
