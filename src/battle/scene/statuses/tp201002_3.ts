import type { FightObject } from "../../map/FightObject";
import { MapUtil } from "../../map/MapUtil";
import { BaseStatus } from "./BaseStatus";

/** Liao Hua's answer to a blow that he has dodged: a thrust at the attacker. */
export class tp201002_3 extends BaseStatus {
  override performHurt(target: FightObject) {
    const { owner } = this;
    owner.playEffect("tx_jn_ty_fanji", MapUtil.getAngle(owner.node, target.node));
    target.clientHurt(owner, "tx_jn_ty_sj_01", true, true);
  }
}
