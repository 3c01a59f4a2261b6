/*
 * Sends the caster rushing to the aimed tile with a looping trail, and plays the row's inherited
 * blow from the motion's callback, once the trail is gone. Without a tile the blow follows at
 * once.
 */
import { AudioManager } from "@/foundation/service/AudioManager";
import { BattleAniFactor, SkillPerformAction } from "../../map/BattleAniFactor";
import { MapUtil } from "../../map/MapUtil";
import { BaseSkill } from "./BaseSkill";

const TRAIL = "tx_jn_ty_chongfeng";

/** 七进七出: a rush to the weakest enemy general, and a thrust. */
export class jn202009 extends BaseSkill {
  protected override hit() {
    if (this.isInterrupted) return;
    const { caster, effects, scenePos } = this;
    AudioManager.ins.playSound(this.row.hitSound);
    caster.stopRun();
    if (!scenePos) {
      this.playHitEffect();
      return;
    }
    const angle = this.getEffectAngle();
    // The negative distance puts the trail behind him: at angle 0 it sits at x -45.
    const behind = MapUtil.getForwardPos({ x: 0, y: 0 }, angle, -45);
    effects.onObjAddLoopEff(caster, TRAIL, "jn202009", caster.getActionNode(), behind, angle);
    const motion = SkillPerformAction.RushToTarget;
    BattleAniFactor.ins.performSkillHitAction(motion, caster.node, caster.getActionNode(), scenePos, () => {
      effects.onObjRemoveLoopEff(caster.fid, TRAIL, "jn202009");
      this.playHitEffect();
    });
  }

  /** Its effects are drawn pointing right. */
  protected override getEffectAngle() {
    // No quarter turn is taken off as in `BaseSkill`: a target straight up gives 90 here, not 0.
    return this.targets.length ? this.direction : 0;
  }
}
