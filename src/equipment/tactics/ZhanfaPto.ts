import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { insertAndLight, light } from "@/foundation/service/light";
import { ServerList } from "@/foundation/service/ServerList";
import { numberedRows, rowReader } from "@/foundation/service/tables";
import { getFloorValue, type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type ZhanfaDrawInfo, type ZhanfaInfo, type ZhanfaSuitInfo } from "./protocol";
import type { SuitRow, ZhanfaMiscRow, ZhanfaRow } from "./rows";

/** The advertisement that gives a free research. */
export const RESEARCH_AD = 11;

/** The player's tactics: their levels, the four that are equipped, the suits and the research. */
export class ZhanfaPto {
  /** A tactic's row. */
  static readonly getZhanfaTable = rowReader<ZhanfaRow>(TableConfig.INFO_ZHANFA_ZHANFA);
  /** The row of a suit's level. */
  static readonly getZhanfaSuit = rowReader<SuitRow>(TableConfig.INFO_ZHANFA_SUIT);

  private static readonly _zhanfaMap = new ServerList(({ zfid }: ZhanfaInfo) => zfid);
  private static readonly _suitLvMap = new Map<number, number>();
  private static _equipIds: number[] = [];
  private static _cnt = 0;
  private static _totalCnt = 0;

  static {
    keepDots(UnLockConfig.ZF, () => {
      ZhanfaPto.itemUpdate([]);
      ZhanfaPto.updateFreeRed();
    });
    EventManager.Instance.on(EventConfig.ITEM_UPDATE, ZhanfaPto.itemUpdate, ZhanfaPto);
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, ZhanfaPto.updateFreeRed, ZhanfaPto);
  }

  /** The equipped tactics by fight type − 1; 0 or nothing for a free slot. */
  static get equipIds(): readonly number[] {
    return ZhanfaPto._equipIds;
  }

  /** Researches that count towards the certain red tactic. */
  static get cnt(): number {
    return ZhanfaPto._cnt;
  }

  /** All researches of the account. */
  static get totalCnt(): number {
    return ZhanfaPto._totalCnt;
  }

  /** The rules of research. */
  static get zhanfaMisc(): ZhanfaMiscRow {
    return rowReader<ZhanfaMiscRow>(TableConfig.INFO_ZHANFA_MISC)(1)!;
  }

  /** What one research costs. */
  static get drawCost(): ItemAmount {
    return rewardsToArray(ZhanfaPto.zhanfaMisc.drawCost)[0];
  }

  /** A tactic of the player, or nothing. */
  static getZhanfaInfo(zfid: number): ZhanfaInfo | undefined {
    return ZhanfaPto._zhanfaMap.get(zfid);
  }

  /** A tactic's level; 0 while it is not active. */
  static getLv(zfid: number): number {
    return ZhanfaPto.getZhanfaInfo(zfid)?.lv ?? 0;
  }

  /** The suit figure of a fight type; nothing before the server has told. */
  static getSuitLv(fightType: number): number | undefined {
    return ZhanfaPto._suitLvMap.get(fightType);
  }

  /** Path of a tactic's red dot. */
  static getZhanfaKey(zfid: number): string {
    return `${RedDotConfig.TALENT_READ}|${zfid}`;
  }

  /** Path of the red dot of a research that this item pays for. */
  static getZhanfaDrawKey(itemId: number): string {
    return `${RedDotConfig.TALENT_DRAW}|${itemId}`;
  }

  /** Researches once or five times; false when nothing was sent. */
  static zhanfaClick(count: number): boolean {
    const { id, amount } = ZhanfaPto.drawCost;
    const isPaid = ItemPto.checkItemEnough(id, count * amount, !GameConst.IS_IN_BATTLE);
    return isPaid && ZhanfaPto.rpc_server_zhanfa_draw(count);
  }

  /** Lights the dots of tactics, and of the research, that these items pay for; no items: looks at all of them. */
  static itemUpdate(itemIds: number[]): void {
    if (openLock(UnLockConfig.ZF)) return;
    const concerns = (itemId: number) => !itemIds.length || itemIds.includes(itemId);
    for (const [zfid, row] of numberedRows<ZhanfaRow>(TableConfig.INFO_ZHANFA_ZHANFA)) {
      if (!concerns(row.fragItemId)) continue;
      const lv = ZhanfaPto.getLv(zfid);
      const { cost = 0 } = getFloorValue(lv, row.upGradeInfo) ?? {};
      insertAndLight(
        ZhanfaPto.getZhanfaKey(zfid),
        lv < row.maxGrade && ItemPto.getItemCounts(row.fragItemId) >= cost,
      );
    }
    const { id, amount } = ZhanfaPto.drawCost;
    if (concerns(id)) insertAndLight(ZhanfaPto.getZhanfaDrawKey(id), ItemPto.getItemCounts(id) >= amount);
  }

  /** Lights the dot while an advertisement for a free research is left. */
  static updateFreeRed(): void {
    if (!ClientConfig.isSupportAds || openLock(UnLockConfig.ZF)) return;
    light(RedDotConfig.TALENT_DRAW, RewardAdHandler.getAdLeftPlayCnt(RESEARCH_AD) > 0);
  }

  @c2s(calls)
  static rpc_server_zhanfa_draw: Send<typeof calls.rpc_server_zhanfa_draw>;

  @c2s(calls)
  static rpc_server_zhanfa_upgrade: Send<typeof calls.rpc_server_zhanfa_upgrade>;

  @c2s(calls)
  static rpc_server_zhanfa_fmt_apply: Send<typeof calls.rpc_server_zhanfa_fmt_apply>;

  @s2c(calls) static rpc_client_zhanfa_list(tactics: ZhanfaInfo[]): void {
    ZhanfaPto._zhanfaMap.take(tactics);
    ZhanfaPto.itemUpdate([]);
    ZhanfaPto.updateFreeRed();
    EventManager.Instance.emit(EventConfig.ZHANFA_LIST);
  }

  @s2c(calls) static rpc_client_zhanfa_update(tactic: ZhanfaInfo): void {
    ZhanfaPto._zhanfaMap.set(tactic.zfid, tactic);
    // The fragments may have been taken before the level came, and the dot judged by the old level's cost.
    ZhanfaPto.itemUpdate([ZhanfaPto.getZhanfaTable(tactic.zfid)?.fragItemId ?? 0]);
    EventManager.Instance.emit(EventConfig.ZHANFA_UPDATE, tactic.zfid);
  }

  @s2c(calls) static rpc_client_zhanfa_fmt_list(equipIds: number[]): void {
    ZhanfaPto._equipIds = equipIds;
    EventManager.Instance.emit(EventConfig.ZHANFA_EQUIP);
  }

  @s2c(calls) static rpc_client_zhanfa_suit_info(suits: ZhanfaSuitInfo[]): void {
    for (const { fightType, lv } of suits) ZhanfaPto._suitLvMap.set(fightType, lv);
    EventManager.Instance.emit(EventConfig.ZHANFA_SUIT_UPDATE);
  }

  @s2c(calls) static rpc_client_zhanfa_draw_info({ cnt, totalCnt }: ZhanfaDrawInfo): void {
    ZhanfaPto._cnt = cnt;
    ZhanfaPto._totalCnt = totalCnt;
    EventManager.Instance.emit(EventConfig.ZHANFA_CNT_UPDATE);
  }

  /** The fragments come by themselves. */
  @s2c(calls) static rpc_client_zhanfa_draw(result: number, count: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.ZHANFA_DRAW_SUCCESS_MISSION, count);
  }

  /** The new level comes by itself. */
  @s2c(calls) static rpc_client_zhanfa_upgrade(): void {}

  /** The new slots come by themselves. */
  @s2c(calls) static rpc_client_zhanfa_fmt_apply(): void {}
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.ZHANFA_UPDATE]: [zfid: number];
    [EventConfig.ZHANFA_DRAW_SUCCESS_MISSION]: [count: number];
  }
}
