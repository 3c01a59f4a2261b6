import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";
import { awardOf, claimCharge } from "./awards";
import { ChargeType } from "./ChargeType";

/** The row of a reward for topping up so much, or on so many days. */
export class ChargeAwardItem extends ThresholdRow {
  /** Shows the row of this key. */
  updateDate(key: number, type: ChargeType) {
    const award = awardOf(type);
    const { demand = 0, reward = {} } = award.steps.find((step) => step.key === key) ?? {};
    this.show({
      title: `累计充值达到${demand}${type === ChargeType.add ? "元" : "天"}`,
      rewards: sortByQuality(reward),
      progress: award.cnt,
      goal: demand,
      isClaimed: award.isClaimed(key),
      claim: () => claimCharge(type, key),
      go: () => JumpViewUtils.gotoRecharge(),
    });
  }
}
