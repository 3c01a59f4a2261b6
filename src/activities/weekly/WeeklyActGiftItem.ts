import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { PackRowItem } from "@/shop/cells/PackRowItem";
import type { GiftEntry } from "../protocol";
import type { WeeklyGiftRow } from "./rows";
import { WeeklyActPto } from "./WeeklyActPto";

/** `resetType` → the time for which a limit holds. */
const PERIODS: Partial<Record<number, string>> = { 1: "每日", 2: "每周" };

/** A gift pack of a weekly activity. */
export class WeeklyActGiftItem extends PackRowItem {
  /** Shows a pack. */
  updateData({ giftId, leftCnt }: GiftEntry) {
    const row = tableRow<WeeklyGiftRow>(TableConfig.INFO_WEEKLY_ACT_GIFT, giftId)!;
    this.showPack(giftId, row, {
      period: PERIODS[row.resetType] ?? "",
      bought: row.buyLimit - leftCnt,
      limit: row.buyLimit,
      take: () => WeeklyActPto.rpc_server_activity_gift_buy_free(giftId),
    });
  }
}
