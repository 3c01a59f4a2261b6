import { EventConfig } from "@/foundation/config/EventConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The award for topping up much money. */
export class ChargeAmountPto {
  private static readonly _window = new ActivityWindow(EventConfig.CHARGE_MAIN_UPDATE);

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ChargeAmountPto._window.isOpen;
  }

  /** Server time in seconds at which it ends. */
  static get endTs(): number {
    return ChargeAmountPto._window.endTime;
  }

  @s2c(calls) static rpc_client_accumulated_charge_amount_info(startTime: number, endTime: number): void {
    ChargeAmountPto._window.set(startTime, endTime);
  }
}
