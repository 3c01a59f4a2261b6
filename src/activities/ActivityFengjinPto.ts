import { EventConfig } from "@/foundation/config/EventConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The seal activity, with missions, scores and a shop of its own. */
export class ActivityFengjinPto {
  /** Its times. */
  static readonly info = new ActivityWindow(EventConfig.FENGJIN_TIME_UPDATE);

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ActivityFengjinPto.info.isOpen;
  }

  @s2c(calls) static rpc_client_act_seal_info(startTime: number, endTime: number): void {
    ActivityFengjinPto.info.set(startTime, endTime);
  }
}
