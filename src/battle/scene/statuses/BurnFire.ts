import type { FightObject } from "../../map/FightObject";
import { BaseStatus } from "./BaseStatus";

/** Flames that flare whenever they hurt. */
export class BurnFire extends BaseStatus {
  override performHurt(target: FightObject) {
    target.clientHurt(undefined, "tx_jn_ty_huo_sj", false, false);
  }
}
