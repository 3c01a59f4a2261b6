import type { AttackRecord } from "../../map/commands";
import type { FightObject } from "../../map/FightObject";
import { General } from "../../map/General";

/** Zhang Liao, whose blows splash after his third breakthrough. */
export class wj202010 extends General {
  override attack(target: FightObject, record: AttackRecord) {
    super.attack(target, record);
    if (!target.isDie && record.extra.jn202010_tp3) target.playEffect("tx_jn_ty_dao_jianshe");
  }
}
