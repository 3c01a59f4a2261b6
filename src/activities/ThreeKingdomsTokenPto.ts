import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The token of the Three Kingdoms, a track of rewards for missions. */
export class ThreeKingdomsTokenPto {
  private static readonly _window = new ActivityWindow(EventConfig.ACT_TKT_UPDATE);

  /** Whether it runs and the player may join. */
  static checkIsOpen(): boolean {
    return ThreeKingdomsTokenPto._window.isOpen && !openLock(UnLockConfig.SGL);
  }

  /** Server time in seconds at which it ends. */
  static get endTime(): number {
    return ThreeKingdomsTokenPto._window.endTime;
  }

  @s2c(calls) static rpc_client_activity_tkt_info(startTime: number, endTime: number): void {
    ThreeKingdomsTokenPto._window.set(startTime, endTime);
  }
}
