import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";
import { BaseView } from "@/foundation/view/BaseView";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { GameConst } from "@/startup/config/GameConst";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { BoxLevel } from "./BoxLevel";
import { rest, STROKE, shine, sound, strike, wait } from "./drum";
import { MagicalPto } from "./MagicalPto";
import { OpenBoxState } from "./OpenBoxState";
import { calls, type MboxGradeInfo, type MboxInfo, type MboxSlotInfo } from "./protocol";

export { OpenBoxState } from "./OpenBoxState";

/** Row 1 of `info_magic_box_misc`. */
interface BoxRow {
  /** The ticket for one magical. */
  boxItemId: number;
  /** Shortens the time to the next level. */
  speedUpItemId: number;
  /** Pays for the next level. */
  upstageCostItemId: number;
  maxGrade: number;
}

/** The forge: tickets become magicals, which the player equips or sells. */
export class MagicBoxPto {
  /** Where the forge is between a ticket and the decision on what it has brought. */
  static state = OpenBoxState.WAIT;
  /** Whether the forge forges by itself. */
  static isRepeat = false;
  /** Whether what waits in the forge was there before the player came: it does not open by itself. */
  static isLoad = true;
  /** Entries of the home screen's activity menu, for whoever looks for one. */
  static list: { btnName: string }[] = [];

  private static _mInfo: MboxSlotInfo[] = [];
  private static _isOpenSetting = false;

  static {
    firstRequests.register({ rank: 5, fun: () => MagicBoxPto.rpc_server_mbox_grade() });
  }

  /** What holds at all levels. */
  static get boxOtherTabel(): BoxRow | undefined {
    return TableManager.Instance.getTable(TableConfig.INFO_MAGIC_BOX_MISC, 1);
  }

  // ---- level -------------------------------------------------------------------------------------------------------

  /** The forge's level; nothing before the server has told. */
  static get boxGrade(): MboxGradeInfo | undefined {
    return BoxLevel.info;
  }

  /** Lights the dot while the player can pay for the next level, or for the time to it. */
  static updateBoxLvRed(): void {
    BoxLevel.updateRed();
  }

  @c2s(calls) static rpc_server_mbox_grade: Send<typeof calls.rpc_server_mbox_grade>;

  @s2c(calls) static rpc_client_mbox_grade(info: MboxGradeInfo): void {
    BoxLevel.set(info);
  }

  // ---- forging by itself -------------------------------------------------------------------------------------------

  /** Whether the forge may forge by itself for this player. */
  static get isOpenSetting(): boolean {
    return MagicBoxPto._isOpenSetting;
  }

  /** Whether what waits is good enough to ask the player; any magical is, as long as nothing else was asked for. */
  static isItemTure(): boolean {
    return MagicBoxPto.getBoxId() !== undefined;
  }

  @s2c(calls) static rpc_client_mbox_setting_open(isOpen: number): void {
    MagicBoxPto._isOpenSetting = isOpen === 1;
    EventManager.Instance.emit(EventConfig.SETTING_OPEN);
  }

  // ---- forging -----------------------------------------------------------------------------------------------------

  /** The forged magicals that wait for the player's decision. */
  static get mInfo(): MboxSlotInfo[] {
    return MagicBoxPto._mInfo;
  }

  /** The first of them, or nothing. */
  static getBoxId(): MboxSlotInfo | undefined {
    return MagicBoxPto._mInfo.find(({ openId }) => openId);
  }

  /** Forges one magical; false when the player has no ticket. */
  static clickBox(): boolean {
    const isBusy = GameConst.IS_IN_BATTLE || GameConst.IS_HOT_UPATE || GameConst.IS_SYS_GUIDING;
    const ticket = MagicBoxPto.boxOtherTabel?.boxItemId ?? 0;
    if (!ItemPto.checkItemEnough(ticket, 1, !isBusy)) return false;
    MagicBoxPto.rpc_server_mbox_open(1);
    MagicBoxPto.play();
    return true;
  }

