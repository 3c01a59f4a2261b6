/*
 * Joins a pack's purchase count from the server with its table row, and sends the request that
 * takes it.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { PackRowItem } from "@/shop/cells/PackRowItem";
import { ActTalentPto, type PrayerGiftRow } from "./ActTalentPto";
import type { PrayerGift } from "./protocol";

/** A gift pack of the prayer draw. */
export class ActTalentGiftItem extends PackRowItem {
  /** Shows a pack. */
  updateData({ id, amount }: PrayerGift) {
    // The id must have a row in this table, because `limitBuy` is read from it below.
    const row = tableRow<PrayerGiftRow>(TableConfig.INFO_ACT_DRAW_GIFT, id)!;
    this.showPack(id, row, {
      period: "每日",
      bought: amount,
      limit: row.limitBuy,
      // `ver` is read when this runs, not when the row is filled.
      take: () => ActTalentPto.rpc_server_draw_act_gift_buy(id, ActTalentPto.ver),
    });
  }
}
