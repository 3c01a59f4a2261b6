import type { Point } from "@/engine/geometry";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { EffectLayer } from "../../BattleConst";
import type { BattleType } from "../../BattleType";
import type { FightObject } from "../../map/FightObject";
import { FightTimers } from "../FightTimers";
import { AtkEffect } from "./AtkEffect";
import { Effect } from "./Effect";
import { FlyWeapon } from "./FlyWeapon";
import { LineEffect } from "./LineEffect";
import { type Finish, RunningEffects } from "./RunningEffects";

/** Hears that a projectile has landed. */
type Landing<Aim> = (name: string, aim: Aim) => void;

const ZERO: Point = { x: 0, y: 0 };
const FIREWORK = "tx_jn_ty_bao";

const keyOf = (fid: number, name: string, suffix: string | number) => `${fid}&_&${name}&_&${suffix}`;
const plus = (a: Point, b: Point): Point => ({ x: a.x + b.x, y: a.y + b.y });

/** Every effect, projectile, slash and line of a fight: it knows their layouts, and places and plays them. */
export class BattleEffectManager {
  private static _ins: BattleEffectManager | undefined;

  /** The manager of this fight; leaving the battle drops it. */
  static get ins() {
    BattleEffectManager._ins ??= new BattleEffectManager();
    return BattleEffectManager._ins;
  }

  /** The number of the server's frame that was replayed last. */
  battleFrame = 0;

  private readonly prefabs = new Map<string, Prefab>();
  private readonly running = new RunningEffects();
  private readonly timers = new FightTimers();
  private layers: { bottom: Node; top: Node } | undefined;
  /** Between a fight's end and the next scene, blows that were under way show nothing. */
  private isOver = false;

  /** Takes the layers under and over the fighters. */
  initBattle(_battleType: BattleType, bottom: Node, top: Node) {
    this.layers = { bottom, top };
  }

  /** Files layouts of effects by name; a name keeps its first one. */
  addEffectPrefabs(prefabs: Record<string, Prefab>) {
    for (const [name, prefab] of Object.entries(prefabs))
      if (!this.prefabs.has(name)) this.prefabs.set(name, prefab);
  }

  /** Forgets these layouts. */
  removeEffectPrefabs(names: Iterable<string>) {
    for (const name of names) this.prefabs.delete(name);
  }

  /** Forgets all layouts. */
  removeAllEffectPrefabs() {
    this.prefabs.clear();
  }

  /** The layout of a name, for fighters that keep effects of their own. */
  getEffectPrefab(name: string) {
    return this.prefabs.get(name);
  }

  /** The layer under the fighters, or else the one over them. */
  getEffectLayer(layer?: EffectLayer): Node {
    if (!this.layers) throw new Error("effects have no layers outside a fight");
    return layer === EffectLayer.Bottom ? this.layers.bottom : this.layers.top;
  }

  /** A scene is built, or its fight begins. */
  onBattleStart() {
    this.isOver = false;
  }

  /** Every engine frame: lines follow their fighters. */
  battleHeartbeat(_dt: number) {
    this.running.moveLines();
  }

  /** Four bursts of fireworks, which outlast the fight. */
  onBattleFullVectory() {
    const prefab = this.prefabs.get(FIREWORK);
    const top = this.getEffectLayer();
    this.timers.every(0.2, 4, () => {
      if (!prefab || !top.isValid) return;
      const node = prefab.create();
      node.position = { x: Math.random() * top.width, y: 360 + Math.random() * top.height };
      node.scale = 3;
      node.getComponent(Effect)?.play(top, () => node.destroy());
    });
  }

  /** Ends everything; nobody is called back any more. */
  onBattleEnd() {
    this.isOver = true;
    this.running.clear();
  }

  /** The battle is left. */
  onExitBattle() {
    this.onBattleEnd();
    this.timers.clear();
    this.prefabs.clear();
    if (BattleEffectManager._ins === this) BattleEffectManager._ins = undefined;
  }

  /** Plays an effect once on a node of a fighter. */
  objOnceEffect(
    obj: FightObject,
    name: string,
    parent: Node,
    offset = ZERO,
    angle = 0,
    scale?: number,
    finish?: Finish,
  ) {
    const effect = this.takeFor(obj, name, this.battleFrame, offset, angle, scale);
    if (!effect) return;
    const onEnd = this.running.ending(effect, name, finish);
    if (!effect.recipe.onMap) effect.play(parent, onEnd);
    else {
      effect.node.position = plus(obj.node, offset);
      this.playOnMap(effect, EffectLayer.Top, onEnd);
    }
  }

  /** Plays an effect once where a fighter stands now. */
  objPosOnceEffect(
    obj: FightObject,
    name: string,
    offset = ZERO,
    angle = 0,
    scale?: number,
    finish?: Finish,
  ) {
    const effect = this.takeFor(obj, name, this.battleFrame, plus(obj.node, offset), angle, scale);
    if (effect) this.playOnMap(effect, EffectLayer.Top, this.running.ending(effect, name, finish));
  }

  /** Plays an effect once on the map. */
  playSceneOnceEffect(
    obj: FightObject,
    name: string,
    at: Point,
    scale = 1,
    finish?: Finish,
    layer?: EffectLayer,
  ) {
    const effect = this.takeFor(obj, name, 10000 * at.x + at.y, at, 0, scale);
    if (effect) this.playOnMap(effect, layer, this.running.ending(effect, name, finish));
  }

