/*
 * Holds the daily gifts and the time span in which they are offered. One server message brings
 * both, and views read them back through `packs`, `isOpen` and `time`. The draw call asks for a
 * gift by its id.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ActivityWindow, type WindowNews } from "@/foundation/service/ActivityWindow";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { Packs } from "../common/Packs";
import type { Pack } from "../common/protocol";
import { calls } from "./protocol";

/** The daily gifts, for some days in a row. */
export class ActivityDailyRewardPto {
  /** Today's gifts. */
  static readonly packs = new Packs(TableConfig.INFO_ACT_FL);

  private static readonly window = new ActivityWindow(EventConfig.ACT_DAILY_UPDATE);

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ActivityDailyRewardPto.window.isOpen;
  }

  /** Server time in seconds at which it ends. */
  static get time(): number {
    return ActivityDailyRewardPto.window.endTime;
  }

  @c2s(calls)
  static rpc_server_daily_reward_draw: Send<typeof calls.rpc_server_daily_reward_draw>;

  @s2c(calls) static rpc_client_daily_reward_info(startTime: number, endTime: number, packs: Pack[]): void {
    // The packs go in before the window, which carries the update event, so that listeners drawing
    // on that event find the new packs.
    ActivityDailyRewardPto.packs.set(packs);
    ActivityDailyRewardPto.window.set(startTime, endTime);
  }
}

/**
 * Merges the event into the shared map of parameters, so that its listeners are typed.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.ACT_DAILY_UPDATE]: WindowNews;
  }
}
