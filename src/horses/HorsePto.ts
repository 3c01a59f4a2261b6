import type { Component } from "@/engine/Component";
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerList } from "@/foundation/service/ServerList";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { keepDots } from "@/foundation/unlock/keepDots";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { firstRequests } from "@/startup/requestQueue";
import { Replies } from "@/startup/rpc/Replies";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { HorseCatchPto } from "./catch/HorseCatchPto";
import { DONE, TAMED } from "./HorseConst";
import { HorseFormationPto } from "./HorseFormationPto";
import * as dots from "./horseDots";
import { HorsePatrolPto } from "./patrol/HorsePatrolPto";
import { calls, type HorseHistoryRecord, type HorseRecord } from "./protocol";
import { skillLevel } from "./skills";
import { horseRow, misc, qualityOf, qualityRow } from "./tables";

type Calls = typeof calls;

/** The horses that the player has or ever had. */
export class HorsePto {
  /** The kinds of horses that the player has ever owned. */
  static history: HorseHistoryRecord[] = [];

  private static readonly _horseMap = new ServerList(({ hid }: HorseRecord) => hid);
  private static readonly previews = new Replies<HorseRecord>();

  /** Refreshes of the catch ground, tamed horses and fusions, in all. */
  static refreshCnt = 0;
  static accquireCnt = 0;
  static fusionCnt = 0;

  static {
    keepDots(UnLockConfig.HORSE, HorsePto.checkRed);
    FuncOpenManager.ins.whenOpened(UnLockConfig.HORSE, HorsePto.initEvents);
    const isOpen = () => !openLock(UnLockConfig.HORSE);
    firstRequests.register({ rank: 13, when: isOpen, fun: HorsePto.initEvents });
    const events = EventManager.Instance;
    events.on(EventConfig.MONTH_CARD_UPDATE, () => isOpen() && HorsePatrolPto.sendOnhook(), HorsePto);
    for (const event of [EventConfig.ITEM_INCREASE, EventConfig.ITEM_REDUCE])
      events.on(event, () => dots.checkItemDots(), HorsePto);
    events.on(EventConfig.RPC_CLIENT_ADS_INFO, () => dots.updateAdRed(), HorsePto);
  }

  /** A horse of the player, or nothing. */
  static getHorseItem(hid: string): HorseRecord | undefined {
    return HorsePto._horseMap.get(hid);
  }

  /** All horses of the player, in the order in which they came. */
  static getAllHorse(): HorseRecord[] {
    return [...HorsePto._horseMap.values()];
  }

  /** All horses of the player but those whose hid is a key of the map. */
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

  /**
   * Feed from this level to the next; −1 for a quality that horses do not have.
   * Reckoned twice: here and in standin/server/horses/horses.ts.
   */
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
    HorsePto.rpc_server_horse_preview(hid ?? "", itemId, star, lv);
    HorsePto.previews.expect(callback, owner);
  }

  @c2s(calls) static rpc_server_horse_list: Send<Calls["rpc_server_horse_list"]>;
  @c2s(calls) static rpc_server_horse_preview: Send<Calls["rpc_server_horse_preview"]>;
  /** A held button sends it again before the answer is there. */
  @c2s(calls) static rpc_server_horse_upgrade: Send<Calls["rpc_server_horse_upgrade"]>;

  @s2c(calls) static rpc_client_horse_list(horses: HorseRecord[]): void {
    HorsePto._horseMap.take(horses);
  }

  @s2c(calls) static rpc_client_horse_upgrade(result: number, hid: string): void {
    if (result !== DONE) return;
    EventManager.Instance.emit(EventConfig.HORSE_UPGRADE_BACK, hid);
    if (HorseFormationPto.formationMap.has(hid))
      EventManager.Instance.emit(EventConfig.HORSE_MAINVIEW_UPDATE);
  }

  @s2c(calls) static rpc_client_horse_preview(horse: HorseRecord): void {
    HorsePto.previews.give(horse);
  }

  @s2c(calls) static rpc_client_horse_history_info(history: HorseHistoryRecord[]): void {
    HorsePto.history = history;
    EventManager.Instance.emit(EventConfig.HORSE_HISTORY_UPTATE);
  }

  @s2c(calls) static rpc_client_horse_history_update(kind: HorseHistoryRecord): void {
    const { history } = HorsePto;
    const place = history.findIndex(({ hsTmpId }) => hsTmpId === kind.hsTmpId);
    history[place < 0 ? history.length : place] = kind;
    EventManager.Instance.emit(EventConfig.HORSE_HISTORY_UPTATE);
  }

  /** Sets the red dots anew, and the time at which the patrol is full. */
  static checkRed(): void {
    if (openLock(UnLockConfig.HORSE)) return;
    dots.checkHorseDots();
    dots.updateAdRed();
    HorsePatrolPto.calculateOnhookTime();
  }

  /** Asks for patrol and catch ground, which are not among what the server tells by itself after a login. */
  static initEvents(): void {
    HorsePatrolPto.sendOnhook();
    HorseCatchPto.rpc_server_horse_catch_info();
  }

  @s2c(calls) static rpc_client_horse_update(horses: HorseRecord[], reason: string): void {
    for (const now of horses) {
      const pre = HorsePto.getHorseItem(now.hid);
      HorsePto._horseMap.set(now.hid, now);
      if (!pre && reason === TAMED) HorseCatchPto.present(now.hid);
      if (pre && skillLevel(now) > skillLevel(pre)) ShowQueue.show(ViewConfig.HORSE_SKILL_UP, { pre, now });
      EventManager.Instance.emit(EventConfig.HORSE_ADD, now.tmpId);
    }
    EventManager.Instance.emit(
      EventConfig.HORSE_UPDATE_INFO,
      horses.map(({ hid }) => hid),
    );
    dots.checkHorseDots();
  }

  @s2c(calls) static rpc_client_horse_delete(hids: string[]): void {
    for (const hid of hids) HorsePto._horseMap.delete(hid);
    dots.checkHorseDots();
    EventManager.Instance.emit(EventConfig.HORSE_DELETE_BACK);
  }

  @s2c(calls) static rpc_client_horse_msn_info(
    refreshCnt: number,
    accquireCnt: number,
    fusionCnt: number,
  ): void {
    Object.assign(HorsePto, { refreshCnt, accquireCnt, fusionCnt });
    EventManager.Instance.emit(EventConfig.UPDATE_HORSE_MISSION);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.HORSE_UPGRADE_BACK]: [hid: string];
    [EventConfig.HORSE_ADD]: [tmpId: number];
    [EventConfig.HORSE_UPDATE_INFO]: [hids: string[]];
  }
}
