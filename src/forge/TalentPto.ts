import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EffectType } from "@/foundation/picture/EffectManager";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { TableManager } from "@/foundation/service/TableManager";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { getInt64 } from "@/foundation/text/NumberText";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { c2s, c2sOnce, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send, SendOnce } from "@/startup/rpc/vocabulary";
import { parseNumbers } from "./draws/parseRecord";
import { Switches, type SwitchKey } from "./draws/Switches";
import type { OpenTalentState } from "./talent/OpenTalentState";
import { oddsAt } from "./talent/odds";
import {
  calls,
  type TalentDrawInfo,
  type TalentFormationInfo,
  type TalentInfo,
  type TalentSettingInfo,
  type WarTalentInfo,
} from "./talent/protocol";
import type { SuitSkillRow, TalentMiscRow, TalentOddsRow, TalentPropRow, TalentRow } from "./talent/rows";
import { TalentCycle } from "./talent/TalentCycle";

export { TalentPage } from "./TalentPage";
export { OpenTalentState } from "./talent/OpenTalentState";

const SLOTS = [0, 1, 2];

/** The talents that the player draws for the generals, three for each fight type. `TalentCycle` does the drawing. */
export class TalentPto {
  /** Whether automatic drawing has paused at a talent that the player may want. */
  static isEought = false;

