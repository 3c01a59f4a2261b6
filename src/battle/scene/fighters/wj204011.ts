import { General } from "../../map/General";

/** Diao Chan, who dances in a whirl of petals. */
export class wj204011 extends General {
  override performSkill(castId: number) {
    super.performSkill(castId);
    this.playEffect("tx_jn_ty_meihuo");
  }
}
