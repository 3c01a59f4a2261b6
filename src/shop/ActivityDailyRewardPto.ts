import { EventConfig } from "@/foundation/config/EventConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The daily gift, for some days in a row. */
export class ActivityDailyRewardPto {
  private static readonly _window = new ActivityWindow(EventConfig.ACT_DAILY_UPDATE);

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ActivityDailyRewardPto._window.isOpen;
  }

  /** Server time in seconds at which it ends. */
  static get time(): number {
    return ActivityDailyRewardPto._window.endTime;
  }

  @s2c(calls) static rpc_client_daily_reward_info(startTime: number, endTime: number): void {
    ActivityDailyRewardPto._window.set(startTime, endTime);
  }
}
