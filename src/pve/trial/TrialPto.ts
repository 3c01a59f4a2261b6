/*
 * Holds the server's record of the trial and decides whether a fight may start. The record is
 * asked for among the first requests and again when a spent try comes back; each answer replaces
 * it, tells the views and sets the next time to ask.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { showTips } from "@/foundation/view/habits";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type TrialInfo } from "./protocol";

/**
 * Gives the first reason against a fight, or an empty text when there is none. A finished ladder
 * comes before the tries, so nobody is told to wait for a try he cannot use.
 */
function whyNot(info: TrialInfo | undefined): string {
  if (!info) return "功能未开启";
  if (info.curLevel === info.nextLevel) return "已通关全部试炼";
  if (info.tryTimes > 0) return "";
  const wait = info.recoverTime - ServerTime.now();
  // The recovery time may have passed before the server's new record arrives; then no waiting time
  // is named.
  return wait > 0 ? `挑战次数不足，${TimeUtils.CD2StrNum(wait)}后恢复1次` : "挑战次数不足";
}

/** The trial of tactics, a ladder of fights. */
export class TrialPto {
  /** How far the player has come; nothing before the server has told. */
  static trialInfo: TrialInfo | undefined;

  private static readonly recovery = new Deadline(() => TrialPto.rpc_server_trial_info());

  static {
    firstRequests.register({ rank: 7, fun: () => TrialPto.rpc_server_trial_info() });
  }

  /** Whether another fight may start; when not, the player has been told why. */
  static checkChallengeCon(): boolean {
    // The lock's reason comes first; the record is looked at only when the feature is open.
    const reason = openLock(UnLockConfig.BFSL) || whyNot(TrialPto.trialInfo);
    if (reason) showTips(reason);
    return !reason;
  }

  @c2s(calls)
  static rpc_server_trial_challenge: Send<typeof calls.rpc_server_trial_challenge>;
  @c2s(calls) static rpc_server_trial_info: Send<typeof calls.rpc_server_trial_info>;

  @s2c(calls) static rpc_client_trial_info(info: TrialInfo): void {
    TrialPto.trialInfo = info;
    EventManager.Instance.emit(EventConfig.TRIAL_INFO_UPDATE);
    TrialPto.recovery.askAt(info.recoverTime);
  }
}
