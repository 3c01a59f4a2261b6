import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The prayer draw, in which tickets win generals, horses, tactics or treasures. */
export class ActTalentPto {
  private static readonly _window = new ActivityWindow(EventConfig.ACT_TALENT_TIME_UPDATE);

  /** Whether it runs and the player may join. */
  static checkIsOpen(): boolean {
    return ActTalentPto._window.isOpen && !openLock(UnLockConfig.CQHD);
  }

  @s2c(calls) static rpc_client_draw_act_info(startTime: number, endTime: number): void {
    ActTalentPto._window.set(startTime, endTime);
  }
}
