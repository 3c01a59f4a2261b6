import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { showTips } from "@/foundation/view/habits";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { firstRequests } from "@/startup/requestQueue";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { IDLE_AD_ID, idleFill } from "./idleIncome";
import { calls, type PveHookInfo, type PveInfo } from "./protocol";
import type { ChapterRow, RoadRow, StageRow } from "./rows";

/** The chapter road, a chain of fights, and the idle income that it brings. */
export class PvePto {
  private static _pveInfo: PveInfo | undefined;
  private static _pveHookInfo: PveHookInfo | undefined;
  private static loopFlag = false;
  private static isHandedOut = false;

  static {
    firstRequests.register({ rank: 1, fun: () => PvePto.rpc_server_pve_info() });
    keepDots(UnLockConfig.GJ, () => {
      PvePto.onhookLoop();
      PvePto.updateFreeRed();
    });
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, PvePto.updateFreeRed, PvePto);
    FeatureLinks.hasIdleIncome = () => Boolean(PvePto._pveInfo?.isHook);
  }

  // ---- the road ----------------------------------------------------------------------------------------------------

  /** How far the player has come; nothing before the server has told. */
  static get pveInfo(): PveInfo | undefined {
    return PvePto._pveInfo;
  }

  /** What holds for the whole road. */
  static get pveMiscInfo(): RoadRow {
    return tableRow<RoadRow>(TableConfig.INFO_PASS_MISC, 1)!;
  }

  /** The last stage that the player has cleared; 0 for none. */
  static get pvePassId(): number {
    const { curId = 0, curStar = 0 } = PvePto._pveInfo ?? {};
    const row = PvePto.getPassTable(curId);
    if (!row) return 0;
    return curStar >= row.pass_star ? curId : curId - 1;
  }

  /** The stage to fight next; the last one when the road is behind the player. */
  static get nowPassId(): number {
    const { pvePassId } = PvePto;
    return PvePto.getPassTable(pvePassId + 1) ? pvePassId + 1 : pvePassId;
  }

  /** Whether the last stage of the road is cleared. */
  static get isRoadCleared(): boolean {
    return PvePto.pvePassId === PvePto.pveMiscInfo.max_lv;
  }

  /** The first stage whose chapter reward has not been taken, and whether it may be; nothing when all are taken. */
  static get nextChapterReward(): { stageId: number; canTake: boolean } | undefined {
    const taken = PvePto._pveInfo?.takenLevelExtra ?? [];
    const [stageId] = stages().find(([id, row]) => row.extraReward && !taken.includes(id)) ?? [];
    return stageId ? { stageId, canTake: stageId <= PvePto.pvePassId } : undefined;
  }

  /** A stage's row of the design table, or nothing. */
  static getPassTable(stageId: number): StageRow | undefined {
    return tableRow<StageRow>(TableConfig.INFO_PASS, stageId);
  }

  /** A chapter's row of the design table, or nothing. */
  static getChapterTable(chapter: number): ChapterRow | undefined {
    return tableRow<ChapterRow>(TableConfig.INFO_PASS_CHAPTER, chapter);
  }

  /** The stages of a chapter in their order. */
  static getChapterAllPass(chapter: number): (StageRow & { id: number })[] {
    return stages().flatMap(([id, row]) => (row.cid === chapter ? { ...row, id } : []));
  }

  @c2s(calls) static rpc_server_pve_info: Send<typeof calls.rpc_server_pve_info>;
  @c2s(calls) static rpc_server_pve_trigger_event: Send<typeof calls.rpc_server_pve_trigger_event>;
  @c2s(calls)
  static rpc_server_pve_start_fight: Send<typeof calls.rpc_server_pve_start_fight>;
  @c2s(calls)
  static rpc_server_pve_take_level_extra_reward: Send<typeof calls.rpc_server_pve_take_level_extra_reward>;

  @s2c(calls) static rpc_client_pve_info(info: PveInfo): void {
    PvePto._pveInfo = { ...info, curId: info.curId || PvePto.pveMiscInfo.min_lv };
    const waits = PvePto.nextChapterReward?.canTake ?? false;
    light(RedDotConfig.CHAPTER, waits);
    EventManager.Instance.emit(EventConfig.PASS_UPDATE);
  }

  /** What has been taken is told by the next record of the road. */
  @s2c(calls) static rpc_client_pve_take_level_extra_reward(): void {}

  // ---- the idle income ---------------------------------------------------------------------------------------------

  /** What has gathered; nothing before the server has told. */
  static get pveHookInfo(): PveHookInfo | undefined {
    return PvePto._pveHookInfo;
  }

  /** Quick purchases left today. */
  static get quickHookLeft(): number {
    return PvePto.pveMiscInfo.max_buy_quick_hook - (PvePto._pveHookInfo?.quickHookTime ?? 0);
  }

  /** Lets the next record count for the missions as one that hands the income out. */
  static set rewardFlag(isHandedOut: boolean) {
    PvePto.isHandedOut = isHandedOut;
  }

  /** Takes the income that has gathered; false, with a tip, when there is none. */
  static getOnhookAward(): boolean {
    if (!PvePto._pveHookInfo?.rewards.length) {
      showTips("没有奖励可领取");
      return false;
    }
    PvePto.rpc_server_pve_take_hook_reward();
    return true;
  }

  /** Buys some hours of income at once; false while a purchase is on its way. */
  static rpcServerPveQuickHook(): boolean {
    return PvePto.rpc_server_pve_quick_hook();
  }

  /** Watches from now on whether the idle income is full. */
  static onhookLoop(): void {
    if (PvePto.loopFlag || openLock(UnLockConfig.GJ)) return;
    PvePto.loopFlag = true;
    GlobalSchedule.Instance.schedule(PvePto.hookTime, 1);
  }

  /** Lights the dot while the idle income is full. */
  static hookTime(): void {
    if (!PvePto._pveHookInfo) return;
    const isFull = idleFill(PvePto._pveHookInfo, ServerTime.now()) === 1;
    light(RedDotConfig.RES_HOOK, isFull);
  }

  /** Lights the dot while the day's advertisement for idle income is left. */
  static updateFreeRed(): void {
    if (!ClientConfig.isSupportAds || openLock(UnLockConfig.GJ)) return;
    const isLeft = RewardAdHandler.getAdLeftPlayCnt(IDLE_AD_ID) > 0;
    light(RedDotConfig.PASS_FREE, isLeft);
  }

  @c2s(calls) static rpc_server_pve_hook_info: Send<typeof calls.rpc_server_pve_hook_info>;
  @c2s(calls)
  static rpc_server_pve_take_hook_reward: Send<typeof calls.rpc_server_pve_take_hook_reward>;
  @c2s(calls)
  static rpc_server_pve_quick_hook: Send<typeof calls.rpc_server_pve_quick_hook>;

  @s2c(calls) static rpc_client_pve_hook_info(info: PveHookInfo): void {
    const before = PvePto._pveHookInfo ?? info;
    const hasTaken = PendingCall.answeredArgs(PvePto.rpc_server_pve_take_hook_reward);
    const hasBought = PendingCall.answeredArgs(PvePto.rpc_server_pve_quick_hook);
    const isHandedOut = PvePto.isHandedOut;

    PvePto.rewardFlag = false;
    PvePto.updateFreeRed();
    PvePto._pveHookInfo = info;
    EventManager.Instance.emit(EventConfig.PASS_HOOK_UPDATE);
    if (isHandedOut) EventManager.Instance.emit(EventConfig.PASS_REWARD_MISSION);
    else if (hasTaken) PvePto.conclude(EventConfig.PASS_REWARD_MISSION, isTaken, before);
    if (hasBought) PvePto.conclude(EventConfig.PASS_QUICK_REWARD_MISSION, isBought, before);
    if (info.onHookTs > 0) PvePto.onhookLoop();
  }

  /**
   * Counts what the player has ordered for the missions, if the record shows it as done. A record without a change is a
   * refusal, or that of a new day, which has come before the answer: only the one after it is certain.
   */
  private static conclude(mission: EventWith<[]>, isDone: Change, before: PveHookInfo, isCertain = false) {
    const now = PvePto._pveHookInfo ?? before;
    if (isDone(before, now)) EventManager.Instance.emit(mission);
    else if (isCertain) showTips("征收失败");
    else {
      PvePto.rpc_server_pve_hook_info();
      PendingCall.afterLast(() => PvePto.conclude(mission, isDone, now, true));
    }
  }
}

type Change = (before: PveHookInfo, now: PveHookInfo) => boolean;
const isTaken: Change = (before, now) => !now.rewards.length || now.onHookTs > before.onHookTs;
const isBought: Change = (before, now) => now.quickHookTime > before.quickHookTime;

function stages(): [id: number, row: StageRow][] {
  const rows = wholeTable<StageRow>(TableConfig.INFO_PASS);
  return Object.entries(rows).map(([id, row]) => [Number(id), row]);
}
