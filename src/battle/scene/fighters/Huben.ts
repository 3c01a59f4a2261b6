import type { FightObject } from "../../map/FightObject";
import { Soldier } from "../../map/Soldier";
import { BattleEffectManager } from "../effects/BattleEffectManager";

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
