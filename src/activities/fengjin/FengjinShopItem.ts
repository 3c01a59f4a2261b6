/*
 * Joins a shop entry with its table row to show a pack, and asks for the purchase by the entry's
 * giftId.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { PackRowItem } from "@/shop/cells/PackRowItem";
import type { GiftEntry } from "../protocol";
import { ActivityFengjinPto, type SealShopRow } from "./ActivityFengjinPto";

/** A pack of the seal activity's shop. */
export class FengjinShopItem extends PackRowItem {
  /** Shows a pack. */
  updateData({ giftId, leftCnt }: GiftEntry) {
    const row = tableRow<SealShopRow>(TableConfig.INFO_FENGJIN_SHOP, giftId)!;
    // The entry tells what is left, the row wants what is bought: limitBuy 5 with leftCnt 2 gives
    // 3.
    this.showPack(giftId, row, {
      bought: row.limitBuy - leftCnt,
      limit: row.limitBuy,
      take: () => ActivityFengjinPto.rpc_server_act_seal_buy(giftId),
    });
  }
}
