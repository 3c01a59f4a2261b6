import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import type { Tween } from "@/engine/tween";
import { TableConfig } from "@/foundation/config/TableConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { tableRow } from "@/foundation/service/tables";
import { BattleAniFactor, SkillPerformAction } from "../../map/BattleAniFactor";
import type { SkillInfo } from "../../map/commands";
import type { FightObject } from "../../map/FightObject";
import { MapConst } from "../../map/MapConst";
import { MapUtil } from "../../map/MapUtil";
import { needed } from "../../map/rows";
import type { BattleField } from "../BattleField";
import { BattleEffectManager } from "../effects/BattleEffectManager";
import type { BattleSkillRow } from "./SkillConst";

/** The motions that need a target, and how far each has come when its blow lands. */
const AIMED_MOTIONS: Record<number, number | undefined> = {
  [SkillPerformAction.ShootAction]: 0.6,
  [SkillPerformAction.DrawSector]: 0.2,
  [SkillPerformAction.RushToTarget]: 0.5,
};

/** One cast of a skill up to its blow: who casts and at whom, the charge and the motion. It never changes a hit point. */
export abstract class SkillCast {
  protected row!: BattleSkillRow;
  protected caster!: FightObject;
  protected field!: BattleField;
  protected skillInfo: SkillInfo = {};
  protected targets: FightObject[] = [];
  /** The tile that it aims at, if it does. */
  protected scenePos: Point | undefined;
  protected isInterrupted = false;
  protected isDestroyed = false;

  private _skillType = "";
  private id = 0;
  private charge: Tween<Node> | undefined;

  /** Who casts it; nobody once it is over. */
  get casterObj() {
    return this.isDestroyed ? undefined : this.caster;
  }

  /** Its key in `info_skill`. */
  get skillType() {
    return this._skillType;
  }

  /** Makes it this cast. */
  init(skillType: string, id: number, skillInfo: SkillInfo, caster: FightObject, field: BattleField) {
    this.row = needed(tableRow<BattleSkillRow>(TableConfig.INFO_SKILL, skillType), `the skill ${skillType}`);
    this._skillType = skillType;
    this.id = id;
    this.skillInfo = skillInfo;
    this.caster = caster;
    this.field = field;
    const { tids, pos } = skillInfo;
    this.targets = Array.isArray(tids) ? tids.flatMap((fid) => field.getObjByFid(fid) ?? []) : [];
    if (pos?.length === 2) this.scenePos = MapUtil.wire2xy(pos);
  }

  /** Begins the cast. */
  perform() {
    const { caster, effects } = this;
    const { singSecs, performEffect, performAction = 0 } = this.row;
    caster.stopRun();
    if (!singSecs) {
      if (performEffect) effects.objPosOnceEffect(caster, performEffect, undefined, Math.random() * 360);
      this.hit();
      return;
    }
    if (performEffect) effects.playSceneLoopEffect(caster, performEffect, this.suffix, caster.node.position);
    const [actionNode, target] = [caster.getActionNode(), this.targets[0]?.node];
    this.charge = BattleAniFactor.ins.performSkillChargeAction(
      performAction,
      actionNode,
      caster.node,
      target,
      singSecs,
      () => {
        this.stopCharge();
        this.hit();
      },
    );
  }

  /** Every engine frame while the server holds the cast. */
  battleHeartbeat(_dt: number) {}

  /** The server ends the cast: 0 at its end, above 0 to break it off. Shots that are under way still land. */
  skillStop(intr: number) {
    console.log(`--- skillStop ${this._skillType} ---`);
    if (intr > 0) this.isInterrupted = true;
    if (intr !== 0) this.stopCharge();
    this.stopLoopEffect();
    this.caster.removeSkill(this.id);
  }

  /** For developers: one more target. */
  debugSetTarget(target: FightObject) {
    this.targets.push(target);
  }

  protected get effects() {
    return BattleEffectManager.ins;
  }

  /** Of projectiles, in pixels a second. */
  protected get flySpeed() {
    return (this.row.flySpeed ?? 0) * MapConst.GRID_WIDTH;
  }

  /** Where it strikes: its tile, else its first target, else the caster. */
  protected get aim(): Point {
    return this.scenePos ?? (this.targets[0] ?? this.caster).node.position;
  }

  /** The direction to the first target in degrees; up the map without one. */
  protected get direction() {
    return this.targets.length ? MapUtil.getAngle(this.caster.node, this.targets[0].node) : 90;
  }

  /** The motion of the blow, up to the moment at which it lands. */
  protected hit() {
    if (this.isInterrupted) return;
    const { caster } = this;
    const { hitSound, hitAction } = this.row;
    const target = this.targets[0]?.node;
    AudioManager.ins.playSound(hitSound);
    if (!hitAction || (AIMED_MOTIONS[hitAction] && !target)) {
      this.playHitEffect();
      return;
    }
    BattleAniFactor.ins.performSkillHitAction(
      hitAction,
      caster.node,
      caster.getActionNode(),
      target,
      (progress) => {
        if (progress === (AIMED_MOTIONS[hitAction] ?? 1)) this.playHitEffect();
      },
    );
  }

  /** What the blow shows. */
  protected abstract playHitEffect(): void;

  /** Takes away what lasts. */
  protected abstract stopLoopEffect(): void;

  /** The show is over. */
  protected destroySkill() {
    this.isDestroyed = true;
    this.caster.removeSkill(this.id);
  }

  /** Tells its lasting effects from those of other casts. */
  protected get suffix() {
    return String(this.id);
  }

  private stopCharge() {
    if (!this.charge) return;
    BattleAniFactor.ins.stopCharge(this.charge);
    this.charge = undefined;
    this.effects.removeSceneLoopEffect(this.caster, this.row.performEffect ?? "", this.suffix);
  }
}
