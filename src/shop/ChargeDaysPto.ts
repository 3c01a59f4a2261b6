import { EventConfig } from "@/foundation/config/EventConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The award for topping up on many days. */
export class ChargeDaysPto {
  private static readonly _window = new ActivityWindow(EventConfig.CHARGE_MAIN_UPDATE);

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ChargeDaysPto._window.isOpen;
  }

  /** Server time in seconds at which it ends. */
  static get endTs(): number {
    return ChargeDaysPto._window.endTime;
  }

  @s2c(calls) static rpc_client_accumulated_charge_days_info(startTime: number, endTime: number): void {
    ChargeDaysPto._window.set(startTime, endTime);
  }
}
