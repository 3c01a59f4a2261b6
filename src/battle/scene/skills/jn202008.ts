import { BaseSkill } from "./BaseSkill";

/** 横扫千军: the halberd's great arc, under which everybody reels. */
export class jn202008 extends BaseSkill {
  protected override getEffectScale() {
    return 1.9;
  }

  protected override hitEffectEnd() {
    for (const target of this.targets) target.clientHurt(this.caster, "tx_jn_ty_zhong_sj", true, true);
  }
}
