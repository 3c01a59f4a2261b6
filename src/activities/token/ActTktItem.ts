/*
 * Draws one step of the track from two sources: the server's entry with the state of the free and
 * the paid reward, and the table row with the cost and the rewards. The score and the pass come
 * from ThreeKingdomsTokenPto at the time of drawing, so a row has to be updated again when either
 * changes.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { lastEntry } from "../rules";
import type { TokenReward } from "./protocol";
import { type TokenStepRow, TrackState } from "./rows";
import { ThreeKingdomsTokenPto } from "./ThreeKingdomsTokenPto";

/** A step of the token's track; its button claims all steps that are due. */
export class ActTktItem extends ListItem {
  @BindView(Label) private lblCost!: Label;
  @BindView() private reached!: Node;
  @BindView(RewardStrip) private free!: RewardStrip;
  @BindView(RewardStrip) private paid!: RewardStrip;
  @BindView() private imgLock!: Node;
  @BindView(Button) private btnGet!: Button;
  @BindView(Label) private lblState!: Label;

  /** Shows a step. */
  updateData({ freeDrawed, payDrawed }: TokenReward, { cost, freeReward, paiedReward }: TokenStepRow) {
    const { socre, isBuyed } = ThreeKingdomsTokenPto;
    // One due reward of either kind is enough for the button, which then takes the place of the
    // state label.
    const isDue = freeDrawed === TrackState.DUE || payDrawed === TrackState.DUE;
    this.lblCost.text = String(cost);
    this.reached.active = socre >= cost;
    this.free.show(freeReward, freeDrawed === TrackState.CLAIMED);
    // Each paid reward is a map of which only the last entry is shown; an empty map becomes id 0
    // with amount 0.
    this.paid.show(paiedReward.map(lastEntry), payDrawed === TrackState.CLAIMED);
    this.imgLock.active = !isBuyed;
    this.btnGet.node.active = isDue;
    this.lblState.node.active = !isDue;
    const taken = payDrawed === TrackState.CLAIMED ? "已领取" : "激活后领取";
    // The free reward decides first: unclaimed reads as not reached, while claimed with the paid
    // one still ahead asks for the pass.
    this.lblState.text = freeDrawed === TrackState.CLAIMED ? taken : "未达成";
  }

  override onClickHandler() {
    playClick();
    ThreeKingdomsTokenPto.rpc_server_activity_tkt_draw();
  }
}