  /** Strikes the drum until the server has answered, lets it climb to the magical's quality, and shows the magical. */
  private static async play() {
    MagicBoxPto.state = OpenBoxState.CLICK;
    do {
      strike();
      await wait(STROKE);
    } while (isIn(OpenBoxState.CLICK) && !MagicBoxPto.getBoxId());
    if (!isIn(OpenBoxState.CLICK)) return;

    MagicBoxPto.state = OpenBoxState.QUALITY;
    const best = MagicalPto.getMagicalById(MagicBoxPto.getBoxId()?.openId ?? "")?.qua ?? 1;
    for (let quality = BoxLevel.lowestQuality; quality < best; quality++) {
      strike();
      shine(quality);
      await wait(STROKE);
    }
    shine(best);
    rest();
    await wait(0.7);

    MagicBoxPto.state = OpenBoxState.END;
    sound(AudioConfig.BOX_OPEN);
    if (ViewManager.Instance.canShowVsView) ViewManager.Instance.openBoxVsView(ViewConfig.BOX_VS);
    EventManager.Instance.emit(EventConfig.BOX_UPDATE);
  }

  /** Fills the compare view with what waits. */
  static initBoxVs(): void {
    ViewManager.Instance.getBoxVs(ViewConfig.BOX_VS)?.getComponent(BaseView)?.initView(ViewConfig.BOX_VS);
  }

  /** Sells the magicals in these places. */
  static sellBox(indexes: number[]): void {
    MagicBoxPto.state = OpenBoxState.SELL;
    MagicBoxPto.rpc_server_mbox_sell(indexes);
  }

  @c2s(calls) static rpc_server_mbox_open: Send<typeof calls.rpc_server_mbox_open>;
  @c2s(calls) static rpc_server_mbox_sell: Send<typeof calls.rpc_server_mbox_sell>;
  /** Equips the magical in this place; the one that it replaces takes the place. */
  @c2s(calls) static rpc_server_mbox_swap: Send<typeof calls.rpc_server_mbox_swap>;

  @s2c(calls) static rpc_client_mbox_info({ mis }: MboxInfo): void {
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, MagicBoxPto.onDisconnect, MagicBoxPto);
    EventManager.Instance.on(EventConfig.GAME_RECONNECT, MagicBoxPto.onReconnect, MagicBoxPto);
    MagicBoxPto._mInfo = mis;
  }

  @s2c(calls) static rpc_client_mbox_open(count: number, result: number): void {
    if (result !== 1) {
      MagicBoxPto.stop();
      return;
    }
    MagicBoxPto.initBoxVs();
    EventManager.Instance.emit(EventConfig.BOX_OPEN_MISSION, count);
  }

  @s2c(calls) static rpc_client_mbox_sell(indexes: number[], _result: number): void {
    MagicBoxPto._mInfo = MagicBoxPto._mInfo.filter(({ index }) => !indexes.includes(index));
    if (!isIn(OpenBoxState.SELL)) return;
    MagicBoxPto.state = OpenBoxState.WAIT;
    sound(AudioConfig.SELL_ITEM);
    if (!MagicBoxPto._mInfo.length) {
      EventManager.Instance.emit(EventConfig.SELL_BOX_ACT);
      EventManager.Instance.emit(EventConfig.DRUM_ACTION_UPDATE);
    }
    EventManager.Instance.emit(EventConfig.BOX_UPDATE, "sell");
  }

  @s2c(calls) static rpc_client_mbox_swap(slot: MboxSlotInfo): void {
    MagicBoxPto._mInfo = MagicBoxPto._mInfo.flatMap((one) => {
      if (one.index !== slot.index) return one;
      return slot.swapId ? slot : [];
    });
    EventManager.Instance.emit(EventConfig.BOX_CHANGE);
    if (!MagicBoxPto._mInfo.length) EventManager.Instance.emit(EventConfig.DRUM_ACTION_UPDATE, true);
  }

  private static onDisconnect() {
    MagicBoxPto.isLoad = true;
    MagicBoxPto.isRepeat = false;
    if (isIn(OpenBoxState.CLICK)) MagicBoxPto.stop();
  }

  /** The forge may have gone on while the player was away. */
  private static onReconnect() {
    EventManager.Instance.emit(EventConfig.BOX_UPDATE);
    EventManager.Instance.emit(EventConfig.DRUM_ACTION_UPDATE);
  }

  /** The drum would stay away if it waited for an answer that never comes. */
  private static stop() {
    MagicBoxPto.state = OpenBoxState.WAIT;
    EventManager.Instance.emit(EventConfig.DRUM_ACTION_UPDATE, true);
  }
}

/** The state may have changed while something was waited for. */
function isIn(state: OpenBoxState) {
  return MagicBoxPto.state === state;
}
