import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow, type WindowNews } from "@/foundation/service/ActivityWindow";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The race along the chapter road, in which players are ranked for some days. */
export class PveAdventureRankPto {
  private static readonly window = new ActivityWindow(EventConfig.PVE_ADVENTURE_RANK);

  /** Whether the race runs and the player may see it. */
  static isOpen(): boolean {
    return PveAdventureRankPto.window.isOpen && !openLock(UnLockConfig.MXCB);
  }

  /** Server time in seconds at which it ends. */
  static get endTime(): number {
    return PveAdventureRankPto.window.endTime;
  }

  @s2c(calls) static rpc_client_pve_race_info(startTime: number, endTime: number): void {
    PveAdventureRankPto.window.set(startTime, endTime);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.PVE_ADVENTURE_RANK]: WindowNews;
  }
}
