import type { Point } from "@/engine/geometry";
import { tween } from "@/engine/tween";
import { AudioManager } from "@/foundation/service/AudioManager";
import { Building } from "../Building";
import type { FightObject } from "../FightObject";

/** A tower that attacks: it ducks, flares at its top and sends its row's projectile. */
export class Defence extends Building {
  /** Where its shots leave, from its centre. */
  protected muzzle: Point = { x: 0, y: 36 };

  override attack(target: FightObject) {
    if (this._isDie) return;
    const { timeScale } = Building;
    tween(this.actionNode)
      .to(0.12 * timeScale, { scaleX: 1.06, scaleY: 0.9, y: -3 })
      .call(() => this.fire(target))
      .to(0.08 * timeScale, { scaleX: 0.96, scaleY: 1.08, y: 2 })
      .to(0.12 * timeScale, { scaleX: 1, scaleY: 1, y: 0 })
      .start();
  }

  /** Sends the projectile, and calls `land` when it is there. */
  protected send(projectile: string, target: FightObject, land: () => void) {
    this.effects?.onObjShoot2Target(this, target, projectile, true, this.muzzle, undefined, land);
  }

  private fire(target: FightObject) {
    if (this._isDie) return;
    const { atkSound, performEffect, projectile, hurtEffect } = this._resInfo;
    AudioManager.ins.playSound(atkSound);
    if (performEffect) this.effects?.objOnceEffect(this, performEffect, this.actionNode, this.muzzle);
    if (projectile) this.send(projectile, target, () => target.clientHurt(this, hurtEffect, true, false));
  }
}
