/*
 * Turns the last idle record into a heap on the cart: the fill becomes a load step, and the step
 * picks the animation and decides whether an effect plays. It has no timer and listens to nothing,
 * so its owner must call refresh after each change.
 */
import { Skeleton } from "@/engine/components/Skeleton";
import type { Node } from "@/engine/Node";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { EffectBase } from "@/foundation/picture/EffectBase";
import { ServerTime } from "@/foundation/service/ServerTime";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { cartLoad, idleFill } from "./idleIncome";
import { PvePto } from "./PvePto";

/** The cart that carries the idle income: the more has gathered, the higher its heap. */
export class TaxCart extends BaseComponent {
  @BindView(Skeleton) private mache!: Skeleton;
  @BindView() private bNode!: Node;

  private _eft: EffectBase | undefined;

  /** Shows the income as it was last told. */
  refresh() {
    const info = PvePto.pveHookInfo;
    // An empty record, idle income not yet granted or a locked feature all give the empty cart.
    const isLoaded = info?.rewards.length && PvePto.pveInfo?.isHook && !openLock(UnLockConfig.GJ);
    const load = isLoaded ? cartLoad(idleFill(info, ServerTime.now())) : 0;
    // Animation names start at 1: load 0 plays mache1, load 2 plays mache3.
    this.mache.play(`mache${load + 1}`, true);
    if (load) {
      // Repeated refreshes keep the running effect instead of adding another.
      this._eft ??= playEffect(`tx_ui_guaji_${load}`, this.bNode, 0);
    } else {
      this._eft?.destroy();
      // Must be cleared along with the destroy, or the next load would hold on to the dead effect
      // and start none.
      this._eft = undefined;
    }
  }
}
