import { OfferPackItem } from "../common/OfferPackItem";
import type { Pack } from "../common/protocol";
import { ActivityTargetPto } from "./ActivityTargetPto";

/** The row of a pack of the compliance activity. */
export class ActComGiftItem extends OfferPackItem {
  /** Shows a pack. */
  updateData(pack: Pack) {
    const row = ActivityTargetPto.packs.rowOf(pack.giftId);
    const take = ActivityTargetPto.rpc_server_activity_target_buy_free_gift;
    this.showPack(pack, row, take, row?.freeReward && { title: "免费福利" });
  }
}
