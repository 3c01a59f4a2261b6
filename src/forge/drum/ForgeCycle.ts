import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { getInt64 } from "@/foundation/text/NumberText";
import { showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { ManeuverPto } from "@/pve/maneuver/ManeuverPto";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { affordable } from "../draws/affordable";
import { DrawCycle, emit } from "../draws/DrawCycle";
import { Pile } from "../draws/Pile";
import { MagicalPto } from "../magicals/MagicalPto";
import type { MboxSlotInfo } from "../protocol";
import { BoxLevel } from "./BoxLevel";
import { rest, STROKE, shine, sound, strike } from "./drum";
import { ForgeSettingPto } from "./ForgeSettingPto";
import { ForgeUpgradesPto } from "./ForgeUpgradesPto";
import { MagicBoxPto } from "./MagicBoxPto";
import { OpenBoxState } from "./OpenBoxState";

/** Seconds for which the drum shines in the last quality: after a climb, and when it had none to make. */
const AFTER_CLIMB = 0.65;
const WITHOUT_CLIMB = 0.75;

const magicalOf = ({ openId }: MboxSlotInfo) => MagicalPto.getMagicalById(openId);

/** One forging after another: from the ticket through the drum's play to the decision on what it has brought. */
export class ForgeCycle extends DrawCycle<MboxSlotInfo, OpenBoxState> {
  /** The one forge of the run. */
  static readonly ins = new ForgeCycle(OpenBoxState);

  readonly events = {
    free: EventConfig.DRUM_ACTION_UPDATE,
    swap: EventConfig.BOX_CHANGE,
    sale: EventConfig.BOX_UPDATE,
    soldOut: EventConfig.SELL_BOX_ACT,
    stop: [EventConfig.BOX_SETTING_UPDATE],
  };
  readonly pile = new Pile<MboxSlotInfo>({
    placeOf(slot) {
      const row = MagicalPto.getMagicalTabel(magicalOf(slot)?.sbTmpId ?? 0);
      return `${row?.fightType} ${row?.kind}`;
    },
    forceOf: (slot) => getInt64(magicalOf(slot)?.force ?? [0, 0]),
    passes: (slot) => ForgeSettingPto.autoTrue(slot),
    sell: (indexes) => MagicBoxPto.rpc_server_mbox_sell(indexes),
    swap: (index) => MagicBoxPto.rpc_server_mbox_swap(index),
    selling: () => PendingCall.waitingArgs(MagicBoxPto.rpc_server_mbox_sell).flat(2),
    isSwapping: () => PendingCall.awaits(MagicBoxPto.rpc_server_mbox_swap),
  });

  /** Whether the server has granted this forging. */
  private _isRet = false;
  /** Whether the compare view has been made ready for it. */
  private _isInfoLoad = false;
  private _speed = 1;

  protected get requests() {
    const { rpc_server_mbox_open, rpc_server_mbox_sell, rpc_server_mbox_swap } = MagicBoxPto;
    return [rpc_server_mbox_open, rpc_server_mbox_sell, rpc_server_mbox_swap];
  }

  /** Spends tickets; false when nothing was sent. */
  forge(isAutomatic: boolean): boolean {
    if (this.holdsUp() || this.pile.first) return false;
    const { switches, boxSetting } = ForgeSettingPto;
    const { boxOtherTabel } = ForgeUpgradesPto;
    if (isAutomatic && switches.isOn("tzj") && saysChallengesAreFull()) return false;
    const wanted = (isAutomatic && switches.isOn("dz") && boxSetting?.openAmount) || 1;
    const amount = affordable(boxOtherTabel.boxItemId, wanted);
    if (!amount || !MagicBoxPto.rpc_server_mbox_open(amount)) return false;
    this._speed = isAutomatic && switches.isOn("js") ? 2 : 1;
    this._isRet = false;
    this.isAutomatic = isAutomatic;
    this.playClickAction();
    return true;
  }

  /** The server has forged: of each kind the best stays. */
  forged(): void {
    this._isRet = true;
    this._isInfoLoad = this.pile.weed(this.isFiltered);
    if (this._isInfoLoad) MagicBoxPto.initBoxVs(true);
  }

  /** Strikes the drum, again and again until the server has answered. */
  private playClickAction() {
    this.state = OpenBoxState.CLICK;
    emit(EventConfig.SPINE_ACT_UPDATE, true);
    strike();
    this.pause.before(() => (this._isRet ? this.playQuaAction() : this.playClickAction()), STROKE);
  }

  private playQuaAction() {
    this.state = OpenBoxState.QUALITY;
    const best = Math.max(...this.pile.records.map((slot) => magicalOf(slot)?.qua ?? 1));
    const start = BoxLevel.lowestQuality;
    this._playAction(start, best, best > start ? AFTER_CLIMB : WITHOUT_CLIMB);
  }

  /** One stroke for each quality below the best. */
  private _playAction(quality: number, best: number, lastSeconds: number) {
    const speed = this._speed;
    shine(quality, speed);
    if (quality < best) {
      strike(speed);
      this.pause.before(() => this._playAction(quality + 1, best, lastSeconds), STROKE / speed);
    } else {
      rest(speed);
      this.pause.before(() => this.actionEnd(), lastSeconds / speed);
    }
  }

  private actionEnd() {
    emit(EventConfig.SPINE_ACT_UPDATE, false);
    sound(AudioConfig.BOX_OPEN);
    this.state = OpenBoxState.END;
    if (this.isFiltered && this.choices.length) showTips("满足条件，锻造委托已暂停");
    this.ask();
    emit(EventConfig.BOX_UPDATE);
    this.carryOn(0);
  }

  protected ask() {
    const views = ViewManager.Instance;
    if (this.choices.length && this._isInfoLoad && views.canShowVsView)
      views.openBoxVsView(ViewConfig.BOX_VS);
  }

  protected drawAgain() {
    return this.forge(true);
  }

  protected override onSale() {
    sound(AudioConfig.SELL_ITEM);
  }

  /** A climb needs no answer any more, and plays to its end. */
  protected override breakOff() {
    if (this.state !== OpenBoxState.QUALITY) super.breakOff();
  }
}

/** Whether no more challenge tickets fit, which the player is told. */
function saysChallengesAreFull() {
  const { itemId } = ManeuverPto.misc;
  const isFull = ItemPto.getItemCounts(itemId) >= ManeuverPto.getChallengeMax();
  if (isFull) showTips(`${ItemPto.nameOf(itemId)}已满，委托停止`);
  return isFull;
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.BOX_UPDATE]: [reason?: "sell"];
    [EventConfig.SPINE_ACT_UPDATE]: [isOn: boolean];
  }
}
