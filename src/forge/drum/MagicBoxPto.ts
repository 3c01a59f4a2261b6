import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { BaseView } from "@/foundation/view/BaseView";
import { ViewManager } from "@/foundation/view/ViewManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type MboxInfo, type MboxSlotInfo, type QualityAmount } from "../protocol";
import { ForgeCycle } from "./ForgeCycle";
import type { OpenBoxState } from "./OpenBoxState";

export { OpenBoxState } from "./OpenBoxState";
export { UpType } from "./UpType";

/** The forge: tickets become magicals, which the player equips or sells. `ForgeCycle` plays it. */
export class MagicBoxPto {
  /** Whether what waits in the forge was there before the player came: it does not open by itself. */
  static isLoad = true;
  /** Entries of the home screen's activity menu, which keeps them up to date. */
  static list: { btnName: string }[] = [];

  private static _quaItemAmountList: QualityAmount[] = [];

  static {
    FeatureLinks.watchesDraw.push(
      () => ForgeCycle.ins.isAtWork && ViewManager.Instance.checkIsInGeneralView(),
    );
  }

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
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.BOX_OPEN_MISSION]: [count: number];
    [EventConfig.MAGICAL_ADD_MISSION]: [count: number];
    [EventConfig.SELL_MAGICAL_MISSION]: [count: number];
  }
}
