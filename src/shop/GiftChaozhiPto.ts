import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** Row of `info_cz_gift`. */
interface ValueGiftRow {
  /** 1 for every day, 2 for every week. */
  gift_type: number;
  limit: number;
  /** What sells it; nothing for a free one. */
  product_id?: string;
}

const PATHS: Record<number, string> = { 1: RedDotConfig.ACTIVITY_CZ_DAILY, 2: RedDotConfig.ACTIVITY_CZ_WEEK };

/** The value gifts of each day and week, one of them free. */
export class GiftChaozhiPto {
  /** Gift → how many the player has bought since the last reset. */
  private static readonly _bought = new Map<number, number>();

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.CZLB, () => GiftChaozhiPto.redDot());
  }

  /** Lights the dots of day and week while the free gift waits. */
  static redDot(): void {
    if (openLock(UnLockConfig.CZLB)) return;
    const rows = TableManager.Instance.getWholeTable<ValueGiftRow>(TableConfig.INFO_CZ_GIFT) ?? {};
    for (const [giftId, { gift_type, limit, product_id }] of Object.entries(rows)) {
      const bought = GiftChaozhiPto._bought.get(Number(giftId));
      if (product_id || bought === undefined) continue;
      RedDotManager.Instance.setRedPointCnt(PATHS[gift_type], Number(bought < limit));
    }
  }

  @s2c(calls) static rpc_client_gift_chaozhi_info(gifts: { giftId: number; bought: number }[]): void {
    for (const { giftId, bought } of gifts) GiftChaozhiPto._bought.set(giftId, bought);
    GiftChaozhiPto.redDot();
    EventManager.Instance.emit(EventConfig.CZ_GIFT_UPDATE);
  }
}
