/*
 * Shows one pack of the opening event, looked up by its key in `StartupTargetPto`, and replaces
 * the row's wording with its own.
 */
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { PackRowItem } from "../cells/PackRowItem";
import { contentsOf, priceOf } from "../common/rows";
import { StartupTargetPto } from "./StartupTargetPto";

/** The row of a pack of the opening event. */
export class ActivityGiftItem extends PackRowItem {
  /** Shows the pack of this key. */
  updateDate(giftId: string) {
    const row = StartupTargetPto.getGiftTabel(giftId);
    // A key without a table row leaves the cell as it was.
    if (!row) return;
    const bought = StartupTargetPto.getGiftBuyNum(giftId);
    const take = () => StartupTargetPto.rpc_server_startup_target_draw_gift(giftId);
    // One bought of three allowed reads "1/3"; a free pack shows a word in place of its price.
    const words = {
      rewards: sortByQuality(contentsOf(giftId, row)),
      price: row.freeReward ? "免 费" : priceOf(giftId),
      limit: `${bought}/${row.buyLimit}`,
    };
    this.showPack(giftId, row, { bought, limit: row.buyLimit, take }, words);
  }
}
