import { PackRowItem } from "../cells/PackRowItem";
import type { Pack } from "../common/protocol";
import { ActivityTargetPto } from "./ActivityTargetPto";

/** The row of a pack of the compliance activity. */
export class ActComGiftItem extends PackRowItem {
  /** Shows a pack. */
  updateData({ giftId, boughtCnt: bought }: Pack) {
    const row = ActivityTargetPto.packs.rowOf(giftId);
    if (!row) return;
    const take = () => ActivityTargetPto.rpc_server_activity_target_buy_free_gift(giftId);
    this.showPack(
      giftId,
      row,
      { bought, limit: row.buyLimit, take },
      row.freeReward && { title: "免费福利" },
    );
  }
}
