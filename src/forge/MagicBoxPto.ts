import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { getInt64 } from "@/foundation/text/NumberText";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { Stage } from "@/foundation/unlock/Stage";
import { BaseView } from "@/foundation/view/BaseView";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, c2sOnce, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send, SendOnce } from "@/startup/rpc/vocabulary";
import { Switches, type SwitchKey } from "./draws/Switches";
import { BoxLevel } from "./drum/BoxLevel";
import { ForgeCycle } from "./drum/ForgeCycle";
import type { OpenBoxState } from "./drum/OpenBoxState";
import type { BoxLevelRow, BoxRow } from "./drum/rows";
import type { UpType } from "./drum/UpType";
import { MagicalPto } from "./MagicalPto";
import {
  calls,
  type MboxGradeInfo,
  type MboxInfo,
  type MboxSettingInfo,
  type MboxSlotInfo,
  type QualityAmount,
} from "./protocol";

export { OpenBoxState } from "./drum/OpenBoxState";
export { UpType } from "./drum/UpType";

/** The forge: tickets become magicals, which the player equips or sells. `ForgeCycle` takes them through that. */
export class MagicBoxPto {
  /** Whether what waits in the forge was there before the player came: it does not open by itself. */
  static isLoad = true;
  /** Entries of the home screen's activity menu, for whoever looks for one. */
  static list: { btnName: string }[] = [];

  private static _boxSetting: MboxSettingInfo | undefined;
  private static _switches = new Switches();
  /** Whether the next setting that comes is one that the player has sent. */
  private static _setFlag = false;
  private static _isOpenSetting = false;
  private static _quaItemAmountList: QualityAmount[] = [];

  static {
    firstRequests.register({ rank: 5, fun: () => MagicBoxPto.rpc_server_mbox_grade() });
  }

  /** What holds at all levels. */
  static get boxOtherTabel(): BoxRow {
    return tableRow<BoxRow>(TableConfig.INFO_MAGIC_BOX_MISC, 1)!;
  }

  /** A quality's colour as red, green, blue and opacity from 0 to 1. */
  static getColorByType(quality: number): number[] {
    const digits = getQualityColor(quality).match(/\w\w/g) ?? [];
    return [0, 1, 2, 3].map((i) => Number.parseInt(digits[i] ?? "FF", 16) / 255);
  }

  // ---- level -------------------------------------------------------------------------------------------------------

  /** The forge's level; nothing before the server has told. */
  static get boxGrade(): MboxGradeInfo | undefined {
    return BoxLevel.info;
  }

  /** What the next level waits for. */
  static get boxType(): UpType | undefined {
    return BoxLevel.upType;
  }

  /** A level's row of the design table. */
  static getBoxLvTabel(level: number): BoxLevelRow | undefined {
    return tableRow(TableConfig.INFO_BOX_LV, level);
  }

  /** Lights the dot while the player can pay for the next level, or for the time to it. */
  static updateBoxLvRed(): void {
    BoxLevel.updateRed();
  }

  /** Takes the level whose time is over. */
  static boxGradeUp(): void {
    MagicBoxPto.rpc_server_mbox_grade();
  }

  /** Pays for the next level, whose time then begins to run. */
  static boxStageUp(): void {
    const price = BoxLevel.row?.costAmount ?? 0;
    if (ItemPto.checkItemEnough(MagicBoxPto.boxOtherTabel.upstageCostItemId, price))
      MagicBoxPto.rpc_server_mbox_upstage();
    else AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
  }

  /** Spends so many hourglasses on that time. */
  static boxTimeClear(count: number): void {
    MagicBoxPto.rpc_server_mbox_upgrade_accelerate(count);
  }

  @c2s(calls) static rpc_server_mbox_grade: Send<typeof calls.rpc_server_mbox_grade>;
  @c2sOnce(calls, "rpc_client_mbox_upstage")
  static rpc_server_mbox_upstage: SendOnce<typeof calls.rpc_server_mbox_upstage>;
  @c2sOnce(calls, "rpc_client_mbox_upgrade_accelerate")
  static rpc_server_mbox_upgrade_accelerate: SendOnce<typeof calls.rpc_server_mbox_upgrade_accelerate>;

