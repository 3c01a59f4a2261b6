/*
 * Fills one row of the gift list, joining the server's entry with the pack's table row and handing
 * both to the inherited `showPack`.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { PackRowItem } from "@/shop/cells/PackRowItem";
import type { GiftEntry } from "../protocol";
import { ActivityHorsePto, type HorseGiftRow } from "./ActivityHorsePto";

/** A gift pack of the horse draw. */
export class ActHorseGiftItem extends PackRowItem {
  /** Shows a pack. */
  updateData({ giftId, leftCnt }: GiftEntry) {
    const row = tableRow<HorseGiftRow>(TableConfig.INFO_ACT_HORSE_GIFT, giftId)!;
    // The entry counts what is left, the row what was bought: a limit of 3 with 1 left gives
    // `bought` 2.
    this.showPack(giftId, row, {
      period: "每日",
      bought: row.limitBuy - leftCnt,
      limit: row.limitBuy,
      take: () => ActivityHorsePto.rpc_server_activity_horse_buy_free_gift(giftId),
    });
  }
}
