/*
 * Holds the player's stamina and the time of its next point, and passes the server's answers on as
 * events. Stamina from a general answer or from used pills goes through setStrength, which stores
 * it, tells the views and sets the red dot. A travel's result is not stored here: it goes straight
 * out as ADVENTURE_RESULT. While stamina is below its maximum, a deadline is set on the next
 * point's time to ask the server again.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { showTips } from "@/foundation/view/habits";
import type { ItemInfo } from "@/home/items/protocol";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls } from "./protocol";
import type { AdventureRow, PlaceRow } from "./rows";

/** Travels through the thirteen provinces, which cost stamina and bring finds. */
export class AdventurePto {
  private static _nextUpdateTS = 0;
  private static _leftStrength = 0;
  /**
   * The arrow puts off reading the request until the deadline calls it, since that static field is
   * declared further down.
   */
  private static readonly nextPoint = new Deadline(() => AdventurePto.rpc_server_adventure_info());

  /** What holds for all travels. */
  static get misc(): AdventureRow {
    // The row is taken to exist, and callers read its fields without a check.
    return tableRow<AdventureRow>(TableConfig.INFO_ADVENTURE_MISC, 1)!;
  }

  /** Seconds until the next point of stamina comes. */
  static get leftTime(): number {
    // Turns negative once the time has passed and no new answer has come, so callers must allow
    // for that.
    return AdventurePto._nextUpdateTS - ServerTime.now();
  }

  /** The player's stamina. */
  static get leftStrength(): number {
    return AdventurePto._leftStrength;
  }

  /** A place's row of the design table, or nothing. */
  static getPlace(placeId: number | string): PlaceRow | undefined {
    return tableRow<PlaceRow>(TableConfig.INFO_ADVENTURE_PLACE, placeId);
  }

  @c2s(calls) static rpc_server_adventure_info: Send<typeof calls.rpc_server_adventure_info>;
  @c2s(calls) static rpc_server_adventure: Send<typeof calls.rpc_server_adventure>;
  @c2s(calls)
  static rpc_server_adventure_add_energy: Send<typeof calls.rpc_server_adventure_add_energy>;

  @s2c(calls) static rpc_client_adventure_info(nextPointTime: number, stamina: number): void {
    // The time must be stored before setStrength, whose event makes AdventureView read leftTime at
    // once.
    AdventurePto._nextUpdateTS = nextPointTime;
    AdventurePto.setStrength(stamina);
    // With maxEnergy 30, a stamina of 29 passes on the next point's time, while 30 passes 0
    // because no point is due.
    AdventurePto.nextPoint.askAt(stamina < AdventurePto.misc.maxEnergy ? nextPointTime : 0);
  }

  @s2c(calls) static rpc_client_adventure_add_energy(stamina: number, result: number): void {
    // Any result but 0 is success. A failure keeps the stamina and sends no event, only the tip.
    if (result) AdventurePto.setStrength(stamina);
    else showTips("使用失败");
  }

  @s2c(calls) static rpc_client_adventure(
    isTenFold: number,
    placeId: number,
    finds: ItemInfo[],
    result: number,
  ): void {
    // The event puts success first, unlike the server's order, and turns the numbers into
    // booleans: only 1 counts as true.
    EventManager.Instance.emit(EventConfig.ADVENTURE_RESULT, result === 1, isTenFold === 1, placeId, finds);
  }

  private static setStrength(stamina: number) {
    AdventurePto._leftStrength = stamina;
    EventManager.Instance.emit(EventConfig.ADVENTURE_INFO);
    light(RedDotConfig.MAIN_PLAY_ADVENTURE, stamina > 0);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.ADVENTURE_RESULT]: [isDone: boolean, isTenFold: boolean, placeId: number, finds: ItemInfo[]];
  }
}
