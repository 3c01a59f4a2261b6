import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The horse draw, in which tickets win what horses need. */
export class ActivityHorsePto {
  private static readonly _window = new ActivityWindow(EventConfig.ACT_HORSE_TIME_UPDATE);

  /** Whether it runs and the player may join. */
  static checkIsOpen(): boolean {
    return ActivityHorsePto._window.isOpen && !openLock(UnLockConfig.BLXM);
  }

  @s2c(calls) static rpc_client_activity_horse_info(startTime: number, endTime: number): void {
    ActivityHorsePto._window.set(startTime, endTime);
  }
}
