import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type TrialInfo } from "./protocol";

/** The trial of tactics, a ladder of fights. */
export class TrialPto {
  /** How far the player has come; nothing before the server has told. */
  static trialInfo: TrialInfo | undefined;

  static {
    firstRequests.register({ rank: 7, fun: () => TrialPto.rpc_server_trial_info() });
  }

  @c2s(calls) static rpc_server_trial_info: Send<typeof calls.rpc_server_trial_info>;

  @s2c(calls) static rpc_client_trial_info(info: TrialInfo): void {
    TrialPto.trialInfo = info;
    EventManager.Instance.emit(EventConfig.TRIAL_INFO_UPDATE);
  }
}
