import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { Stage } from "@/foundation/unlock/Stage";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { ManeuverPto } from "@/pve/maneuver/ManeuverPto";
import { affordable } from "../draws/affordable";
import { Pause } from "../draws/Pause";
import { Pile } from "../draws/Pile";
import { MagicalPto } from "../MagicalPto";
import { MagicBoxPto } from "../MagicBoxPto";
import type { MboxSlotInfo } from "../protocol";
import { BoxLevel } from "./BoxLevel";
import { rest, STROKE, shine, sound, strike } from "./drum";
import { OpenBoxState } from "./OpenBoxState";

/** Seconds for which the drum shines in the last quality: after a climb, and when it had none to make. */
const AFTER_CLIMB = 0.65;
const WITHOUT_CLIMB = 0.75;
/** Seconds that automatic forging waits before it sells, and from the sale to the next forging. */
const BEFORE_SALE = 0.1;
const AFTER_SALE = 1.3;

const emit = (event: string, ...args: unknown[]) => EventManager.Instance.emit(event, ...args);
const magicalOf = ({ openId }: MboxSlotInfo) => MagicalPto.getMagicalById(openId);

/** One forging after another: from the ticket through the drum's play to the decision on what it has brought. */
export class ForgeCycle {
  /** The one forge of the run. */
  static readonly ins = new ForgeCycle();

  state = OpenBoxState.WAIT;
  /** Whether the next forging follows by itself. */
  isRepeat = false;
  /** What the last forging has brought. */
  readonly pile = new Pile<MboxSlotInfo>({
    placeOf(slot) {
      const row = MagicalPto.getMagicalTabel(magicalOf(slot)?.sbTmpId ?? 0);
      return `${row?.fightType} ${row?.kind}`;
    },
    forceOf: (slot) => getInt64(magicalOf(slot)?.force ?? [0, 0]),
    passes: (slot) => MagicBoxPto.autoTrue(slot),
    sell: (indexes) => MagicBoxPto.rpc_server_mbox_sell(indexes),
    swap: (index) => MagicBoxPto.rpc_server_mbox_swap(index),
  });

  private readonly pause = new Pause();
  /** Whether the server has granted this forging. */
  private _isRet = false;
  /** Whether the compare view has been made ready for it. */
  private _isInfoLoad = false;
  private _speed = 1;

  /** What the player has to decide on. */
  get choices(): MboxSlotInfo[] {
    return this.pile.choices(this.isRepeat);
  }

  /** Whether the drum plays, or a decision waits for its answer: nothing else can be asked meanwhile. */
  get isBusy(): boolean {
    return this.pile.isSwapping || (this.state !== OpenBoxState.WAIT && this.state !== OpenBoxState.END);
  }

  // ---- forging -----------------------------------------------------------------------------------------------------

  /** Spends tickets; false when nothing was sent. */
  forge(isAutomatic: boolean): boolean {
    if (this.isBusy || this.pile.first) return false;
    const { switches, boxSetting, boxOtherTabel } = MagicBoxPto;
    if (isAutomatic && switches.isOn("tzj") && saysChallengesAreFull()) return false;
    const wanted = (isAutomatic && switches.isOn("dz") && boxSetting?.openAmount) || 1;
    const amount = affordable(boxOtherTabel.boxItemId, wanted);
    if (!amount) return false;
    this._speed = isAutomatic && switches.isOn("js") ? 2 : 1;
    this._isRet = false;
    this.playClickAction();
    MagicBoxPto.rpc_server_mbox_open(amount);
    return true;
  }

  /** The server has forged: of each kind the best stays. */
  forged(): void {
    this._isRet = true;
    this._isInfoLoad = this.pile.weed(this.isRepeat);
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
    const views = ViewManager.Instance;
    if (this.choices.length) {
      if (this.isRepeat) Stage.tips.showTips("满足条件，锻造委托已暂停");
      if (this._isInfoLoad && views.canShowVsView) views.openBoxVsView(ViewConfig.BOX_VS);
    }
    emit(EventConfig.BOX_UPDATE);
    this.carryOn(0);
  }

  // ---- deciding ----------------------------------------------------------------------------------------------------

  /** Sells these, unless something else is going on. */
  sell(indexes: number[]): void {
    if (this.isBusy) return;
    this.state = OpenBoxState.SELL;
    this.pile.sell(indexes);
  }

  /** Equips this one, unless something else is going on; answers whether it was asked for. */
  swap(index: number): boolean {
    if (this.isBusy) return false;
    this.pile.swap(index);
    return true;
  }

  /** The answer to a sale; that to the sale of what was never shown only takes these away. */
  sold(indexes: number[]): void {
    this.pile.sold(indexes);
    if (this.pile.isSelling) return;
    if (this.state === OpenBoxState.SELL) {
      this.state = OpenBoxState.WAIT;
      sound(AudioConfig.SELL_ITEM);
      // It would offer them again and again to a server that does not take them.
      if (!indexes.length) this.stop();
      if (!this.pile.first) emit(EventConfig.SELL_BOX_ACT);
      emit(EventConfig.BOX_UPDATE, "sell");
    }
    this.carryOn(AFTER_SALE);
  }

  /** The answer to a swap. */
  swapped(slot: MboxSlotInfo): void {
    this.pile.swapped(slot);
    emit(EventConfig.BOX_CHANGE);
    this.carryOn(0);
  }

  // ---- by itself ---------------------------------------------------------------------------------------------------

  /** Begins to forge by itself: at once, or after the forging that is under way. */
  start(): void {
    this.isRepeat = true;
    this.carryOn(0);
  }

  /** No answer will come, or the server has refused: the forge is the player's again. */
  giveUp(): void {
    if (this.state !== OpenBoxState.QUALITY) {
      this.pause.cancel();
      this.state = this.pile.first ? OpenBoxState.END : OpenBoxState.WAIT;
    }
    this.pile.giveUp();
    this.stop();
    emit(EventConfig.DRUM_ACTION_UPDATE);
  }

  private stop() {
    this.isRepeat = false;
    emit(EventConfig.BOX_SETTING_UPDATE);
  }

  /** Takes the next step that needs no player: the sale of what nobody wants, or after so many seconds a forging. */
  private carryOn(seconds: number) {
    if (this.isBusy || this.pile.isSelling) return;
    if (!this.isRepeat) emit(EventConfig.DRUM_ACTION_UPDATE);
    else if (this.pile.first) this.pause.before(() => this.sellUnwanted(), BEFORE_SALE);
    else if (seconds) this.pause.before(() => this.carryOn(0), seconds);
    else if (!this.forge(true)) this.stop();
  }

  private sellUnwanted() {
    if (this.isRepeat && !this.choices.length) this.sell(this.pile.unsold.map(({ index }) => index));
  }
}

/** Whether no more challenge tickets fit, which the player is told. */
function saysChallengesAreFull() {
  const { itemId } = ManeuverPto.misc;
  const isFull = ItemPto.getItemCounts(itemId) >= ManeuverPto.getChallengeMax();
  if (isFull) Stage.tips.showTips(`${ItemPto.getTable(itemId)?.name}已满，委托停止`);
  return isFull;
}
