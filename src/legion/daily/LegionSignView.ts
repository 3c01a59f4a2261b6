/*
 * Lets a member sign in for the day and shows how often that has been done. The click only sends
 * the operation; the button goes and the taken mark appears when LEGION_STATUS_UPDATE calls show
 * with a count that has reached the limit.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { Legion_Op } from "../LegionConst";
import { LegionPto } from "../LegionPto";
import { legionMisc } from "../rows";

/** The daily roll call. */
export class LegionSignView extends Popup {
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Label) private lblCount!: Label;
  @BindView(Button) private btnSure!: Button;
  @BindView() private taken!: Node;

  override onEnable() {
    hear(this, this.show, EventConfig.LEGION_STATUS_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  override onClickHandler() {
    playClick();
    // The second argument names a person in operations such as accepting an applicant. Signing has
    // no such target, so it is 0.
    LegionPto.rpc_server_legion_operate(Legion_Op.Sign, 0, 0);
  }

  private show() {
    const { signReward, dailySignCnt } = legionMisc();
    const count = LegionPto.myInfo?.signCnt ?? 0;
    // With a limit of 1, a count of 0 leaves the button and 1 replaces it with the mark. Missing
    // myInfo counts as 0.
    const isDone = count >= dailySignCnt;
    this.rewards.show(signReward, isDone);
    this.lblCount.text = `今日签到：${count}/${dailySignCnt}`;
    this.btnSure.node.active = !isDone;
    this.taken.active = isDone;
  }
}
