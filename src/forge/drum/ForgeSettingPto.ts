import { EventConfig } from "@/foundation/config/EventConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { Switches, type SwitchKey } from "../draws/Switches";
import { MagicalPto } from "../magicals/MagicalPto";
import { calls, type MboxSettingInfo, type MboxSlotInfo } from "../protocol";
import { ForgeCycle } from "./ForgeCycle";
import { MagicBoxPto } from "./MagicBoxPto";

/** What automatic forging keeps. */
export class ForgeSettingPto {
  private static _boxSetting: MboxSettingInfo | undefined;
  private static _switches = new Switches();
  private static _isOpenSetting = false;

  static {
    const events = EventManager.Instance;
    events.on(EventConfig.GAME_NETWORK_DISCONN, ForgeSettingPto.onDisconnect, ForgeSettingPto);
    events.on(EventConfig.GAME_RECONNECT, ForgeSettingPto.onReconnect, ForgeSettingPto);
  }

  /** Whether the forge may forge by itself for this player. */
  static get isOpenSetting(): boolean {
    return ForgeSettingPto._isOpenSetting;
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
    return ForgeSettingPto._boxSetting;
  }

  /** The switches of that setting. */
  static get switches(): Switches {
    return ForgeSettingPto._switches;
  }

  /** The texts of one switch. */
  static getTick(key: SwitchKey): string[] {
    return ForgeSettingPto._switches.get(key);
  }

  /** Whether a forged magical is good enough to ask the player. */
  static autoTrue({ openId, swapId }: MboxSlotInfo): boolean {
    const { boxSetting, switches } = ForgeSettingPto;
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

  /** Whether any that waits is, or was forged by hand. */
  static isItemTure(): boolean {
    return ForgeCycle.ins.choices.length > 0;
  }

  /** Stores a setting; when it comes back, the forge begins. */
  static sendBoxSetting(setting: MboxSettingInfo): void {
    // Whoever looks again before it comes back finds his choices.
    if (ForgeSettingPto._boxSetting) ForgeSettingPto.keep(setting);
    ForgeSettingPto.rpc_server_mbox_setting(setting);
  }

  private static keep(setting: MboxSettingInfo) {
    ForgeSettingPto._boxSetting = { ...setting, qua: setting.qua || GeneralQuality.GREEN };
    ForgeSettingPto._switches = new Switches(setting.extra);
  }

  @c2s(calls) static rpc_server_mbox_setting: Send<typeof calls.rpc_server_mbox_setting>;

  /** The first setting of a connection only tells what is stored. */
  @s2c(calls) static rpc_client_mbox_setting(setting: MboxSettingInfo): void {
    const events = EventManager.Instance;
    const isStart = ForgeSettingPto._boxSetting !== undefined;
    ForgeSettingPto.keep(setting);
    if (isStart) ForgeCycle.ins.start();
    events.emit(EventConfig.BOX_SETTING_UPDATE);
    const isOwn = PendingCall.answeredArgs(ForgeSettingPto.rpc_server_mbox_setting) !== undefined;
    if (isOwn) events.emit(EventConfig.BOX_SETTING_MISSION);
  }

  @s2c(calls) static rpc_client_mbox_setting_open(isOpen: number): void {
    ForgeSettingPto._isOpenSetting = isOpen === 1;
    EventManager.Instance.emit(EventConfig.SETTING_OPEN);
  }

  private static onDisconnect() {
    ForgeSettingPto._boxSetting = undefined;
    MagicBoxPto.isLoad = true;
    ForgeCycle.ins.giveUp();
  }

  /** What was asked meanwhile has reached nobody, and what was asked before may have been done. */
  private static onReconnect() {
    ForgeCycle.ins.giveUp();
    EventManager.Instance.emit(EventConfig.BOX_UPDATE);
  }
}
