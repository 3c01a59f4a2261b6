/*
 * Shows how far a pool is from its next reward for the number of draws, and sends the claim.
 * Everything shown follows from the draws still missing, so the button and the waiting note are
 * never on together.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { onInk } from "@/foundation/kit/colors";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import type { RecruitPoolInfo } from "./protocol";
import { RecruitPto } from "./RecruitPto";

/** The reward for drawing often: how far it is, and the button that claims it. */
export class CountStagePanel extends BaseComponent {
  @BindView(ItemBase) private awardItem!: ItemBase;
  @BindView(Label) private lblAward!: Label;
  @BindView(ProgressBar) private barAward!: ProgressBar;
  @BindView(Label) private lblProgress!: Label;
  @BindView(Button) private btnGet!: Button;
  @BindView() private lblWaiting!: Node;

  /** Shows the pool's next stage. */
  show(pool: RecruitPoolInfo) {
    const stage = RecruitPto.getCountStage(pool);
    // Without a stage the panel keeps what it showed before.
    if (!stage) return;
    // For a stage at 30 with 12 draws made, 18 are missing and the bar stands at 0.4. From 30
    // draws on, this is 0 or less and the reward can be claimed.
    const missing = stage.recruitCount - pool.recruitCount;
    // Only the first reward of the stage is displayed; the item stays unchanged if there is none.
    const [reward] = rewardsToArray(stage.reward);
    if (reward) this.awardItem.updateData(reward.id, reward.amount);
    this.lblProgress.text = `${pool.recruitCount}/${stage.recruitCount}`;
    this.barAward.progress = pool.recruitCount / stage.recruitCount;
    this.lblAward.text = missing > 0 ? `再点将${missing}次可领取奖励` : "可领取奖励";
    this.lblAward.color = missing > 0 ? "#FFF690" : onInk.gain;
    this.btnGet.node.active = missing <= 0;
    this.lblWaiting.active = missing > 0;
  }

  override onClickHandler() {
    playClick();
    // The request carries no arguments, neither pool nor stage.
    RecruitPto.rpc_server_recruit_count_reward();
  }
}
