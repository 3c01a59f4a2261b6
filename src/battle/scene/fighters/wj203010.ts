import type { FightObject } from "../../map/FightObject";
import { General } from "../../map/General";

/** Huang Zhong, whose arrows burn after his first breakthrough. */
export class wj203010 extends General {
  protected override shoot(target: FightObject) {
    super.shoot(target, this.getBuffByType("tp_buff1").length ? "tx_jn_ty_jian_huo" : undefined);
  }
}
