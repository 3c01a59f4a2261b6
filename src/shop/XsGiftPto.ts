/*
 * Keeps the time window of a discount and whether its free gift is still there, and derives one
 * red dot from them. The dot is worked out again on each server message and when the feature
 * unlocks.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The discount for new players. */
export class XsGiftPto {
  private static readonly _window = new ActivityWindow(EventConfig.DISCOUNT_MAIN_UPDATE);
  private static _hasFreeGift = false;

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.XSLY, () => XsGiftPto.updateRed());
  }

  /** Server time in seconds at which it ends; 0 before the server has told. */
  static get endTime(): number {
    return XsGiftPto._window.endTime;
  }

  /** Lights the dot while the free gift waits. */
  static updateRed(): void {
    // All three must hold: a gift left, an open window and no lock. A gift flagged before the
    // unlock therefore stays dark until then.
    const isLit = XsGiftPto._hasFreeGift && XsGiftPto._window.isOpen && !openLock(UnLockConfig.XSLY);
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.DISCOUNT, Number(isLit));
  }

  @s2c(calls) static rpc_client_discount_info(startTime: number, endTime: number, hasFreeGift: number): void {
    // The server sends a number, and 1 alone means yes. Flag and window are both set before
    // `updateRed` reads them.
    XsGiftPto._hasFreeGift = hasFreeGift === 1;
    XsGiftPto._window.set(startTime, endTime);
    XsGiftPto.updateRed();
  }
}
