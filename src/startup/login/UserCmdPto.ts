import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { LoginRecords } from "@/foundation/service/LoginRecords";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { UnLockData } from "@/foundation/unlock/UnLockData";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls } from "./protocol";
import { RENEWING_TIPS, TIP_DOTS } from "./tipDots";

/** The commands of a logged-in player, and the marks that the server keeps of what the player has yet to see. */
export class UserCmdPto {
  /** Key of a mark → what the server sent for it; 0 when there is nothing new. */
  static readonly commonTipsMap = new Map<string, number>();

  private static readonly listeners = new Map<string, (isNew: boolean) => void>();

  @c2s(calls) static rpc_server_enter_scene: Send<typeof calls.rpc_server_enter_scene>;
  @c2s(calls) static rpc_server_heartbeat: Send<typeof calls.rpc_server_heartbeat>;
  @c2s(calls) static rpc_server_fightd_reserve: Send<typeof calls.rpc_server_fightd_reserve>;
  @c2s(calls) static rpc_server_common_tips_click: Send<typeof calls.rpc_server_common_tips_click>;

  @s2c(calls) static rpc_client_user_login_finish(): void {
    UserCmdPto.endLogin();
  }

  /** A login ends once: later on orders are on their way, which must not be forgotten. */
  private static endLogin() {
    if (!LoginRecords.areArriving) return;
    EventManager.Instance.emit(EventConfig.USER_LOGIN_FINISH);
    for (const key of UserCmdPto.commonTipsMap.keys()) UserCmdPto.showMark(key);
    UnLockData.catchUp();
  }

  @s2c(calls) static rpc_client_enter_scene(sceneType: number, args: number): void {
    // Whoever is let in has been told all, also by a server that does not say so.
    UserCmdPto.endLogin();
    EventManager.Instance.emit("rpc_client_enter_scene", sceneType, args);
  }

  @s2c(calls) static rpc_client_heartbeat(serverTime: number): void {
    EventManager.Instance.emit(EventConfig.HEARTBEAT_BACK, serverTime);
  }

  @s2c(calls) static rpc_client_common_tips(from: string, tips: number): void {
    UserCmdPto.commonTipsMap.set(from, tips);
    UserCmdPto.listeners.get(from)?.(tips !== 0);
    if (from === CommonTipsConfig.REC_RED && ClientConfig.isSupportPayment)
      RedDotManager.Instance.setRedPointCnt(RedDotConfig.ACTIVITY_REC, tips === 0 ? 0 : 1);
    UserCmdPto.showMark(from);
  }

  private static showMark(key: string) {
    const feature = TIP_DOTS.find(({ tip }) => tip === key)?.feature ?? RENEWING_TIPS[key];
    if (feature) UserCmdPto.redUpdate(feature);
  }

  /** Lets a feature hear of its own mark whenever the server sends it. */
  static onCommonTips(key: string, listener: (isNew: boolean) => void): void {
    UserCmdPto.listeners.set(key, listener);
  }

  /** Whether the player has yet to see what this mark stands for; yes while the server has not said anything. */
  static getTipBoolen(key: string): boolean {
    return UserCmdPto.commonTipsMap.get(key) !== 0;
  }

  /** The player has seen it. */
  static setCommonTips(key: string): void {
    UserCmdPto.commonTipsMap.set(key, 0);
    UserCmdPto.rpc_server_common_tips_click(key);
  }

  /** Sets the red dots of an open feature from the marks. */
  static redUpdate(feature: string): void {
    if (openLock(feature)) return;
    for (const { tip, dot, isOnAtFirst, isOffer } of TIP_DOTS.filter((one) => one.feature === feature)) {
      if (isOffer && !ClientConfig.isSupportPayment) continue;
      const isNew = UserCmdPto.commonTipsMap.has(tip) ? UserCmdPto.getTipBoolen(tip) : isOnAtFirst;
      RedDotManager.Instance.setRedPointCnt(dot, isNew ? 1 : 0);
    }
    if (feature === UnLockConfig.YZ) EventManager.Instance.emit(EventConfig.YZ_RED);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    rpc_client_enter_scene: [sceneType: number, args: number];
    [EventConfig.HEARTBEAT_BACK]: [serverTime: number];
  }
}
