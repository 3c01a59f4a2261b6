import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { EffectType } from "@/foundation/picture/EffectManager";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { Stage } from "@/foundation/unlock/Stage";
import { ViewManager } from "@/foundation/view/ViewManager";
import { affordable } from "../draws/affordable";
import { Pause } from "../draws/Pause";
import { Pile } from "../draws/Pile";
import { TalentPto } from "../TalentPto";
import { OpenTalentState } from "./OpenTalentState";
import type { TalentDrawInfo } from "./protocol";

/** The effect of a draw. */
export const SPIN_EFFECT = "tx_ui_tf_chou";
/** Seconds of one spin of the sphere. */
export const SPIN = 1.1;
/** Seconds that automatic drawing waits before it sells, and from the sale to the next draw. */
const BEFORE_SALE = 0.1;
const AFTER_SALE = 1.3;

const emit = (event: string, ...args: unknown[]) => EventManager.Instance.emit(event, ...args);

/** One draw of talents after another: from the stone through the sphere's spin to the decision on what it has brought. */
export class TalentCycle {
  /** The one cycle of the run. */
  static readonly ins = new TalentCycle();

  state = OpenTalentState.WAIT;
  /** Whether the next draw follows by itself. */
  isRepeat = false;
  /** What the last draw has brought. */
  readonly pile = new Pile<TalentDrawInfo>({
    placeOf({ openId }) {
      const row = TalentPto.getTableOf(openId);
      return `${row?.fightType} ${row?.index}`;
    },
    forceOf: ({ swapForce }) => getInt64(swapForce),
    passes: (drawn) => TalentPto.autoTrue(drawn),
    sell: (indexes) => TalentPto.rpc_server_talent_sell(indexes),
    swap: (index) => TalentPto.rpc_server_talent_swap(index),
  });

  private readonly pause = new Pause();
  /** Whether the server has granted this draw. */
  private _ret = false;

  /** What the player has to decide on. */
  get choices(): TalentDrawInfo[] {
    return this.pile.choices(this.isRepeat);
  }

  /** Whether the sphere spins, or a decision waits for its answer: nothing else can be asked meanwhile. */
  get isBusy(): boolean {
    return (
      this.pile.isSwapping || this.state === OpenTalentState.CLICK || this.state === OpenTalentState.SELL
    );
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  /** Spends stones; false when nothing was sent. */
  draw(isAutomatic: boolean): boolean {
    if (this.isBusy || this.pile.first || (this.isRepeat && !isAutomatic)) return false;
    const { switches, tSetting, talentMisc } = TalentPto;
    const wanted = (isAutomatic && switches.isOn("dz") && tSetting?.amount) || 1;
    const count = affordable(talentMisc.actTalentCost, wanted);
    if (!count) return false;
    TalentPto.isEought = false;
    this._ret = false;
    this.playClickAction();
    TalentPto.rpc_server_talent_draw(count);
    return true;
  }

  /** The server has drawn: for each slot the best stays. */
  drawn(): void {
    this._ret = true;
    this.pile.weed(this.isRepeat);
  }

  /** Spins the sphere, again and again until the server has answered. */
  private playClickAction() {
    this.state = OpenTalentState.CLICK;
    emit(EventConfig.TALENT_ACT_UPDATE, SPIN_EFFECT, 1, EffectType.ACTION);
    this.pause.before(() => (this._ret ? this.playEnd() : this.playClickAction()), SPIN);
  }

  private playEnd() {
    this.state = OpenTalentState.END;
    if (this.choices.length) {
      if (this.isRepeat) this.waitForPlayer();
      if (ViewManager.Instance.checkIsInTalent()) emit(EventConfig.TALENT_VS_UPDATE);
    }
    emit(EventConfig.TALENT_ITEM_SHOW);
    this.carryOn(0);
  }

  private waitForPlayer() {
    TalentPto.isEought = true;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.TALENT_RED, 1);
    emit(EventConfig.TALENT_AUTO_UPDATE);
    Stage.tips.showTips("满足条件，自动领悟已暂停");
  }

  // ---- deciding ----------------------------------------------------------------------------------------------------

  /** Sells these, unless something else is going on. */
  sell(indexes: number[]): void {
    if (this.isBusy) return;
    this.state = OpenTalentState.SELL;
    this.pile.sell(indexes);
  }

  /** The answer to a sale; that to the sale of what was never shown only takes these away. */
  sold(indexes: number[]): void {
    this.pile.sold(indexes);
    if (this.pile.isSelling) return;
    if (this.state === OpenTalentState.SELL) {
      this.state = OpenTalentState.WAIT;
      // It would offer them again and again to a server that does not take them.
      if (!indexes.length) this.stop();
      if (!this.pile.first) emit(EventConfig.TALENT_SELL_ACT);
      emit(EventConfig.TALENT_ITEM_SHOW, "sell");
    }
    this.carryOn(AFTER_SALE);
  }

  /** The answer to a swap. */
  swapped(drawn: TalentDrawInfo): void {
    this.pile.swapped(drawn);
    emit(EventConfig.TALENT_CHANGE);
    this.carryOn(0);
  }

  // ---- by itself ---------------------------------------------------------------------------------------------------

  /** Begins to draw by itself: at once, or after the draw that is under way. */
  start(): void {
    this.isRepeat = true;
    this.carryOn(0);
  }

  /** No answer will come, or the server has refused: the sphere is the player's again. */
  giveUp(): void {
    this.pause.cancel();
    this.pile.giveUp();
    this.state = this.pile.first ? OpenTalentState.END : OpenTalentState.WAIT;
    this.stop();
    emit(EventConfig.TALENT_CLICK);
  }

  private stop() {
    this.isRepeat = false;
    emit(EventConfig.TALENT_SETTING_UPDATE);
    emit(EventConfig.TALENT_AUTO_UPDATE);
  }

  /** Takes the next step that needs no player: the sale of what nobody wants, or after so many seconds a draw. */
  private carryOn(seconds: number) {
    if (this.isBusy || this.pile.isSelling) return;
    if (!this.isRepeat) emit(EventConfig.TALENT_CLICK);
    else if (this.pile.first) this.pause.before(() => this.sellUnwanted(), BEFORE_SALE);
    else if (seconds) this.pause.before(() => this.carryOn(0), seconds);
    else if (this.draw(true)) emit(EventConfig.TALENT_AUTO_UPDATE);
    else this.stop();
  }

  private sellUnwanted() {
    if (this.isRepeat && !this.choices.length) this.sell(this.pile.unsold.map(({ index }) => index));
  }
}
