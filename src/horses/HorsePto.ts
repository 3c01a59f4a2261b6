import type { Component } from "@/engine/Component";
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { Questions } from "@/foundation/service/Questions";
import { ServerTime } from "@/foundation/service/ServerTime";
import { getInt64 } from "@/foundation/text/NumberText";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { Stage } from "@/foundation/unlock/Stage";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { c2s, c2sOnce, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send, SendOnce } from "@/startup/rpc/vocabulary";
import { DONE, NEW_LIST, TAMED } from "./HorseConst";
import * as dots from "./horseDots";
import { waitingIncome } from "./patrol/patrolRules";
import {
  type CatchSetting,
  calls,
  type HookPlaces,
  type HookReward,
  type HorseHistoryRecord,
  type HorseRecord,
} from "./protocol";
import { skillLevel } from "./skills";
import { horseRow, misc, qualityOf, qualityRow } from "./tables";

/** The horses on offer on the catch ground, and the one that the player wishes for. */
export interface HorseCatchInfo {
  /** 0 for none. */
  wishTmpId: number;
  /** Orange horses to come before the wished one. */
  wishTrigLeft: number;
  /** Free refreshes used, and paid ones that count towards a sure orange horse. */
  freeCnt: number;
  paiedCnt: number;
  /** A horse has a `hid` once it is tamed. */
  hList: HorseRecord[];
}

/** A horse before and after it has grown. */
export interface HorseChange {
  pre: HorseRecord;
  now: HorseRecord;
}

type Calls = typeof calls;

const emit = (event: string, ...args: unknown[]) => EventManager.Instance.emit(event, ...args);

/** The player's horses: who rides which, the bag, the patrol and the catch ground. */
export class HorsePto {
  /** Slots of the bag that were bought. */
  static extSize = 0;
  /** The kinds of horses that the player has ever owned. */
  static history: HorseHistoryRecord[] = [];
  /** Refreshes of the catch ground, tamed horses and fusions, in all. */
  static refreshCnt = 0;
  static accquireCnt = 0;
  static fusionCnt = 0;
  /** The places on patrol, and the income that the server has put aside; nothing before it has told. */
  static hookInfo: HookPlaces[] | undefined;
  static hookRewards: HookReward[] | undefined;
  /** Feed collected towards the patrol's extra reward. */
  static curDrawedCnt = 0;
  /** The catch ground and its settings; nothing before the server has told. */
  static catchInfo: HorseCatchInfo | undefined;
  static catchSetting: CatchSetting | undefined;

