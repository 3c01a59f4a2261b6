import type { Point } from "@/engine/geometry";
import { GameConst } from "@/startup/config/GameConst";
import type { FightObject } from "../../map/FightObject";
import { SkillCast } from "./SkillCast";
import { SkillEffectType as Layout } from "./SkillConst";

/** The layouts that last until the server ends them. */
const LASTING: (Layout | undefined)[] = [
  Layout.SELF_LOOP,
  Layout.TARGET_LOOP,
  Layout.SCENE_LOOP,
  Layout.LX_LOOP,
];
const LINE_OFFSET = { x: 0, y: 30 };

/** Stages the blow of a cast in the layout that its row of `info_skill` names: effects, projectiles and lines. */
export class BaseSkill extends SkillCast {
  /** Ticks come after this much of their time: 0.5 at double pace. */
  static timeScale = 1;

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

  /** Calls the function so many times, so many seconds apart at normal pace, for as long as the skill lives. */
  protected repeat(interval: number, times: number, action: () => void) {
    this.field.timers.every(interval * BaseSkill.timeScale, times, () => {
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
