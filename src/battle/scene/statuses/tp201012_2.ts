import { EffectLayer } from "../../BattleConst";
import { BattleEffectManager } from "../effects/BattleEffectManager";
import { BaseStatus } from "./BaseStatus";

/** Zhang Fei's bond with the generals who share his wounds: a line on the ground from him to each. */
export class tp201012_2 extends BaseStatus {
  private static readonly LINE = "tx_jn_lx_lianjie";

  override get uniqueId() {
    return `${this.type}_${this.record.from}`;
  }

  override onAdd() {
    const giver = this.owner.field?.getObjByFid(this.record.from);
    if (giver && giver !== this.owner)
      BattleEffectManager.ins.line2TargetContinue(
        giver,
        this.owner,
        tp201012_2.LINE,
        undefined,
        EffectLayer.Bottom,
      );
  }

  override onRemove() {
    BattleEffectManager.ins.line2TargetFinish(this.record.from, tp201012_2.LINE, this.owner.fid);
  }
}
