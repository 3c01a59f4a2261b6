import { PrizeBox } from "@/foundation/widget/items/PrizeBox";
import { lastEntry } from "../rules";
import { ActTalentPto, type PrayerBox } from "./ActTalentPto";

/** A box of the prayer draw's score bar. */
export class ActTalenRewardBox extends PrizeBox {
  /** Shows a box; the last one is larger. */
  updateData({ id, reward, isReached, isClaimed }: PrayerBox, isLast: boolean) {
    this.node.scale = isLast ? 1.12 : 1;
    this.show({
      item: lastEntry(reward),
      caption: String(id),
      isReached,
      isClaimed,
      claim: () => ActTalentPto.rpc_server_draw_act_amount_reward(ActTalentPto.ver),
    });
  }
}
