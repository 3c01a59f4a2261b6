import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import type { Tween } from "@/engine/tween";
import { TableConfig } from "@/foundation/config/TableConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { TableManager } from "@/foundation/service/TableManager";
import { GameConst } from "@/startup/config/GameConst";
import type { SkillInfo } from "../../map/commands";
import type { FightObject } from "../../map/FightObject";
import { MapConst } from "../../map/MapConst";
import { MapUtil } from "../../map/MapUtil";
import { needed } from "../../map/rows";
import { BattleAniFactor, SkillPerformAction } from "../BattleAniFactor";
import { BattleEffectManager } from "../effects/BattleEffectManager";
import { type BattleSkillRow, SkillEffectType as Layout } from "./SkillConst";

/** The motions that need a target, and how far each has come when its blow lands. */
const AIMED_MOTIONS: Record<number, number | undefined> = {
  [SkillPerformAction.ShootAction]: 0.6,
  [SkillPerformAction.DrawSector]: 0.2,
  [SkillPerformAction.RushToTarget]: 0.5,
};
/** The layouts that last until the server ends them. */
const LASTING: (Layout | undefined)[] = [
  Layout.SELF_LOOP,
  Layout.TARGET_LOOP,
  Layout.SCENE_LOOP,
  Layout.LX_LOOP,
];
const LINE_OFFSET = { x: 0, y: 30 };

/** Stages one cast from its row of `info_skill`: charge, motion, effects and projectiles. It never changes a hit point. */
export class BaseSkill {
  /** Ticks come after this much of their time: 0.5 at double pace. */
  static timeScale = 1;

