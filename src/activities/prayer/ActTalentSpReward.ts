import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { Weighted } from "../rules";
import { ActTalentReward } from "./ActTalentReward";

/** One of the two limited rewards, which is also named. */
export class ActTalentSpReward extends ActTalentReward {
  @BindView(Label) private lblName!: Label;

  /** Shows a reward with its name. */
  updateLimitData(lot: Weighted) {
    this.updateData(lot);
    this.lblName.text = this.item.item?.name ?? "";
  }
}
