/*
 * Shows one opponent with score and the reward of a fight, while RivalItem draws the player and
 * handles the click.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ManeuverPto } from "./ManeuverPto";
import type { ManeuverOpponent } from "./protocol";
import { RivalItem } from "./RivalItem";

/** Somebody whom the player may challenge. */
export class ManeuverChallengeItem extends RivalItem {
  @BindView(Label) private lblScore!: Label;
  @BindView(ItemRack) private rewards!: ItemRack;
  @BindView(Button) protected btnChallenge!: Button;

  /** Shows an opponent. */
  updateData(opponent: ManeuverOpponent) {
    // Without a report's id the click asks for a plain fight: the request is the uid, then 0 and
    // 0.
    this.showRival(opponent);
    this.lblScore.text = `积分: ${opponent.score}`;
    this.rewards.showItems(ManeuverPto.misc.fightReward);
  }
}
