import { General } from "../../map/General";

/** Zhang Fei, under whose roar the ground breaks. */
export class wj201012 extends General {
  override performSkill(castId: number) {
    super.performSkill(castId);
    this.playEffect("tx_jn_ty_zhendi");
  }
}
