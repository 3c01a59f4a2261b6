import { BaseSkill } from "./BaseSkill";

/** 狂沙乱舞: sand whirls up around the caster and becomes his shield. */
export class jn201001 extends BaseSkill {
  protected override playHitEffect() {
    if (!this.isInterrupted) this.caster.playEffect("tx_jn_ty_shayun");
    this.destroySkill();
  }
}
