import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type ValueGift, type ValueGiftSet } from "./protocol";

/** Row of `info_cz_gift`. */
export interface ValueGiftRow {
  desc: string;
  /** 1 for every day, 2 for every week. */
  gift_type: number;
  limit: number;
  /** What sells it; nothing for a free one. */
  product_id?: string;
  /** Of a free one. */
  reward?: Rewards;
}

/** Gift type → its red dot. */
export const VALUE_DOTS: Record<number, string> = {
  1: RedDotConfig.ACTIVITY_CZ_DAILY,
  2: RedDotConfig.ACTIVITY_CZ_WEEK,
};

/** The value gifts of each day and week, one of them free. */
export class GiftChaozhiPto {
  private static readonly sets = new Map<number, ValueGiftSet>();

  static {
    keepDots(UnLockConfig.CZLB, () => GiftChaozhiPto.redDot());
  }

  /** The gifts of the day or the week. */
  static getGiftInfos(giftType: number): ValueGift[] {
    return GiftChaozhiPto.sets.get(giftType)?.gifts ?? [];
  }

  /** Server time in seconds from which they can be bought anew. */
  static getGiftTime(giftType: number): number {
    return GiftChaozhiPto.sets.get(giftType)?.resetTime ?? 0;
  }

  /** A gift's row. */
  static getCzGiftTabel(giftId: number): ValueGiftRow | undefined {
    return tableRow(TableConfig.INFO_CZ_GIFT, giftId);
  }

  /** Lights the dots of day and week while the free gift waits. */
  static redDot(): void {
    if (openLock(UnLockConfig.CZLB)) return;
    const waits = ({ giftId, bought }: ValueGift) => {
      const row = GiftChaozhiPto.getCzGiftTabel(giftId);
      return row !== undefined && !row.product_id && bought < row.limit;
    };
    for (const [giftType, path] of Object.entries(VALUE_DOTS))
      light(path, GiftChaozhiPto.getGiftInfos(Number(giftType)).some(waits));
  }

  @c2s(calls)
  static rpc_server_gift_chaozhi_draw_reward: Send<typeof calls.rpc_server_gift_chaozhi_draw_reward>;

  @s2c(calls) static rpc_client_gift_chaozhi_info(sets: ValueGiftSet[]): void {
    for (const set of sets) GiftChaozhiPto.sets.set(set.giftType, set);
    GiftChaozhiPto.redDot();
    EventManager.Instance.emit(EventConfig.CZ_GIFT_UPDATE);
  }
}
