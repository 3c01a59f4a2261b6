import { EffectLayer } from "../../BattleConst";
import { BaseSkill } from "./BaseSkill";

/** 白马箭雨: a mark on the ground, and a rain of arrows on it. */
export class jn203004 extends BaseSkill {
  protected mark = "tx_jn_ty_jianyu_di";
  protected arrows = "tx_jn_ty_jianyu";

  protected override playHitEffect() {
    this.effects.playSceneOnceEffect(this.caster, this.mark, this.aim, 1, undefined, EffectLayer.Bottom);
    this.effects.playSceneOnceEffect(this.caster, this.arrows, this.aim);
    this.destroySkill();
  }
}
