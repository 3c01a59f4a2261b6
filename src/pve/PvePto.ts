/*
 * Keeps the player's progress and idle income as the server last told them, and sets two red dots
 * from them. The dot for full income is worked out by a check that runs each second, begun either
 * when GJ opens or when idle income with a start time arrives. The dot for the advertisement is
 * set on events instead: the opening of GJ, new idle income and new advertisement counts.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type PveHookInfo, type PveInfo } from "./protocol";

/** The advertisement that gives some hours of idle income. */
const AD_ID = 10;
/**
 * Seconds in an hour: maxHookTime is in hours, while server time is in seconds.
 */
const HOUR = 3600;

/** The chapter road, a chain of fights, and the idle income that it brings. */
export class PvePto {
  private static _pveInfo: PveInfo | undefined;
  private static _pveHookInfo: PveHookInfo | undefined;
  private static _isLooping = false;

  static {
    firstRequests.register({ rank: 1, fun: () => PvePto.rpc_server_pve_info() });
    FuncOpenManager.ins.whenOpened(UnLockConfig.GJ, () => {
      PvePto.onhookLoop();
      PvePto.updateFreeRed();
    });
    // The function reads the stored info at each call, so it follows later answers. Before the
    // first answer it gives false.
    FeatureLinks.hasIdleIncome = () => PvePto._pveInfo?.isHook === 1;
  }

  /** How far the player has come; nothing before the server has told. */
  static get pveInfo(): PveInfo | undefined {
    return PvePto._pveInfo;
  }

  /** Watches from now on whether the idle income is full. */
  static onhookLoop(): void {
    // The flag keeps a second timer from being started, since both the unlocking and every hook
    // info may call this. While GJ is locked the flag stays false, so a later call can still
    // begin.
    if (PvePto._isLooping || openLock(UnLockConfig.GJ)) return;
    PvePto._isLooping = true;
    GlobalSchedule.Instance.schedule(PvePto.hookTime, 1);
  }

  /** Lights the dot while the day's advertisement for idle income is left. */
  static updateFreeRed(): void {
    // Without advertisements, or while GJ is locked, the dot is left untouched rather than
    // cleared.
    if (!ClientConfig.isSupportAds || openLock(UnLockConfig.GJ)) return;
    const isLeft = RewardAdHandler.getAdLeftPlayCnt(AD_ID) > 0;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.PASS_FREE, Number(isLeft));
  }

  private static hookTime() {
    // The loop can begin at the unlocking, before any hook info has come; until then a tick
    // changes nothing.
    if (!PvePto._pveHookInfo) return;
    const { onHookTs, maxHookTime } = PvePto._pveHookInfo;
    // With maxHookTime 8 and onHookTs 1000, the income is full from 1000 + 8 * 3600 = 29800 on,
    // that second included.
    const isFull = ServerTime.now() - onHookTs >= maxHookTime * HOUR;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.RES_HOOK, Number(isFull));
  }

  @c2s(calls) static rpc_server_pve_info: Send<typeof calls.rpc_server_pve_info>;

  @s2c(calls) static rpc_client_pve_info(info: PveInfo): void {
    PvePto._pveInfo = info;
    EventManager.Instance.emit(EventConfig.PASS_UPDATE);
  }

  @s2c(calls) static rpc_client_pve_hook_info(info: PveHookInfo): void {
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, PvePto.updateFreeRed, PvePto);
    PvePto.updateFreeRed();
    PvePto._pveHookInfo = info;
    EventManager.Instance.emit(EventConfig.PASS_HOOK_UPDATE);
    // A start time of 0 does not begin the loop from here.
    if (info.onHookTs > 0) PvePto.onhookLoop();
  }
}
