/*
 * Runs the draws of talents as a small state machine. A draw sends the request and starts the
 * sphere, which spins turn by turn until `drawn` has noted the server's answer; then the result is
 * shown and the player is asked, or the cycle carries on. The answers arrive in `TalentDrawsPto`,
 * which passes them to the single instance here. The pile holds the talents that still need a
 * decision.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EffectType } from "@/foundation/picture/EffectManager";
import { light } from "@/foundation/service/light";
import { getInt64 } from "@/foundation/text/NumberText";
import { showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { affordable } from "../draws/affordable";
import { DrawCycle, emit } from "../draws/DrawCycle";
import { Pile } from "../draws/Pile";
import { OpenTalentState } from "./OpenTalentState";
import type { TalentDrawInfo } from "./protocol";
import { TalentDrawsPto } from "./TalentDrawsPto";
import { TalentPto } from "./TalentPto";
import { TalentSettingPto } from "./TalentSettingPto";

/** The effect of a draw. */
export const SPIN_EFFECT = "tx_ui_tf_chou";
/** Seconds of one spin of the sphere. */
export const SPIN = 1.1;

/** One draw of talents after another: from the stone through the sphere's spin to the decision on what it has brought. */
export class TalentCycle extends DrawCycle<TalentDrawInfo, OpenTalentState> {
  /** The one cycle of the run. */
  static readonly ins = new TalentCycle(OpenTalentState);

  readonly events = {
    free: EventConfig.TALENT_CLICK,
    swap: EventConfig.TALENT_CHANGE,
    sale: EventConfig.TALENT_ITEM_SHOW,
    soldOut: EventConfig.TALENT_SELL_ACT,
    stop: [EventConfig.TALENT_SETTING_UPDATE, EventConfig.TALENT_AUTO_UPDATE],
  };
  readonly pile = new Pile<TalentDrawInfo>({
    placeOf({ openId }) {
      const row = TalentPto.getTableOf(openId);
      // Fight type 2 with index 3 gives "2 3". The space matters: without it, 1 and 12 would read
      // the same as 11 and 2.
      return `${row?.fightType} ${row?.index}`;
    },
    forceOf: ({ swapForce }) => getInt64(swapForce),
    passes: (drawn) => TalentSettingPto.autoTrue(drawn),
    // This module and `TalentDrawsPto` import each other. Inside arrow functions the class is
    // looked up at the call, not while the modules are still loading.
    sell: (indexes) => TalentDrawsPto.rpc_server_talent_sell(indexes),
    swap: (index) => TalentDrawsPto.rpc_server_talent_swap(index),
    selling: () => PendingCall.waitingArgs(TalentDrawsPto.rpc_server_talent_sell).flat(2),
    isSwapping: () => PendingCall.awaits(TalentDrawsPto.rpc_server_talent_swap),
  });

  /** Whether the server has granted this draw. */
  private _ret = false;

  protected get requests() {
    const { rpc_server_talent_draw, rpc_server_talent_sell, rpc_server_talent_swap } = TalentDrawsPto;
    return [rpc_server_talent_draw, rpc_server_talent_sell, rpc_server_talent_swap];
  }

  /** Spends stones; false when nothing was sent. */
  draw(isAutomatic: boolean): boolean {
    // Refuses while something else is going on, while a drawn talent waits, and for a draw by hand
    // during automatic repetition.
    if (this.holdsUp() || this.pile.first || (this.isRepeat && !isAutomatic)) return false;
    const { switches, tSetting } = TalentSettingPto;
    const { talentMisc } = TalentPto;
    // With the switch on and an amount of 5, an automatic draw wants 5. An amount of 0 or none
    // falls back to 1, as does a draw by hand.
    const wanted = (isAutomatic && switches.isOn("dz") && tSetting?.amount) || 1;
    const count = affordable(talentMisc.actTalentCost, wanted);
    // Leaves before the fields below are touched, so a refused draw does not disturb the state.
    if (!count || !TalentDrawsPto.rpc_server_talent_draw(count)) return false;
    TalentSettingPto.isEought = false;
    // A true left over from the previous draw would end the spin after one turn, before the new
    // answer was there.
    this._ret = false;
    this.isAutomatic = isAutomatic;
    this.playClickAction();
    return true;
  }

  /** The server has drawn: for each slot the best stays. */
  drawn(): void {
    this._ret = true;
    this.pile.weed(this.isFiltered);
  }

  /** Spins the sphere, again and again until the server has answered. */
  private playClickAction() {
    this.state = OpenTalentState.CLICK;
    emit(EventConfig.TALENT_ACT_UPDATE, SPIN_EFFECT, 1, EffectType.ACTION);
    // The answer is looked at just between turns: one that comes after 0.3 seconds shows at 1.1,
    // one after 1.5 seconds at 2.2.
    this.pause.before(() => (this._ret ? this.playEnd() : this.playClickAction()), SPIN);
  }

  private playEnd() {
    // Set before the events go out, because listeners can read it through `TalentDrawsPto.state`.
    this.state = OpenTalentState.END;
    if (this.isFiltered && this.choices.length) showTips("满足条件，自动领悟已暂停");
    this.ask();
    emit(EventConfig.TALENT_ITEM_SHOW);
    this.carryOn(0);
  }

  protected ask() {
    const views = ViewManager.Instance;
    if (!this.choices.length || views.isOpen(ViewConfig.TALENT_VS)) return;
    if (this.isRepeat) this.waitForPlayer();
    // Outside the talent screens this event is left out; during repetition the red dot, lit just
    // before, still calls the player.
    if (views.checkIsInTalent()) emit(EventConfig.TALENT_VS_UPDATE);
  }

  private waitForPlayer() {
    TalentSettingPto.isEought = true;
    light(RedDotConfig.TALENT_RED, true);
    emit(EventConfig.TALENT_AUTO_UPDATE);
  }

  protected drawAgain() {
    // Passing true gets past the check that turns away draws by hand during repetition.
    const isSent = this.draw(true);
    if (isSent) emit(EventConfig.TALENT_AUTO_UPDATE);
    return isSent;
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.TALENT_ITEM_SHOW]: [reason?: "sell"];
  }
}
