import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { GROWTH_KINDS } from "./growthKinds";
import { calls, type GrowthGift, type Rung } from "./protocol";
import { isEmptied, isReady } from "./rungs";

/** Row of `info_gift_grow`. */
export interface RungRow {
  gift_type: number;
  level: number;
  reward: Rewards;
  paied_reward: Rewards;
}

/** Row of `info_newbie_gift_misc`. */
export interface NewbieGiftRow {
  productId: string;
  /** Its painting. */
  bg: string;
}

/** The growth gifts, which pay out as the player grows. */
export class GiftGrowPto {
  private static readonly _giftMap = new Map<number, GrowthGift>();

  static {
    for (const { unlockId } of Object.values(GROWTH_KINDS)) keepDots(unlockId, () => GiftGrowPto.redDot());
  }

  /** The products of the four gifts. */
  static get giftMiscTabel(): Record<string, string | undefined> {
    return tableRow(TableConfig.INFO_GROW_MISC, 1) ?? {};
  }

  /** The product that buys a gift. */
  static getPayId(type: number): string | undefined {
    return GiftGrowPto.giftMiscTabel[`product_id_type_${type}`];
  }

  /** A rung's row. */
  static getGiftTabel(id: number): RungRow | undefined {
    return tableRow(TableConfig.INFO_GIFT_GROW, id);
  }

  /** A newbie gift's row. */
  static newGiftTable(id: number): NewbieGiftRow | undefined {
    return tableRow(TableConfig.INFO_NEWBIE_GIFT_MISC, id);
  }

  /** A gift's rungs from the lowest; nothing before the server has told. */
  static getGiftInfos(type: number): Rung[] | undefined {
    return GiftGrowPto._giftMap.get(type)?.rewardList;
  }

  /** How far the player has come in what a gift climbs by. */
  static curLevel(type: number): number {
    return GiftGrowPto._giftMap.get(type)?.curLevel ?? 0;
  }

  /** Whether the player has bought a gift. */
  static isBuy(type: number): boolean {
    return Boolean(GiftGrowPto._giftMap.get(type)?.paied);
  }

  /** Whether a gift still holds a reward, free or paid. */
  static isGiftShow(type: number): boolean {
    return !(GiftGrowPto.getGiftInfos(type) ?? []).every(isEmptied);
  }

  /** Lights a gift's dot while one of its rewards waits. */
  static redDot(): void {
    if (!ClientConfig.isSupportPayment) return;
    for (const [type, { unlockId, getDot }] of Object.entries(GROWTH_KINDS))
      light(getDot, !openLock(unlockId) && (GiftGrowPto.getGiftInfos(Number(type)) ?? []).some(isReady));
  }

  @c2s(calls)
  static rpc_server_gift_grow_draw: Send<typeof calls.rpc_server_gift_grow_draw>;

  @s2c(calls) static rpc_client_gift_grow_info(gifts: GrowthGift[]): void {
    for (const gift of gifts) GiftGrowPto._giftMap.set(gift.type, gift);
    GiftGrowPto.redDot();
    EventManager.Instance.emit(EventConfig.DEVELOP_GIFT_UPDATE);
  }
}
