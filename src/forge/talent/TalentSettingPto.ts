import { EventConfig } from "@/foundation/config/EventConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { Switches, type SwitchKey } from "../draws/Switches";
import { calls, type TalentDrawInfo, type TalentSettingInfo } from "./protocol";
import { TalentCycle } from "./TalentCycle";
import { TalentDrawsPto } from "./TalentDrawsPto";
import { TalentPto } from "./TalentPto";

/** What automatic drawing keeps. */
export class TalentSettingPto {
  /** Whether automatic drawing has paused at a talent that the player may want. */
  static isEought = false;

  private static _tSetting: TalentSettingInfo | undefined;
  private static _switches = new Switches();

  static {
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, TalentSettingPto.cleanInfo, TalentSettingPto);
  }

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
    return TalentSettingPto._tSetting;
  }

  /** The switches of that setting. */
  static get switches(): Switches {
    return TalentSettingPto._switches;
  }

  /** The texts of one switch. */
  static getTick(key: SwitchKey): string[] {
    return TalentSettingPto._switches.get(key);
  }

  /** Whether a drawn talent is good enough to ask the player; for an empty slot any is. */
  static autoTrue({ openId, fmtForce, swapForce }: TalentDrawInfo): boolean {
    const { tSetting, switches } = TalentSettingPto;
    const [talent, row] = [TalentPto.getTalentInfo(openId), TalentPto.getTableOf(openId)];
    if (!tSetting || !talent || !row || getInt64(fmtForce) === 0) return true;
    if (talent.qua < tSetting.qua) return false;
    const isWorn = TalentPto.getRival(openId) === openId;
    if (switches.isOn("zl") && !isWorn && getInt64(fmtForce) >= getInt64(swapForce)) return false;
    return switches.grants(row.fightType, talent.props);
  }

  /** Whether any that waits is. */
  static isTalentTrue(): boolean {
    return TalentDrawsPto.retInfo.some(TalentSettingPto.autoTrue);
  }

  /** Stores a setting; when it comes back, the drawing begins. */
  static sendTalentSetting(setting: TalentSettingInfo): void {
    // Whoever looks again before it comes back finds his choices.
    if (TalentSettingPto._tSetting) TalentSettingPto.keep(setting);
    TalentSettingPto.rpc_server_talent_setting(setting);
  }

  private static keep(setting: TalentSettingInfo) {
    TalentSettingPto._tSetting = { ...setting, qua: setting.qua || GeneralQuality.GREEN };
    TalentSettingPto._switches = new Switches(setting.extra);
  }

  @c2s(calls) static rpc_server_talent_setting: Send<typeof calls.rpc_server_talent_setting>;

  /** The setting itself comes apart from this. */
  @s2c(calls) static rpc_client_talent_setting(_result: number): void {}

  /** The first setting of a connection only tells what is stored. */
  @s2c(calls) static rpc_client_talent_setting_info(setting: TalentSettingInfo): void {
    const events = EventManager.Instance;
    const isStart = TalentSettingPto._tSetting !== undefined;
    TalentSettingPto.keep(setting);
    // What was asked before this connection has reached nobody.
    if (isStart) TalentCycle.ins.start();
    else TalentCycle.ins.giveUp();
    events.emit(EventConfig.TALENT_SETTING_UPDATE);
    events.emit(EventConfig.TALENT_AUTO_UPDATE);
  }

  /** The connection is lost. */
  static cleanInfo(): void {
    TalentSettingPto._tSetting = undefined;
    TalentDrawsPto.forgetSwap();
    TalentCycle.ins.giveUp();
  }
}
