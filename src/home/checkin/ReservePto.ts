import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { UnLockData } from "@/foundation/unlock/UnLockData";
import { KavoGame } from "@/startup/game/KavoGame";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { MissionPto } from "../missions/MissionPto";
import { dailyRequests } from "./dailyRequests";
import { calls } from "./protocol";

/** The days of the server: on which one the player enters, and what a new one brings. */
export class ReservePto {
  /** A channel for any request; the client has none. */
  @c2s(calls) static rpc_server_reserve: Send<typeof calls.rpc_server_reserve>;

  @s2c(calls) static rpc_client_reserve(_response: string): void {}

  @s2c(calls) static rpc_client_user_first_protocol(progress: string): void {
    const { mainId, worldDay } = JSON.parse(progress);
    MissionPto.mainId = mainId;
    // Whoever comes back after midnight has missed the day's turn.
    if (KavoGame.worldDay && worldDay > KavoGame.worldDay)
      EventManager.Instance.on(EventConfig.GAME_RECONNECT, ReservePto.beginDay, ReservePto);
    KavoGame.worldDay = worldDay;
  }

  @s2c(calls) static rpc_client_reserve_cross_day(_module: string, day: string): void {
    KavoGame.worldDay = JSON.parse(day).worldDay;
    ReservePto.beginDay();
  }

  private static beginDay() {
    EventManager.Instance.removeAll(ReservePto);
    ReservePto.updateUnLock();
    dailyRequests.start();
    EventManager.Instance.emit(EventConfig.CROSS_DAY);
  }

  /** Announces the features that this day opens. */
  static updateUnLock(): void {
    UnLockData.announce("unlockWorldDay");
  }
}
