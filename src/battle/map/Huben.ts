import { BattleEffectManager } from "../scene/effects/BattleEffectManager";
import type { FightObject } from "./FightObject";
import { Soldier } from "./Soldier";

/** The lord's guard, whose every blow draws a slash. */
export class Huben extends Soldier {
  /** The soldier kind that this class shows. */
  static readonly SID = 105;

  protected override strike(target: FightObject) {
    const { atkEffect, hurtEffect } = this._info;
    if (atkEffect)
      BattleEffectManager.ins.onObjAttack(this, target, atkEffect, this.actionNode, this.effectScale);
    target.clientHurt(this, hurtEffect, true, true);
  }
}
