import { BattleEffectManager } from "../../scene/effects/BattleEffectManager";
import type { FightObject } from "../FightObject";
import { General } from "../General";

/** Guan Yu, whose glaive draws a green arc. */
export class wj202012 extends General {
  protected override strike(target: FightObject) {
    BattleEffectManager.ins.onObjAttack(this, target, "tx_jn_ty_qinglong", this.actionNode, 1);
    super.strike(target);
  }
}