  /** Lets an effect run on a node of a fighter until it is removed or the fighter dies. */
  onObjAddLoopEff(
    obj: FightObject,
    name: string,
    suffix: string,
    parent: Node,
    offset = ZERO,
    angle = 0,
    scale?: number,
  ) {
    if (!obj.isDie)
      this.running.keep(this.takeFor(obj, name, suffix, offset, angle, scale), obj.fid)?.play(parent);
  }

  /** Moves such an effect. */
  updateTopHeadBuffPos(obj: FightObject, name: string, suffix: string, position: Point) {
    this.running.moveLoop(keyOf(obj.fid, name, suffix), position);
  }

  /** Ends such an effect. */
  onObjRemoveLoopEff(fid: number, name: string, suffix: string) {
    this.running.endLoop(keyOf(fid, name, suffix));
  }

  /** Lets an effect run on the map until it is removed. */
  playSceneLoopEffect(obj: FightObject, name: string, suffix: string, at: Point, layer?: EffectLayer) {
    const effect = this.running.keep(this.takeFor(obj, name, suffix, at, 0, 1));
    if (effect) this.playOnMap(effect, layer);
  }

  /** Ends such an effect. */
  removeSceneLoopEffect(obj: FightObject, name: string, suffix: string) {
    this.running.endLoop(keyOf(obj.fid, name, suffix));
  }

  /** Shoots at where a fighter stands now; speed in pixels a second. */
  onObjShoot2Target(
    caster: FightObject,
    target: FightObject,
    name: string,
    animated: boolean,
    offset = ZERO,
    speed?: number,
    landing?: Landing<FightObject>,
    layer?: EffectLayer,
  ) {
    this.onObjShoot2Pos(
      caster,
      target.node.position,
      name,
      animated,
      offset,
      speed,
      () => landing?.(name, target),
      layer,
    );
  }

  /** Shoots at a point of the map. */
  onObjShoot2Pos(
    caster: FightObject,
    aim: Point,
    name: string,
    animated: boolean,
    offset = ZERO,
    speed?: number,
    landing?: Landing<Point>,
    layer?: EffectLayer,
  ) {
    const effect = this.take(name, name, "---- 不存在子弹 ");
    if (!effect) return;
    new FlyWeapon(effect, plus(caster.node, offset), aim, speed).fly(
      this.getEffectLayer(layer),
      animated,
      () => {
        this.running.release(effect);
        landing?.(name, aim);
      },
    );
  }

  /** Draws the slash of a blow, `size` times as large as a general's. */
  onObjAttack(
    attacker: FightObject,
    target: FightObject,
    name: string,
    parent: Node,
    size: number,
    finish?: Finish,
  ) {
    const effect = this.take(keyOf(attacker.fid, name, target.fid), name, "---- 不存在刀光 prefab ");
    if (effect)
      new AtkEffect(effect, attacker, target, size).play(parent, this.running.ending(effect, name, finish));
  }

  /** Draws a line from one fighter to another, once. */
  line2TargetOnce(
    caster: FightObject,
    target: FightObject,
    name: string,
    offset: Point,
    finish?: (key: string, name: string, target: FightObject) => void,
    layer?: EffectLayer,
  ) {
    const key = keyOf(caster.fid, name, target.fid);
    const effect = this.take(key, name);
    if (!effect) return;
    const line = new LineEffect(effect, caster, target, offset);
    this.running.addLine(line);
    this.playOnMap(effect, layer, () => {
      this.running.endLine(line);
      finish?.(key, name, target);
    });
  }

  /** Keeps a line between two fighters until it is finished or one of them dies. */
  line2TargetContinue(
    caster: FightObject,
    target: FightObject,
    name: string,
    offset = ZERO,
    layer?: EffectLayer,
  ) {
    this.line2TargetFinish(caster.fid, name, target.fid);
    if (!caster.isDie && !target.isDie) this.line2TargetOnce(caster, target, name, offset, undefined, layer);
  }

  /** Ends such a line. */
  line2TargetFinish(casterFid: number, name: string, targetFid: number) {
    this.running.endLines(keyOf(casterFid, name, targetFid));
  }

  /** A fighter has died: what lasts on him, from him or towards him ends. */
  onObjDie(fid: number) {
    this.running.endWith(fid);
  }

  private take(key: string, name: string, missing = "---- 不存在特效 "): Effect | undefined {
    if (this.isOver) return undefined;
    const prefab = this.prefabs.get(name);
    if (prefab) return this.running.take(key, prefab);
    console.log(`${missing}${name} ----`);
    return undefined;
  }

  private takeFor(
    obj: FightObject,
    name: string,
    suffix: string | number,
    at: Point,
    angle: number,
    scale?: number,
  ) {
    const effect = this.take(keyOf(obj.fid, name, suffix), name);
    if (!effect) return undefined;
    effect.node.position = at;
    effect.node.scale = scale ?? (effect.recipe.fits ? obj.effectScale : 1);
    effect.turn(angle);
    return effect;
  }

  private playOnMap(effect: Effect, layer: EffectLayer | undefined, onEnd?: () => void) {
    effect.play(
      this.getEffectLayer(layer),
      onEnd,
      layer === EffectLayer.Bottom ? undefined : this.layers?.bottom,
    );
  }
}
