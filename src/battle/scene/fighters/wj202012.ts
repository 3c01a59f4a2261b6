import type { FightObject } from "../../map/FightObject";
import { General } from "../../map/General";
import { BattleEffectManager } from "../effects/BattleEffectManager";

/** Guan Yu, whose glaive draws a green arc. */
export class wj202012 extends General {
  protected override strike(target: FightObject) {
    BattleEffectManager.ins.onObjAttack(this, target, "tx_jn_ty_qinglong", this.actionNode, 1);
    super.strike(target);
  }
}
