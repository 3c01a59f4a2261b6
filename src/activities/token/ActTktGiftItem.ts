/*
 * Turns a gift entry from the server into a cell of the pack list: the table gives price and
 * limit, the entry gives what is left.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { PackRowItem } from "@/shop/cells/PackRowItem";
import type { GiftEntry } from "../protocol";
import type { TokenGiftRow } from "./rows";
import { ThreeKingdomsTokenPto } from "./ThreeKingdomsTokenPto";

/** A gift pack of the token. */
export class ActTktGiftItem extends PackRowItem {
  /** Shows a pack. */
  updateData({ giftId, leftCnt }: GiftEntry) {
    const row = tableRow<TokenGiftRow>(TableConfig.INFO_ACT_TKT_GIFT, giftId)!;
    // The server counts down and the cell counts up: with a buyLimit of 5 and a leftCnt of 2,
    // `bought` is 3.
    this.showPack(giftId, row, {
      bought: row.buyLimit - leftCnt,
      limit: row.buyLimit,
      take: () => ThreeKingdomsTokenPto.rpc_server_activity_tkt_buy_free_gift(giftId),
    });
  }
}
