import type { Rewards } from "@/foundation/text/MapTools";
import { PrizeBox } from "@/foundation/widget/items/PrizeBox";
import { lastEntry } from "../rules";
import { GuyHuntPto } from "./GuyHuntPto";

/** A reward for the guy hunt's score. */
export class GuyHuntMissionRewardBox extends PrizeBox {
  /** Shows what this score brings. */
  updateData(score: number, reward: Rewards) {
    this.show({
      item: lastEntry(reward),
      caption: `${score}名`,
      isReached: GuyHuntPto.curItemGot >= score,
      isClaimed: GuyHuntPto.drawedReward.includes(score),
      claim: () => GuyHuntPto.rpc_server_guy_hunting_draw(),
    });
  }
}
