import { General } from "../../map/General";

/** Zhang Jiao, who draws the thunder down to himself before he throws it. */
export class wj204012 extends General {
  override performSkill(castId: number) {
    super.performSkill(castId);
    this.playEffect("tx_jn_ty_tianlei");
  }
}