  private static readonly _allTalentMap = new Map<string, TalentInfo>();
  private static readonly _equipTalent = new Map<number, string[]>();
  private static readonly _talentPropMap = new Map<number, Partial<Record<string, number>>>();
  private static _warTalentInfo: WarTalentInfo | undefined;
  private static _tSetting: TalentSettingInfo | undefined;
  private static _switches = new Switches();
  private static _changeTid: number | undefined;

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.TALENT, () => TalentPto.setBoxCnt());
  }

  // ---- tables ------------------------------------------------------------------------------------------------------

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
    return oddsAt(score, (name) => TableManager.Instance.getWholeTable(name));
  }

  /** The attributes that are shown of a fight type, in their order. */
  static getAutoProp(fightType: number): string[] {
    return Object.entries(wholeTable<TalentPropRow>(TableConfig.INFO_TALENT_PROPS))
      .filter(([, { useFightType }]) => useFightType.includes(fightType))
      .sort(([, a], [, b]) => a.sort - b.sort)
      .map(([id]) => id);
  }

  // ---- talents -----------------------------------------------------------------------------------------------------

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
    EventManager.Instance.emit(EventConfig.TALENT_UPDATE, TalentPto._changeTid);
  }

  @s2c(calls) static rpc_client_talent_prop(fightType: number, totals: string): void {
    TalentPto._talentPropMap.set(fightType, parseNumbers(totals));
    EventManager.Instance.emit(EventConfig.TALENT_PROP_UPDATE, fightType);
  }

  // ---- layer and potential -----------------------------------------------------------------------------------------

  /** Layer and potential; nothing before the server has told. */
  static get warTalentInfo(): WarTalentInfo | undefined {
    return TalentPto._warTalentInfo;
  }

  /** Lights the dots while there are stones for the potential and for a draw; with an item only the dot that it feeds. */
  static setBoxCnt(itemId?: number): void {
    if (openLock(UnLockConfig.TALENT)) return;
    const { maxScore, upScoreCost, actTalentCost } = TalentPto.talentMisc;
    const lightFor = (path: string, stone: number, isUseful = true) => {
      if (itemId !== undefined && itemId !== stone) return;
      light(path, isUseful && ItemPto.getItemCounts(stone) > 0);
    };
    lightFor(
      RedDotConfig.TALENT_LEVEL,
      upScoreCost.itemId,
      (TalentPto._warTalentInfo?.score ?? maxScore) < maxScore,
    );
    lightFor(RedDotConfig.TALENT_GET, actTalentCost);
  }

  @c2sOnce(calls, "rpc_client_talent_upscore")
  static rpc_server_talent_upscore: SendOnce<typeof calls.rpc_server_talent_upscore>;

  /** The new potential comes by itself. */
  @s2c(calls) static rpc_client_talent_upscore(_result: number): void {}

  @s2c(calls) static rpc_client_talent_info(info: WarTalentInfo): void {
    const events = EventManager.Instance;
    const before = TalentPto._warTalentInfo ?? info;
    if (info.grade > before.grade)
      for (const effect of ["tx_ui_tf_shengji_1", "tx_ui_tf_shengji_2"])
        events.emit(EventConfig.TALENT_ACT_UPDATE, effect, 1, EffectType.ACTION);
    if (info.score > before.score) events.emit(EventConfig.TALENT_UP_ACT);
    TalentPto._warTalentInfo = info;
    TalentPto.setBoxCnt();
    events.emit(EventConfig.TALENT_LEVEL_UPDATE);
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  /** Where a draw is between the stone and the decision on what it has brought. */
  static get state(): OpenTalentState {
    return TalentCycle.ins.state;
  }

  /** The drawn talents that wait for the player's decision. */
  static get retInfo(): TalentDrawInfo[] {
    return TalentCycle.ins.pile.records;
  }

  /** The first of them, or nothing. */
  static getDrawTalentId(): TalentDrawInfo | undefined {
    return TalentCycle.ins.pile.first;
  }

  /** Its talent. */
  static getDrawTalent(): TalentInfo | undefined {
    return TalentPto.getTalentInfo(TalentPto.getDrawTalentId()?.openId ?? "");
  }

  /** The kind of talent that was last swapped. */
  static get changeTid(): number | undefined {
    return TalentPto._changeTid;
  }

  /** Draws, by hand one talent; false when the sphere is not free or the player has no stone. */
  static talentClick(auto = false): boolean {
    return TalentCycle.ins.draw(auto);
  }

  /** Puts a drawn talent into its slot; false while something else is going on. */
  static changeTalent({ index, openId }: TalentDrawInfo): boolean {
    if (TalentCycle.ins.isBusy) return false;
    TalentPto._changeTid = TalentPto.getTalentInfo(openId)?.tfTmpId;
    TalentCycle.ins.pile.swap(index);
    return true;
  }

  /** Sells these drawn talents. */
  static sellTalent(indexes: number[]): void {
    TalentCycle.ins.sell(indexes);
  }

  @c2s(calls) static rpc_server_talent_draw: Send<typeof calls.rpc_server_talent_draw>;
  @c2s(calls) static rpc_server_talent_swap: Send<typeof calls.rpc_server_talent_swap>;
  @c2s(calls) static rpc_server_talent_sell: Send<typeof calls.rpc_server_talent_sell>;

  @s2c(calls) static rpc_client_talent_draw_info(drawn: TalentDrawInfo[]): void {
    TalentCycle.ins.pile.records = drawn;
  }

  @s2c(calls) static rpc_client_talent_draw(count: number, result: number): void {
    if (result !== 1) {
      TalentCycle.ins.giveUp();
      return;
    }
    TalentCycle.ins.drawn();
    EventManager.Instance.emit(EventConfig.TALENT_DRAW_SUCCESS_MISSION, count);
  }

  @s2c(calls) static rpc_client_talent_swap(drawn: TalentDrawInfo): void {
    TalentCycle.ins.swapped(drawn);
  }

  @s2c(calls) static rpc_client_talent_sell(indexes: number[], _result: number): void {
    TalentCycle.ins.sold(indexes);
  }

  // ---- drawing by itself -------------------------------------------------------------------------------------------

  /** Whether talents are drawn automatically. Only a setting starts it; false stops it. */
  static get isRepeat(): boolean {
    return TalentCycle.ins.isRepeat;
  }
  static set isRepeat(isOn: boolean) {
    TalentCycle.ins.isRepeat = isOn;
    EventManager.Instance.emit(EventConfig.TALENT_AUTO_UPDATE);
  }

  /** What is kept then; nothing while the player is not connected. */
  static get tSetting(): TalentSettingInfo | undefined {
    return TalentPto._tSetting;
  }

  /** The switches of that setting. */
  static get switches(): Switches {
    return TalentPto._switches;
  }

  /** The texts of one switch. */
  static getTick(key: SwitchKey): string[] {
    return TalentPto._switches.get(key);
  }

  /** Whether a drawn talent is good enough to ask the player; for an empty slot any is. */
  static autoTrue({ openId, fmtForce, swapForce }: TalentDrawInfo): boolean {
    const { tSetting, switches } = TalentPto;
    const [talent, row] = [TalentPto.getTalentInfo(openId), TalentPto.getTableOf(openId)];
    if (!tSetting || !talent || !row || getInt64(fmtForce) === 0) return true;
    if (talent.qua < tSetting.qua) return false;
    const isWorn = TalentPto.getRival(openId) === openId;
    if (switches.isOn("zl") && !isWorn && getInt64(fmtForce) >= getInt64(swapForce)) return false;
    return switches.grants(row.fightType, talent.props);
  }

  /** Whether any that waits is. */
  static isTalentTrue(): boolean {
    return TalentPto.retInfo.some(TalentPto.autoTrue);
  }

  /** Stores a setting; when it comes back, the drawing begins. */
  static sendTalentSetting(setting: TalentSettingInfo): void {
    TalentPto.rpc_server_talent_setting(setting);
  }

  @c2s(calls) static rpc_server_talent_setting: Send<typeof calls.rpc_server_talent_setting>;

  /** The setting itself comes apart from this. */
  @s2c(calls) static rpc_client_talent_setting(_result: number): void {}

  /** The first setting of a connection only tells what is stored. */
  @s2c(calls) static rpc_client_talent_setting_info(setting: TalentSettingInfo): void {
    const events = EventManager.Instance;
    events.on(EventConfig.GAME_NETWORK_DISCONN, TalentPto.cleanInfo, TalentPto);
    events.on(EventConfig.ITEM_COUNTS_UPDATE, TalentPto.setBoxCnt, TalentPto);
    const isStart = TalentPto._tSetting !== undefined;
    TalentPto._tSetting = { ...setting, qua: setting.qua || GeneralQuality.GREEN };
    TalentPto._switches = new Switches(setting.extra);
    // What was asked before this connection has reached nobody.
    if (isStart) TalentCycle.ins.start();
    else TalentCycle.ins.giveUp();
    events.emit(EventConfig.TALENT_SETTING_UPDATE);
    events.emit(EventConfig.TALENT_AUTO_UPDATE);
  }

  /** The connection is lost. */
  static cleanInfo(): void {
    TalentPto._tSetting = undefined;
    TalentPto._changeTid = undefined;
    TalentCycle.ins.giveUp();
  }
}
