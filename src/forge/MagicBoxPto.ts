import { EventConfig } from "@/foundation/config/EventConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { Switches, type SwitchKey } from "./draws/Switches";
import { ForgeCycle } from "./drum/ForgeCycle";
import { ForgeDraws } from "./drum/ForgeDraws";
import { MagicalPto } from "./MagicalPto";
import { calls, type MboxSettingInfo, type MboxSlotInfo } from "./protocol";

export { OpenBoxState } from "./drum/OpenBoxState";
export { UpType } from "./drum/UpType";

/**
 * The forge: tickets become magicals, which the player equips or sells. Each subject is a class that builds on the one
 * before: `ForgeUpgrades`, `ForgeDraws`. Here stands what automatic forging keeps.
 */
export class MagicBoxPto extends ForgeDraws {
  /** Whether what waits in the forge was there before the player came: it does not open by itself. */
  static isLoad = true;
  /** Entries of the home screen's activity menu, for whoever looks for one. */
  static list: { btnName: string }[] = [];

  private static _boxSetting: MboxSettingInfo | undefined;
  private static _switches = new Switches();
  /** Whether the next setting that comes is one that the player has sent. */
  private static _setFlag = false;
  private static _isOpenSetting = false;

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

  /** Whether any that waits is, or was forged by hand. */
  static isItemTure(): boolean {
    return ForgeCycle.ins.choices.length > 0;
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
