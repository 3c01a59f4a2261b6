import type { Component } from "@/engine/Component";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { Questions } from "@/foundation/service/Questions";
import { ServerList } from "@/foundation/service/ServerList";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { DONE } from "./HorseConst";
import { calls, type HorseHistoryRecord, type HorseRecord } from "./protocol";
import { horseRow, misc, qualityOf, qualityRow } from "./tables";

type Calls = typeof calls;

/** The horses that the player has or ever had, and who rides which; reached as `HorsePto`. */
export class HorseHerd {
  /** The kinds of horses that the player has ever owned. */
  static history: HorseHistoryRecord[] = [];

  protected static readonly _horseMap = new ServerList(({ hid }: HorseRecord) => hid);
  protected static _formationList: string[] | undefined;
  private static readonly _previews = new Questions<HorseRecord>();

  static {
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, HorseHerd.onDisconnect, HorseHerd);
  }

  private static onDisconnect() {
    HorseHerd._previews.clear();
  }

  /** A horse of the player, or nothing. */
  static getHorseItem(hid: string): HorseRecord | undefined {
    return HorseHerd._horseMap.get(hid);
  }

  /** All horses of the player, in the order in which they came. */
  static getAllHorse(): HorseRecord[] {
    return [...HorseHerd._horseMap.values()];
  }

  /** The same without those whose hid is a key of the map. */
  static getHorseList(exclude?: ReadonlyMap<string, unknown>): HorseRecord[] {
    return HorseHerd.getAllHorse().filter(({ hid }) => !exclude?.has(hid));
  }

  /** What is remembered of a kind of horse; nothing when the player has never owned one. */
  static getHistoryHorse(tmpId: number): HorseHistoryRecord | undefined {
    return HorseHerd.history.find(({ hsTmpId }) => hsTmpId === tmpId);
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
    HorseHerd._previews.add(itemId, callback, owner);
    HorseHerd.rpc_server_horse_preview(hid ?? "", itemId, star, lv);
  }

  @c2s(calls) static rpc_server_horse_list: Send<Calls["rpc_server_horse_list"]>;
  @c2s(calls) static rpc_server_horse_preview: Send<Calls["rpc_server_horse_preview"]>;
  /** A held button sends it again before the answer is there. */
  @c2s(calls) static rpc_server_horse_upgrade: Send<Calls["rpc_server_horse_upgrade"]>;

  @s2c(calls) static rpc_client_horse_list(horses: HorseRecord[]): void {
    HorseHerd._horseMap.take(horses);
  }

  @s2c(calls) static rpc_client_horse_upgrade(result: number, hid: string): void {
    if (result !== DONE) return;
    EventManager.Instance.emit(EventConfig.HORSE_UPGRADE_BACK, hid);
    if (HorseHerd.formationMap.has(hid)) EventManager.Instance.emit(EventConfig.HORSE_MAINVIEW_UPDATE);
  }

  @s2c(calls) static rpc_client_horse_preview(horse: HorseRecord): void {
    HorseHerd._previews.answer(horseRow(horse.tmpId)?.itemId ?? 0, horse);
  }

  @s2c(calls) static rpc_client_horse_history_info(history: HorseHistoryRecord[]): void {
    HorseHerd.history = history;
    EventManager.Instance.emit(EventConfig.HORSE_HISTORY_UPTATE);
  }

  @s2c(calls) static rpc_client_horse_history_update(kind: HorseHistoryRecord): void {
    const { history } = HorseHerd;
    const place = history.findIndex(({ hsTmpId }) => hsTmpId === kind.hsTmpId);
    history[place < 0 ? history.length : place] = kind;
    EventManager.Instance.emit(EventConfig.HORSE_HISTORY_UPTATE);
  }

  // ---- the formation -----------------------------------------------------------------------------------------------

  /** The horse of each fight type's general, "" for none; nothing before the server has told. */
  static getFormation(): string[] | undefined {
    return HorseHerd._formationList;
  }

  /** The horse in this slot, "" for none. */
  static getFormationHid(fightType: number): string {
    return HorseHerd._formationList?.[fightType - 1] ?? "";
  }

  /** A ridden horse's hid → its slot, 1 to 4. */
  static get formationMap(): Map<string, number> {
    return new Map(HorseHerd._formationList?.flatMap((hid, i) => (hid ? [[hid, i + 1] as const] : [])));
  }

  /** A ridden kind of horse → the hid of the one that is ridden. */
  static get formationTmpIdMap(): Map<number, string> {
    const ridden = HorseHerd._formationList?.flatMap((hid) => HorseHerd.getHorseItem(hid) ?? []);
    return new Map(ridden?.map(({ tmpId, hid }) => [tmpId, hid]));
  }

  @c2s(calls) static rpc_server_horse_apply: Send<Calls["rpc_server_horse_apply"]>;

  @s2c(calls) static rpc_client_horse_apply(result: number, fightType: number, hid: string): void {
    if (result === DONE) EventManager.Instance.emit(EventConfig.HORSE_APPLY_BACK, fightType, hid);
  }
}