  private static readonly _horseMap = new Map<string, HorseRecord>();
  private static _formationList: string[] | undefined;
  private static readonly _previews = new Questions<HorseRecord>();
  /** The locks that the server has been asked for. */
  private static _locking: Pick<HorseRecord, "hid" | "lockSkills"> | undefined;
  /** When the patrol can hold no more. */
  private static readonly _full = new Deadline(() => HorsePto.sendOnhook());

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.HORSE, () => {
      HorsePto.checkRed();
      HorsePto.initEvents();
    });
  }

  /** Sets the red dots anew, and the time at which the patrol is full. */
  static checkRed(): void {
    if (openLock(UnLockConfig.HORSE)) return;
    dots.checkHorseDots();
    HorsePto.calculateOnhookTime();
  }

  /** Begins to follow items, month card and advertisements, and asks for patrol and catch ground. */
  static initEvents(): void {
    EventManager.Instance.on(EventConfig.MONTH_CARD_UPDATE, HorsePto.sendOnhook, HorsePto);
    EventManager.Instance.on(EventConfig.ITEM_INCREASE, dots.checkItemDots, HorsePto);
    EventManager.Instance.on(EventConfig.ITEM_REDUCE, dots.checkItemDots, HorsePto);
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, dots.updateAdRed, HorsePto);
    dots.updateAdRed();
    HorsePto.sendOnhook();
    HorsePto.rpc_server_horse_catch_info();
  }

  // ---- the horses --------------------------------------------------------------------------------------------------

  /** A horse of the player, or nothing. */
  static getHorseItem(hid: string): HorseRecord | undefined {
    return HorsePto._horseMap.get(hid);
  }

  /** All horses of the player, in the order in which they came. */
  static getAllHorse(): HorseRecord[] {
    return [...HorsePto._horseMap.values()];
  }

  /** The same without those whose hid is a key of the map. */
  static getHorseList(exclude?: ReadonlyMap<string, unknown>): HorseRecord[] {
    return HorsePto.getAllHorse().filter(({ hid }) => !exclude?.has(hid));
  }

  /** What is remembered of a kind of horse; nothing when the player has never owned one. */
  static getHistoryHorse(tmpId: number): HorseHistoryRecord | undefined {
    return HorsePto.history.find(({ hsTmpId }) => hsTmpId === tmpId);
  }

  /** A kind's row of the design table, and the numbers of the whole feature. */
  static readonly getHorseTmp = horseRow;
  static readonly getMisc = misc;

  /** The highest level of a horse. */
  static getMaxLv(): number {
    return misc().maxLv;
  }

  /** Feed from this level to the next; −1 for a quality that horses do not have. */
  static getGradeCost(lv: number, quality: number): number {
    const row = qualityRow(quality);
    return row ? lv * row.costGrowth : -1;
  }

  /** Orders horses by quality, then by level, the highest first. */
  static dosort(a: HorseRecord, b: HorseRecord): number {
    return qualityOf(b) - qualityOf(a) || b.lv - a.lv;
  }

  /** Asks what a horse would be like; the answer is dropped when the owner is gone by then. */
  static getHorseInfo(
    hid: string | undefined,
    itemId: number,
    star: number,
    lv: number,
    callback: (horse: HorseRecord) => void,
    owner?: Component,
  ): void {
    HorsePto._previews.add(itemId, callback, owner);
    HorsePto.rpc_server_horse_preview(hid ?? "", itemId, star, lv);
  }

  @c2s(calls) static rpc_server_horse_list: Send<Calls["rpc_server_horse_list"]>;
  @c2s(calls) static rpc_server_horse_preview: Send<Calls["rpc_server_horse_preview"]>;
  /** A held button sends it again before the answer is there. */
  @c2s(calls) static rpc_server_horse_upgrade: Send<Calls["rpc_server_horse_upgrade"]>;

  @s2c(calls) static rpc_client_horse_list(horses: HorseRecord[]): void {
    for (const horse of horses) HorsePto._horseMap.set(horse.hid, horse);
  }

  @s2c(calls) static rpc_client_horse_update(horses: HorseRecord[], reason: string): void {
    for (const now of horses) {
      const pre = HorsePto.getHorseItem(now.hid);
      HorsePto._horseMap.set(now.hid, now);
      if (!pre && reason === TAMED) HorsePto.present(now.hid);
      if (pre && skillLevel(now) > skillLevel(pre))
        Stage.views.showView(ViewConfig.HORSE_SKILL_UP, { pre, now });
      emit(EventConfig.HORSE_ADD, now.tmpId);
    }
    emit(
      EventConfig.HORSE_UPDATE_INFO,
      horses.map(({ hid }) => hid),
    );
    dots.checkHorseDots();
  }

  @s2c(calls) static rpc_client_horse_delete(hids: string[]): void {
    for (const hid of hids) HorsePto._horseMap.delete(hid);
    dots.checkHorseDots();
    emit(EventConfig.HORSE_DELETE_BACK);
  }

  @s2c(calls) static rpc_client_horse_upgrade(result: number, hid: string): void {
    if (result !== DONE) return;
    emit(EventConfig.HORSE_UPGRADE_BACK, hid);
    if (HorsePto.formationMap.has(hid)) emit(EventConfig.HORSE_MAINVIEW_UPDATE);
  }

  @s2c(calls) static rpc_client_horse_preview(horse: HorseRecord): void {
    HorsePto._previews.answer(horseRow(horse.tmpId)?.itemId ?? 0, horse);
  }

  @s2c(calls) static rpc_client_horse_history_info(history: HorseHistoryRecord[]): void {
    HorsePto.history = history;
    emit(EventConfig.HORSE_HISTORY_UPTATE);
  }

  @s2c(calls) static rpc_client_horse_history_update(kind: HorseHistoryRecord): void {
    const { history } = HorsePto;
    const place = history.findIndex(({ hsTmpId }) => hsTmpId === kind.hsTmpId);
    history[place < 0 ? history.length : place] = kind;
    emit(EventConfig.HORSE_HISTORY_UPTATE);
  }

  @s2c(calls) static rpc_client_horse_msn_info(
    refreshCnt: number,
    accquireCnt: number,
    fusionCnt: number,
  ): void {
    Object.assign(HorsePto, { refreshCnt, accquireCnt, fusionCnt });
    emit(EventConfig.UPDATE_HORSE_MISSION);
  }

  // ---- the formation -----------------------------------------------------------------------------------------------

  /** The horse of each fight type's general, "" for none; nothing before the server has told. */
  static getFormation(): string[] | undefined {
    return HorsePto._formationList;
  }

  /** The horse in this slot, "" for none. */
  static getFormationHid(fightType: number): string {
    return HorsePto._formationList?.[fightType - 1] ?? "";
  }

  /** A ridden horse's hid → its slot, 1 to 4. */
  static get formationMap(): Map<string, number> {
    return new Map(HorsePto._formationList?.flatMap((hid, i) => (hid ? [[hid, i + 1] as const] : [])));
  }

  /** A ridden kind of horse → the hid of the one that is ridden. */
  static get formationTmpIdMap(): Map<number, string> {
    const ridden = HorsePto._formationList?.flatMap((hid) => HorsePto.getHorseItem(hid) ?? []);
    return new Map(ridden?.map(({ tmpId, hid }) => [tmpId, hid]));
  }

  @c2sOnce(calls, "rpc_client_horse_apply") static rpc_server_horse_apply: SendOnce<
    Calls["rpc_server_horse_apply"]
  >;

  @s2c(calls) static rpc_client_horse_formation(hids: string[]): void {
    const isFirst = !HorsePto._formationList;
    HorsePto._formationList = hids;
    emit(EventConfig.HORSE_MAINVIEW_UPDATE);
    emit(EventConfig.HORSE_APPLY_UPDATE);
    if (isFirst && !openLock(UnLockConfig.HORSE)) HorsePto.initEvents();
    dots.checkHorseDots();
  }

  @s2c(calls) static rpc_client_horse_apply(result: number, fightType: number, hid: string): void {
    if (result === DONE) emit(EventConfig.HORSE_APPLY_BACK, fightType, hid);
  }

  // ---- bag, release and fusion -------------------------------------------------------------------------------------

  /** Slots of the bag; ridden horses and those on patrol take one, too. */
  static get capacity(): number {
    return misc().initSlotCnt + HorsePto.extSize;
  }

  /** Whether there is no room for another horse. */
  static isBagFulled(): boolean {
    return HorsePto._horseMap.size >= HorsePto.capacity;
  }

  /** The horses of this quality that nobody rides; 0 is any quality. */
  static getBreakList(quality: number): HorseRecord[] {
    return HorsePto.getHorseList(HorsePto.formationMap).filter(
      (horse) => !quality || qualityOf(horse) === quality,
    );
  }

  /** The horses that could be fused into this ridden one. */
  static getFusionList(hid: string): HorseRecord[] {
    const main = HorsePto.getHorseItem(hid);
    return HorsePto.getBreakList(0).filter(({ tmpId }) => tmpId === main?.tmpId);
  }

  /** The horses of a kind that nobody rides, the strongest first. */
  static getListByTmpId(tmpId: number): HorseRecord[] {
    const horses = HorsePto.getBreakList(0).filter((horse) => horse.tmpId === tmpId);
    return horses.sort((a, b) => getInt64(b.force) - getInt64(a.force));
  }

  /** Asks to keep exactly these passive skills of a horse in fusions; its record has them once the server agrees. */
  static lockSkills(hid: string, lockSkills: string[]): void {
    if (HorsePto.rpc_server_horse_lock_skill(hid, lockSkills)) HorsePto._locking = { hid, lockSkills };
  }

  @c2sOnce(calls, "rpc_client_horse_pack_size_upgrade")
  static rpc_server_horse_pack_size_upgrade: SendOnce<Calls["rpc_server_horse_pack_size_upgrade"]>;
  @c2sOnce(calls, "rpc_client_horse_break") static rpc_server_horse_break: SendOnce<
    Calls["rpc_server_horse_break"]
  >;
  @c2sOnce(calls, "rpc_client_horse_fusion")
  static rpc_server_horse_fusion: SendOnce<Calls["rpc_server_horse_fusion"]>;
  @c2sOnce(calls, "rpc_client_horse_lock_skill")
  static rpc_server_horse_lock_skill: SendOnce<Calls["rpc_server_horse_lock_skill"]>;

  @s2c(calls) static rpc_client_horse_pack_size(extSize: number): void {
    HorsePto.extSize = extSize;
    emit(EventConfig.HORSE_PACK_SIZE_UPDATE);
    dots.checkCatchRed();
  }

  @s2c(calls) static rpc_client_horse_pack_size_upgrade(result: number): void {
    if (result === DONE) Stage.tips.showTips("解锁成功");
  }

  @s2c(calls) static rpc_client_horse_break(result: number): void {
    if (result === DONE) emit(EventConfig.HORSE_BREAK_BACK);
  }

  /** The new record is stored by the update that follows. */
  @s2c(calls) static rpc_client_horse_fusion(result: number, now: HorseRecord): void {
    if (result !== DONE) return;
    emit(EventConfig.HORSE_FUSION_BACK);
    Stage.views.showView(ViewConfig.HORSE_FUSION_RESULT, { pre: HorsePto.getHorseItem(now.hid) ?? now, now });
  }

  @s2c(calls) static rpc_client_horse_lock_skill(result: number): void {
    const { hid = "", lockSkills = [] } = HorsePto._locking ?? {};
    HorsePto._locking = undefined;
    if (result !== DONE) return;
    const horse = HorsePto.getHorseItem(hid);
    if (horse) horse.lockSkills = lockSkills;
    emit(EventConfig.HORSE_LOCK_SKILL_BACK);
  }

  // ---- the patrol --------------------------------------------------------------------------------------------------

  /** The horses on patrol, and all others. */
  static getOnHookList(): [onPatrol: HorseRecord[], idle: HorseRecord[]] {
    const all = HorsePto.getAllHorse();
    return [all.filter(({ hookTs }) => hookTs > 0), all.filter(({ hookTs }) => hookTs <= 0)];
  }

  /** The horses that are neither on patrol nor ridden. */
  static getFressList(): HorseRecord[] {
    return HorsePto.getBreakList(0).filter(({ hookTs }) => hookTs <= 0);
  }

  /** The first horse of the highest quality among those that are not on patrol. */
  static get highQuaIdleHorse(): HorseRecord | undefined {
    return HorsePto.getOnHookList()[1].sort((a, b) => qualityOf(b) - qualityOf(a))[0];
  }

  /** Whether this horse holds a place on patrol. */
  static isOnPatrol(hid: string): boolean {
    return HorsePto.hookInfo?.some(({ hids }) => hids.includes(hid)) ?? false;
  }

  /** Asks how the patrol stands. */
  static sendOnhook(): void {
    HorsePto.rpc_server_horse_hook_info();
  }

  /** Sets the dot of a full patrol, or asks the server again at the time by which it must be full. */
  static calculateOnhookTime(): void {
    HorsePto._full.cancel();
    dots.checkOnHookRewardRed();
    const { income, cap, rate } = waitingIncome();
    if (income >= cap || !rate) return;
    HorsePto._full.at(ServerTime.now() + Math.ceil((cap - income) / rate) * misc().hookIncomeRate);
  }

  @c2s(calls) static rpc_server_horse_hook_info: Send<Calls["rpc_server_horse_hook_info"]>;
  /** Filling all places at once sends several of these two. */
  @c2s(calls) static rpc_server_horse_on_hook: Send<Calls["rpc_server_horse_on_hook"]>;
  @c2s(calls) static rpc_server_horse_hook_switch: Send<Calls["rpc_server_horse_hook_switch"]>;
  @c2sOnce(calls, "rpc_client_horse_get_hook_reward")
  static rpc_server_horse_get_hook_reward: SendOnce<Calls["rpc_server_horse_get_hook_reward"]>;
  @c2sOnce(calls, "rpc_client_horse_extend_hook_slot")
  static rpc_server_horse_extend_hook_slot: SendOnce<Calls["rpc_server_horse_extend_hook_slot"]>;

  @s2c(calls) static rpc_client_horse_on_hook_info(kinds: HookPlaces[], curDrawedCnt: number): void {
    HorsePto.hookInfo = kinds;
    HorsePto.curDrawedCnt = curDrawedCnt;
    emit(EventConfig.HORSE_ONHOOK_UPDATE);
    dots.checkOnHookReplaceRed();
  }

  @s2c(calls) static rpc_client_horse_on_hook_reward(rewards: HookReward[]): void {
    HorsePto.hookRewards = rewards;
    emit(EventConfig.HORSE_ONHOOK_REWARD_UPDATE);
    HorsePto.calculateOnhookTime();
  }

  @s2c(calls) static rpc_client_horse_on_hook(result: number): void {
    if (result !== DONE) return;
    HorsePto.sendOnhook();
    emit(EventConfig.HORSE_ONHOOK_UPDATE_LIST);
  }

  @s2c(calls) static rpc_client_horse_hook_switch(result: number): void {
    if (result === DONE) emit(EventConfig.HORSE_ONHOOK_UPDATE_LIST);
  }

  @s2c(calls) static rpc_client_horse_get_hook_reward(result: number): void {
    if (result !== DONE) {
      Stage.tips.showTips("当前暂无收益");
      return;
    }
    HorsePto.hookRewards = [];
    emit(EventConfig.HORSE_ONHOOK_GET_REWARD);
  }

  @s2c(calls) static rpc_client_horse_extend_hook_slot(result: number): void {
    if (result === DONE) Stage.tips.showTips("购买成功");
  }

  // ---- the catch ground --------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_horse_catch_info: Send<Calls["rpc_server_horse_catch_info"]>;
  @c2s(calls) static rpc_server_horse_catch_set: Send<Calls["rpc_server_horse_catch_set"]>;
  @c2sOnce(calls, "rpc_client_horse_catch") static rpc_server_horse_catch: SendOnce<
    Calls["rpc_server_horse_catch"]
  >;
  @c2sOnce(calls, "rpc_client_horse_accquire")
  static rpc_server_horse_accquire: SendOnce<Calls["rpc_server_horse_accquire"]>;
  @c2sOnce(calls, "rpc_client_horse_catch_list_refresh")
  static rpc_server_horse_catch_list_refresh: SendOnce<Calls["rpc_server_horse_catch_list_refresh"]>;

  @s2c(calls) static rpc_client_horse_catch_info(
    wishTmpId: number,
    wishTrigLeft: number,
    freeCnt: number,
    paiedCnt: number,
    listUpdate: number,
    horses: HorseRecord[],
  ): void {
    const hList = listUpdate === NEW_LIST ? horses : (HorsePto.catchInfo?.hList ?? []);
    HorsePto.catchInfo = { wishTmpId, wishTrigLeft, freeCnt, paiedCnt, hList };
    dots.checkCatchRed();
    emit(EventConfig.HORSE_CATCH_INFO);
  }

  @s2c(calls) static rpc_client_horse_catch_setting(setting: CatchSetting): void {
    HorsePto.catchSetting = setting;
    emit(EventConfig.HORSE_CATCH_SETTING);
  }

  @s2c(calls) static rpc_client_horse_catch_list_refresh(result: number): void {
    if (result === DONE) emit(EventConfig.HORSE_REFRESH_BACK_MISSION);
  }

  @s2c(calls) static rpc_client_horse_accquire(result: number): void {
    if (result === DONE) emit(EventConfig.HORSE_ACCQUIRE_BACK);
  }

  @s2c(calls) static rpc_client_horse_catch_set(result: number): void {
    if (result !== DONE) return;
    Stage.tips.showTips("设置成功");
    Stage.views.closeView(ViewConfig.HORSE_WISH);
  }

  @s2c(calls) static rpc_client_horse_catch(result: number, count: number, hid: string): void {
    if (result !== DONE) return;
    HorsePto.present(hid);
    emit(EventConfig.HORSE_CATCH_SUCCESS_MISSION, count);
  }

  /** Shows a new horse, after those that the player is looking at. */
  private static present(hid: string) {
    const entry = ViewConfig.HORSE_GET;
    if (Stage.views.isOpen(entry.viewName) && !entry.closing) emit(EventConfig.HORSE_CATCH_SUCCESS, [hid]);
    else Stage.views.showView(entry, [hid]);
  }
}
