/*
 * Keeps the state of the growth funds by type and lights one red dot per fund while a reward in it
 * can be taken. Server messages fill the map, then refresh the dots and announce the change; the
 * unlock of a fund refreshes the dots too.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls, type GrowthGift } from "./protocol";

/** The funds by their types from 1: for player level, forge level, siege score and chapter. */
const FUNDS = [
  { unlockId: UnLockConfig.JSCZLB, path: RedDotConfig.ACTIVITY_DEVELOP0_GET },
  { unlockId: UnLockConfig.DJTCZLB, path: RedDotConfig.ACTIVITY_DEVELOP1_GET },
  { unlockId: UnLockConfig.ZGTSLB, path: RedDotConfig.ACTIVITY_DEVELOP2_GET },
  { unlockId: UnLockConfig.ZXCZLB, path: RedDotConfig.ACTIVITY_DEVELOP3_GET },
];

/** The growth funds, which pay out as the player grows. */
export class GiftGrowPto {
  private static readonly _gifts = new Map<number, GrowthGift>();

  static {
    for (const { unlockId } of FUNDS) FuncOpenManager.ins.whenOpened(unlockId, () => GiftGrowPto.redDot());
  }

  /** Lights a fund's dot while one of its rewards waits. */
  static redDot(): void {
    // Without payment support the dots are left as they are, not set to 0.
    if (!ClientConfig.isSupportPayment) return;
    for (const [i, { unlockId, path }] of FUNDS.entries()) {
      // List positions start at 0 and fund types at 1, so position 2 reads type 3. A fund not yet
      // received counts as having no steps.
      const steps = GiftGrowPto._gifts.get(i + 1)?.rewardList ?? [];
      // Just the value 1 marks a reward as waiting, on the free or the paid side.
      const waits = steps.some(({ freeDrawed, payDrawed }) => freeDrawed === 1 || payDrawed === 1);
      RedDotManager.Instance.setRedPointCnt(path, Number(waits && !openLock(unlockId)));
    }
  }

  @s2c(calls) static rpc_client_gift_grow_info(gifts: GrowthGift[]): void {
    // Funds absent from a message keep their earlier state.
    for (const gift of gifts) GiftGrowPto._gifts.set(gift.type, gift);
    GiftGrowPto.redDot();
    EventManager.Instance.emit(EventConfig.DEVELOP_GIFT_UPDATE);
  }
}
