import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { parseNumbers } from "../draws/parseRecord";
import { oddsAt } from "./odds";
import { calls, type TalentFormationInfo, type TalentInfo } from "./protocol";
import type { SuitSkillRow, TalentMiscRow, TalentOddsRow, TalentPropRow, TalentRow } from "./rows";
import { TalentDrawsPto } from "./TalentDrawsPto";

export { TalentPage } from "../TalentPage";
export { OpenTalentState } from "./OpenTalentState";

const SLOTS = [0, 1, 2];

/** The talents that the player has for the generals, three for each fight type, and what the tables say of them. */
export class TalentPto {
  private static readonly _allTalentMap = new Map<string, TalentInfo>();
  private static readonly _equipTalent = new Map<number, string[]>();
  private static readonly _talentPropMap = new Map<number, Partial<Record<string, number>>>();

  /** What holds for all talents. */
  static get talentMisc(): TalentMiscRow {
    return tableRow<TalentMiscRow>(TableConfig.INFO_TALENT_MISC, 1)!;
  }

  /** The experience that completes a layer; the last one has none. */
  static getTalentLevel(layer: number): { costExp?: number } | undefined {
    return tableRow(TableConfig.INFO_TALENT_UPGRADE, layer);
  }

  /** The row of a kind of talent. */
  static getTalentTable(tfTmpId: number): TalentRow | undefined {
    return tableRow(TableConfig.INFO_TALENT_INFOMATION, tfTmpId);
  }

  /** The row of one of the player's talents. */
  static getTableOf(tid: string): TalentRow | undefined {
    return TalentPto.getTalentTable(TalentPto.getTalentInfo(tid)?.tfTmpId ?? 0);
  }

  /** A level of the skill that three talents give together. */
  static getTalentSuitSkill(level: number): SuitSkillRow | undefined {
    return tableRow(TableConfig.INFO_TALENT_SUIT_SKILL, level);
  }

  /** The odds of a draw at this potential; nothing above the highest. */
  static getTalentQua(score: number): TalentOddsRow | undefined {
    return oddsAt(score, wholeTable);
  }

  /** The attributes that are shown of a fight type, in their order. */
  static getAutoProp(fightType: number): string[] {
    return Object.entries(wholeTable<TalentPropRow>(TableConfig.INFO_TALENT_PROPS))
      .filter(([, { useFightType }]) => useFightType.includes(fightType))
      .sort(([, a], [, b]) => a.sort - b.sort)
      .map(([id]) => id);
  }

  /** A talent of the player, or nothing. */
  static getTalentInfo(tid: string): TalentInfo | undefined {
    return TalentPto._allTalentMap.get(tid);
  }

  /** The ids in the three slots of a fight type. */
  static getEquipTalents(fightType: number): string[] | undefined {
    return TalentPto._equipTalent.get(fightType);
  }

  /** The id in the slot that this talent belongs to; "" while it is empty. */
  static getRival(tid: string): string {
    const row = TalentPto.getTableOf(tid);
    return (row && TalentPto.getEquipTalents(row.fightType)?.[row.index - 1]) || "";
  }

  /** The lowest quality among a fight type's three talents, which decides their skill; 0 while a slot is empty. */
  static getBuffNum(fightType: number): number {
    return Math.min(...TalentPto.inSlots(fightType).map((talent) => talent?.qua ?? 0));
  }

  /** The sum of their levels. */
  static getLv(fightType: number): number {
    return TalentPto.inSlots(fightType).reduce((sum, talent) => sum + (talent?.lv ?? 0), 0);
  }

  /** The sum of each of their attributes. */
  static getTalentProp(fightType: number): Partial<Record<string, number>> {
    return TalentPto._talentPropMap.get(fightType) ?? {};
  }

  private static inSlots(fightType: number) {
    const tids = TalentPto.getEquipTalents(fightType) ?? [];
    return SLOTS.map((slot) => TalentPto.getTalentInfo(tids[slot]));
  }

  @s2c(calls) static rpc_client_talent_list(talents: TalentInfo[]): void {
    for (const talent of talents) TalentPto.rpc_client_talent_add(talent);
  }

  @s2c(calls) static rpc_client_talent_add(talent: TalentInfo): void {
    TalentPto._allTalentMap.set(talent.tid, talent);
  }

  @s2c(calls) static rpc_client_talent_del(tid: string): void {
    TalentPto._allTalentMap.delete(tid);
  }

  @s2c(calls) static rpc_client_talent_formation(formation: TalentFormationInfo[]): void {
    for (const { fightType, tids } of formation) TalentPto._equipTalent.set(fightType, tids);
    EventManager.Instance.emit(EventConfig.TALENT_UPDATE, TalentDrawsPto.changeTid);
  }

  @s2c(calls) static rpc_client_talent_prop(fightType: number, totals: string): void {
    TalentPto._talentPropMap.set(fightType, parseNumbers(totals));
    EventManager.Instance.emit(EventConfig.TALENT_PROP_UPDATE, fightType);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.TALENT_UPDATE]: [tid?: number];
    [EventConfig.TALENT_PROP_UPDATE]: [fightType: number];
  }
}
