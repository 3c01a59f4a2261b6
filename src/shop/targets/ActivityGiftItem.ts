import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { OfferPackItem } from "../common/OfferPackItem";
import { contentsOf } from "../common/rows";
import { StartupTargetPto } from "./StartupTargetPto";

/** The row of a pack of the opening event. */
export class ActivityGiftItem extends OfferPackItem {
  /** Shows the pack of this key. */
  updateDate(giftId: string) {
    const row = StartupTargetPto.getGiftTabel(giftId);
    if (!row) return;
    const boughtCnt = StartupTargetPto.getGiftBuyNum(giftId);
    this.showPack({ giftId, boughtCnt }, row, StartupTargetPto.rpc_server_startup_target_draw_gift, {
      rewards: sortByQuality(contentsOf(giftId, row)),
      limit: `${boughtCnt}/${row.buyLimit}`,
    });
  }
}