  @s2c(calls) static rpc_client_mbox_grade(info: MboxGradeInfo): void {
    BoxLevel.set(info);
  }

  @s2c(calls) static rpc_client_mbox_upstage(isDone: number): void {
    if (!isDone) Stage.tips.showTips("升阶失败");
  }

  @s2c(calls) static rpc_client_mbox_upgrade_accelerate(isDone: number): void {
    if (!isDone) Stage.tips.showTips("加速失败");
  }

  // ---- forging by itself -------------------------------------------------------------------------------------------

  /** Whether the forge may forge by itself for this player. */
  static get isOpenSetting(): boolean {
    return MagicBoxPto._isOpenSetting;
  }

  /** Whether it does. Only a setting starts it; false stops it. */
  static get isRepeat(): boolean {
    return ForgeCycle.ins.isRepeat;
  }
  static set isRepeat(isOn: boolean) {
    ForgeCycle.ins.isRepeat = isOn;
  }

  /** What it keeps then; nothing while the player is not connected. */
  static get boxSetting(): MboxSettingInfo | undefined {
    return MagicBoxPto._boxSetting;
  }

  /** The switches of that setting. */
  static get switches(): Switches {
    return MagicBoxPto._switches;
  }

  /** The texts of one switch. */
  static getTick(key: SwitchKey): string[] {
    return MagicBoxPto._switches.get(key);
  }

  /** Whether a forged magical is good enough to ask the player. */
  static autoTrue({ openId, swapId }: MboxSlotInfo): boolean {
    const { boxSetting, switches } = MagicBoxPto;
    const magical = MagicalPto.getMagicalById(openId);
    const row = magical && MagicalPto.getMagicalTabel(magical.sbTmpId);
    // What cannot be judged is not sold.
    if (!boxSetting || !row) return true;
    if (magical.qua < boxSetting.qua) return false;
    const worn = MagicalPto.getEquipped(magical);
    const rival = worn === magical ? MagicalPto.getMagicalById(swapId) : worn;
    if (switches.isOn("zl") && getInt64(magical.force) <= (rival ? getInt64(rival.force) : 0)) return false;
    return switches.grants(row.fightType, magical.isSkills);
  }

  /** Whether any that waits is. */
  static isItemTure(): boolean {
    return MagicBoxPto.mInfo.some(MagicBoxPto.autoTrue);
  }

  /** Stores a setting; when it comes back, the forge begins. */
  static sendBoxSetting(setting: MboxSettingInfo): void {
    MagicBoxPto._setFlag = true;
    MagicBoxPto.rpc_server_mbox_setting(setting);
  }

  @c2s(calls) static rpc_server_mbox_setting: Send<typeof calls.rpc_server_mbox_setting>;

  /** The first setting of a connection only tells what is stored. */
  @s2c(calls) static rpc_client_mbox_setting(setting: MboxSettingInfo): void {
    const events = EventManager.Instance;
    events.on(EventConfig.GAME_NETWORK_DISCONN, MagicBoxPto.onDisconnect, MagicBoxPto);
    events.on(EventConfig.GAME_RECONNECT, MagicBoxPto.onReconnect, MagicBoxPto);
    const isStart = MagicBoxPto._boxSetting !== undefined;
    MagicBoxPto._boxSetting = { ...setting, qua: setting.qua || GeneralQuality.GREEN };
    MagicBoxPto._switches = new Switches(setting.extra);
    if (isStart) ForgeCycle.ins.start();
    events.emit(EventConfig.BOX_SETTING_UPDATE);
    if (MagicBoxPto._setFlag) events.emit(EventConfig.BOX_SETTING_MISSION);
    MagicBoxPto._setFlag = false;
  }