  protected row!: BattleSkillRow;
  protected caster!: FightObject;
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
  init(skillType: string, id: number, skillInfo: SkillInfo, caster: FightObject) {
    this.row = needed(
      TableManager.Instance.getTable<BattleSkillRow>(TableConfig.INFO_SKILL, skillType),
      `the skill ${skillType}`,
    );
    this._skillType = skillType;
    this.id = id;
    this.skillInfo = skillInfo;
    this.caster = caster;
    const { tids, pos } = skillInfo;
    this.targets = Array.isArray(tids) ? tids.flatMap((fid) => caster.field?.getObjByFid(fid) ?? []) : [];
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
  protected playHitEffect() {
    if (this.isInterrupted || this.isDestroyed) return;
    const { effectType, skillEffect, hurtEffect } = this.row;
    if (effectType && (skillEffect || hurtEffect)) this.layouts[effectType]?.();
    else this.destroySkill();
  }

  protected getEffectOffset(): Point {
    return { x: 0, y: 0 };
  }

  /** Effects are drawn pointing up. */
  protected getEffectAngle() {
    return this.direction - 90;
  }

  /** Without a number, the size that suits the fighter. */
  protected getEffectScale(): number | undefined {
    return undefined;
  }

  protected getShootOffset(): Point {
    return { x: 0, y: 0 };
  }

  /** The blow reaches all targets. */
  protected hitEffectEnd() {
    for (const target of this.targets) this.hurt(target);
  }

  /** A line has reached its target. */
  protected line2Target(target: FightObject) {
    this.hurt(target);
  }

  /** A projectile has landed; on a fighter, if it was aimed at one. */
  protected bulletFlyEnd(target: FightObject | undefined) {
    if (target) this.hurt(target);
  }

  /** One tick of a skill that strikes several times. */
  protected handleHitInterval() {
    if (this.row.effectType === Layout.TARGET_INTERVAL_HIT) {
      for (const target of this.targets) if (!target.isDie) this.showOn(target);
      return;
    }
    this.showOn(this.caster);
    this.hitEffectEnd();
  }

  /** One tick of a skill that shoots several times. */
  protected handleShootInterval(onLanded: () => void) {
    if (this.row.effectType === Layout.ZD_SCENE_INTERVAL_SHOOT) this.shoot(undefined, onLanded);
    else if (!this.targets[0].isDie) this.shoot(this.targets[0], onLanded);
  }

  /** Takes away what lasts. */
  protected stopLoopEffect() {
    const { caster, effects, suffix } = this;
    const { effectType, skillEffect } = this.row;
    if (!skillEffect || !LASTING.includes(effectType)) return;
    effects.removeSceneLoopEffect(caster, skillEffect, suffix);
    for (const { fid } of this.targets) {
      effects.onObjRemoveLoopEff(fid, skillEffect, suffix);
      effects.line2TargetFinish(caster.fid, skillEffect, fid);
    }
    this.destroySkill();
  }

  /** The show is over. */
  protected destroySkill() {
    this.isDestroyed = true;
    this.caster.removeSkill(this.id);
  }

  /** Calls the function so many times, so many seconds apart at normal pace, for as long as the skill lives. */
  protected repeat(interval: number, times: number, action: () => void) {
    this.caster.field?.timers.every(interval * BaseSkill.timeScale, times, () => {
      if (!this.isDestroyed) action();
    });
  }

  /** The steps of each layout at the moment of the blow. */
  private readonly layouts: Record<Layout, () => void> = {
    [Layout.SELF_ONCE]: () => {
      this.showOn(this.caster);
      this.hitEffectEnd();
      this.destroySkill();
    },
    [Layout.SELF_LOOP]: () => this.keepOn([this.caster]),
    [Layout.TARGET_ONCE]: () => {
      for (const target of this.targets) this.showOn(target);
      this.destroySkill();
    },
    [Layout.TARGET_LOOP]: () => this.keepOn(this.targets),
    [Layout.SCENE_ONCE]: () => {
      this.effects.playSceneOnceEffect(this.caster, this.effect, this.aim, this.getEffectScale());
      this.destroySkill();
    },
    [Layout.SCENE_LOOP]: () =>
      this.effects.playSceneLoopEffect(this.caster, this.effect, this.suffix, this.aim),
    [Layout.SELF_INTERVEL_ATK]: () => this.strikeInTicks(),
    [Layout.TARGET_INTERVAL_HIT]: () => this.strikeInTicks(),
    [Layout.ZD_SINGLE_ONCE_SHOOT]: () => this.shootTogether(this.targets.slice(0, 1)),
    [Layout.ZD_SINGLE_INTERVAL_SHOOT]: () =>
      this.targets.length ? this.shootInTicks() : this.destroySkill(),
    [Layout.ZD_MULTI_TOGETHER_SHOOT]: () => this.shootTogether(this.targets),
    [Layout.ZD_SCENE_ONCE_SHOOT]: () => {
      this.shoot(undefined, () => {});
      this.destroySkill();
    },
    [Layout.ZD_SCENE_INTERVAL_SHOOT]: () => this.shootInTicks(),
    [Layout.LX_ONCE]: () => {
      for (const target of this.targets)
        this.effects.line2TargetOnce(this.caster, target, this.effect, LINE_OFFSET, () =>
          this.line2Target(target),
        );
      if (!this.targets.length) this.destroySkill();
    },
    [Layout.LX_LOOP]: () => {
      for (const target of this.targets) this.effects.line2TargetContinue(this.caster, target, this.effect);
    },
  };

  private get effect() {
    return this.row.skillEffect ?? "";
  }

  private get suffix() {
    return String(this.id);
  }

  private stopCharge() {
    if (!this.charge) return;
    BattleAniFactor.ins.stopCharge(this.charge);
    this.charge = undefined;
    this.effects.removeSceneLoopEffect(this.caster, this.row.performEffect ?? "", this.suffix);
  }

  private hurt(target: FightObject) {
    const { hurtEffect } = this.row;
    if (hurtEffect && !target.isDie) target.clientHurt(this.caster, hurtEffect, true, true);
  }

  private get pose() {
    return [this.getEffectOffset(), this.getEffectAngle(), this.getEffectScale()] as const;
  }

  private showOn(fighter: FightObject) {
    if (this.effect) this.effects.objOnceEffect(fighter, this.effect, fighter.getActionNode(), ...this.pose);
  }

  private keepOn(fighters: FightObject[]) {
    for (const one of fighters)
      this.effects.onObjAddLoopEff(one, this.effect, this.suffix, one.getActionNode(), ...this.pose);
  }

  private shoot(target: FightObject | undefined, onLanded: () => void) {
    const aim = target?.node.position ?? this.aim;
    this.effects.onObjShoot2Pos(
      this.caster,
      aim,
      this.effect,
      true,
      this.getShootOffset(),
      this.flySpeed,
      () => {
        this.bulletFlyEnd(target);
        onLanded();
      },
    );
  }

  /** A function at whose last call the skill ends. */
  private endAfter(calls: number) {
    let left = calls;
    if (!left) this.destroySkill();
    return () => {
      if (--left === 0) this.destroySkill();
    };
  }

  private shootTogether(targets: FightObject[]) {
    const onLanded = this.endAfter(targets.length);
    for (const target of targets) this.shoot(target, onLanded);
  }

  private strikeInTicks() {
    this.inTicks((done) => {
      this.handleHitInterval();
      done();
    });
  }

  private shootInTicks() {
    this.inTicks((done) => this.handleShootInterval(done));
  }

  private inTicks(tick: (done: () => void) => void) {
    const { times = 0, interval = 0 } = this.row.effectParams ?? {};
    const done = this.endAfter(times);
    if (times) this.repeat(interval / GameConst.GAME_FAME_RATE, times, () => tick(done));
  }
}
