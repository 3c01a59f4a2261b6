import type { FightObject } from "../../map/FightObject";
import { General } from "../../map/General";

/** The special action by which her butterfly hops from one enemy to the next. */
export const TP1_SPEC_KEY = "jn204007_tp1";
/** The butterfly. */
export const ZD_HD = "tx_jn_zd_hudie";

/** Da Qiao, who sends butterflies. */
export class wj204007 extends General {
  protected override shoot(target: FightObject) {
    super.shoot(target, ZD_HD);
  }
}
