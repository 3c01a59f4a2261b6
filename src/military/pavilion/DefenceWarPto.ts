import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { FightBtnStatus } from "../DefenceWarConst";
import { calls, type DefenceWarInfo } from "../protocol";
import type { AdditionRow, ChapterRow, DefenceWarRow, LayerRow } from "../rows";

export * from "../DefenceWarConst";

/** The defence pavilion, a ladder on which the player's base holds out against waves. */
export class DefenceWarPto {
  private static defenseInfo: DefenceWarInfo | undefined;
  private static propList: number[] = [];
  private static propSelectList: number[] = [];

  static {
    firstRequests.register({ rank: 10, fun: () => DefenceWarPto.rpc_server_defence_war_info() });
  }

  // ---- tables ------------------------------------------------------------------------------------------------------

  /** The measures of the ladder. */
  static InfoMisc(): DefenceWarRow {
    const row = tableRow<DefenceWarRow>(TableConfig.INFO_DEFENCE_WAR_MISC, 1);
    return row ?? { chapterLayerNum: 1, maxLayerId: 0 };
  }

  /** The wave of one layer. */
  static InfoLayer(layerId: number): LayerRow | undefined {
    return tableRow(TableConfig.INFO_DEFENCE_WAR_LAYER, layerId);
  }

  /** The rewards of one chapter. */
  static InfoChapter(cid: number): ChapterRow | undefined {
    return tableRow(TableConfig.INFO_DEFENCE_WAR_CHAPTER, cid);
  }

  /** What one addition does. */
  static InfoAddition(id: number): AdditionRow | undefined {
    return tableRow(TableConfig.INFO_DEFENCE_WAR_ATTR, id);
  }

  /** The chapter in which a slot for additions opens; slots count from 1. */
  static InfoPropUnlock(slot: number): number {
    const row = tableRow<{ unlock_chapter: number }>(TableConfig.INFO_DEFENCE_PROP_LOCK, slot);
    return row?.unlock_chapter ?? Number.POSITIVE_INFINITY;
  }

  /** A layer as every screen names it: 第2章-第5波; "-" for none. */
  static layerLabel(layerId: number): string {
    const row = DefenceWarPto.InfoLayer(layerId);
    return row ? `第${row.cid}章-第${row.layerIdx}波` : "-";
  }

  // ---- the player's climb ------------------------------------------------------------------------------------------

  /** How far the player has come; nothing before the server has told. */
  static getDefenseInfo(): DefenceWarInfo | undefined {
    return DefenceWarPto.defenseInfo;
  }

  /** The day that a fight has to name. */
  static get dayNo(): number {
    return DefenceWarPto.defenseInfo?.dayNo ?? 0;
  }

  /** The layer to fight next, or the last one when all are passed; 0 before the server has told. */
  static get curLayer(): number {
    return Math.min(DefenceWarPto.defenseInfo?.curLayerId ?? 0, DefenceWarPto.InfoMisc().maxLayerId);
  }

  /** What the player can do next; nothing before the server has told. */
  static get nextStep(): FightBtnStatus | undefined {
    const info = DefenceWarPto.defenseInfo;
    if (!info) return undefined;
    const { chapterLayerNum, maxLayerId } = DefenceWarPto.InfoMisc();
    if (DefenceWarPto.curLayer === 1 && info.maxPassLayerId >= chapterLayerNum)
      return FightBtnStatus.FastFight;
    if (info.selectPropCnt > 0) return FightBtnStatus.SelProp;
    return info.maxPassLayerId >= maxLayerId ? FightBtnStatus.PassAll : FightBtnStatus.Fight;
  }

  /** Whether a sweep or a choice of additions waits for the player. */
  static get isWaiting(): boolean {
    const step = DefenceWarPto.nextStep;
    return step === FightBtnStatus.FastFight || step === FightBtnStatus.SelProp;
  }

  /** Lights the dot while something waits. */
  static updateRedDoc(): void {
    if (!DefenceWarPto.defenseInfo || openLock(UnLockConfig.SWJG)) return;
    light(RedDotConfig.DEFENSE_PAVILION, DefenceWarPto.isWaiting);
  }

  @c2s(calls) static rpc_server_defence_war_info: Send<typeof calls.rpc_server_defence_war_info>;

  @s2c(calls) static rpc_client_defence_war_info(info: DefenceWarInfo): void {
    DefenceWarPto.defenseInfo = info;
    DefenceWarPto.updateRedDoc();
    EventManager.Instance.emit(EventConfig.DEFENSE_WAR_INFO);
  }

  @c2s(calls)
  static rpc_server_defence_war_fight: Send<typeof calls.rpc_server_defence_war_fight>;

  /** The fight itself comes by way of the battle. */
  @s2c(calls) static rpc_client_defence_war_fight(_result: number): void {}

  @c2s(calls)
  static rpc_server_defence_war_fast_fight: Send<typeof calls.rpc_server_defence_war_fast_fight>;

  @s2c(calls) static rpc_client_defence_war_fast_fight(result: number): void {
    EventManager.Instance.emit(EventConfig.DEFENSE_WAR_FAST_FIGHT, result);
  }

  // ---- additions ---------------------------------------------------------------------------------------------------

  /** The chosen additions, slot 1 first. */
  static getCurPropList(): number[] {
    return DefenceWarPto.propList;
  }

  /** The additions on offer. */
  static getPropSelectList(): number[] {
    return DefenceWarPto.propSelectList;
  }

  @s2c(calls) static rpc_client_defence_war_selected_props(additions: number[]): void {
    DefenceWarPto.propList = [...additions];
    EventManager.Instance.emit(EventConfig.DEFENSE_WAR_PROP_UPDATE);
  }

  @s2c(calls) static rpc_client_defence_war_can_select_props(additions: number[]): void {
    DefenceWarPto.propSelectList = [...additions];
    EventManager.Instance.emit(EventConfig.DEFENSE_WAR_PROP_LIST);
  }

  @c2s(calls)
  static rpc_server_defence_war_select_prop: Send<typeof calls.rpc_server_defence_war_select_prop>;

  /** `addition` is 0 after a refusal, here and in the answer to a swap. */
  @s2c(calls) static rpc_client_defence_war_select_prop(_result: number, addition: number): void {
    EventManager.Instance.emit(EventConfig.DEFENSE_WAR_SEL_PROP, addition);
  }

  @c2s(calls)
  static rpc_server_defence_war_swap_prop: Send<typeof calls.rpc_server_defence_war_swap_prop>;

  @s2c(calls) static rpc_client_defence_war_swap_prop(
    _result: number,
    _slot: number,
    addition: number,
  ): void {
    EventManager.Instance.emit(EventConfig.DEFENSE_WAR_SWAP_PROP, addition);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.DEFENSE_WAR_FAST_FIGHT]: [result: number];
    [EventConfig.DEFENSE_WAR_SEL_PROP]: [addition: number];
    [EventConfig.DEFENSE_WAR_SWAP_PROP]: [addition: number];
  }
}
