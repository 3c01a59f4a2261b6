import { BaseSkill } from "./BaseSkill";

/** 帝星庇佑: golden light on the caster, and a column of it on each of his generals. */
export class jn201008 extends BaseSkill {
  protected override hitEffectEnd() {
    for (const ally of this.targets)
      if (ally !== this.caster && !ally.isDie) ally.playEffect("tx_jn_ty_huguang");
  }
}