  @s2c(calls) static rpc_client_mbox_setting_open(isOpen: number): void {
    MagicBoxPto._isOpenSetting = isOpen === 1;
    EventManager.Instance.emit(EventConfig.SETTING_OPEN);
  }

  // ---- forging -----------------------------------------------------------------------------------------------------

  /** Where the forge is between a ticket and the decision on what it has brought. */
  static get state(): OpenBoxState {
    return ForgeCycle.ins.state;
  }

  /** Whether the drum plays, or a decision waits for its answer. */
  static get isBusy(): boolean {
    return ForgeCycle.ins.isBusy;
  }

  /** The forged magicals that wait for the player's decision. */
  static get mInfo(): MboxSlotInfo[] {
    return ForgeCycle.ins.pile.records;
  }

  /** The first of them, or nothing. */
  static getBoxId(): MboxSlotInfo | undefined {
    return ForgeCycle.ins.pile.first;
  }

  /** How many magicals of each quality the player has ever forged. */
  static getQuaItemAmountList(): QualityAmount[] {
    return MagicBoxPto._quaItemAmountList;
  }

  /** Forges, by hand one magical; false when the forge is not free or the player has no ticket. */
  static clickBox(auto = false): boolean {
    return ForgeCycle.ins.forge(auto);
  }

  /** Fills the compare view with what waits: at once, or `staged` while the drum still plays. */
  static initBoxVs(staged = false): void {
    const { BOX_VS } = ViewConfig;
    ViewManager.Instance.getBoxVs(BOX_VS)?.getComponent(BaseView)?.initView(BOX_VS, staged);
  }

  /** Sells the magicals in these places. */
  static sellBox(indexes: number[]): void {
    ForgeCycle.ins.sell(indexes);
  }

  /** Equips the magical in this place, which the one that it replaces takes; false while the forge is busy. */
  static changeItem(index: number): boolean {
    return ForgeCycle.ins.swap(index);
  }

  @c2s(calls) static rpc_server_mbox_open: Send<typeof calls.rpc_server_mbox_open>;
  @c2s(calls) static rpc_server_mbox_sell: Send<typeof calls.rpc_server_mbox_sell>;
  @c2s(calls) static rpc_server_mbox_swap: Send<typeof calls.rpc_server_mbox_swap>;

  @s2c(calls) static rpc_client_mbox_info({ mis }: MboxInfo): void {
    ForgeCycle.ins.pile.records = mis;
  }

  @s2c(calls) static rpc_client_mbox_open(count: number, result: number): void {
    if (result !== 1) {
      ForgeCycle.ins.giveUp();
      return;
    }
    ForgeCycle.ins.forged();
    EventManager.Instance.emit(EventConfig.BOX_OPEN_MISSION, count);
    EventManager.Instance.emit(EventConfig.MAGICAL_ADD_MISSION, MagicBoxPto.mInfo.length);
  }

  @s2c(calls) static rpc_client_mbox_sell(indexes: number[], _result: number): void {
    ForgeCycle.ins.sold(indexes);
    EventManager.Instance.emit(EventConfig.SELL_MAGICAL_MISSION, indexes.length);
  }

  @s2c(calls) static rpc_client_mbox_swap(slot: MboxSlotInfo): void {
    ForgeCycle.ins.swapped(slot);
  }

  @s2c(calls) static rpc_client_mbox_quality_item_amount(amounts: QualityAmount[]): void {
    MagicBoxPto._quaItemAmountList = amounts;
    EventManager.Instance.emit(EventConfig.GET_GENERAL_MAGICAL_MISSION);
  }

  private static onDisconnect() {
    MagicBoxPto._boxSetting = undefined;
    MagicBoxPto._setFlag = false;
    MagicBoxPto.isLoad = true;
    ForgeCycle.ins.giveUp();
  }

  /** What was asked meanwhile has reached nobody, and what was asked before may have been done. */
  private static onReconnect() {
    ForgeCycle.ins.giveUp();
    EventManager.Instance.emit(EventConfig.BOX_UPDATE);
  }
}
