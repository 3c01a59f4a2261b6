import { AreaSkill } from "./AreaSkill";

/** 武圣青龙: three blade waves along one line. */
export class jn202012 extends AreaSkill {
  protected override playHitEffect() {
    const end = this.ahead(this.arg(2));
    this.repeat(0.2, 3, () =>
      this.effects.onObjShoot2Pos(this.caster, end, "tx_jn_ty_feidao", true, undefined, this.flySpeed),
    );
  }
}
