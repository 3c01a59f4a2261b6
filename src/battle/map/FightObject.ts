import type { Node } from "@/engine/Node";
import { StatusType } from "../BattleConst";
import { BattleType } from "../BattleType";
import { BaseObject } from "./BaseObject";
import type { AttackRecord, FighterProp, HurtRecord } from "./commands";
import type { Fight } from "./Fight";
import { FightSide, FightType } from "./GameObjConst";
import { type Status, StatusList } from "./StatusList";

/** What the battle server says about a fighter, and what its commands do to one. */
export class FightObject extends BaseObject {
  /** The fight that it takes part in; none in the editor. */
  field: Fight<FightObject> | undefined;
  fightSide = FightSide.SideDefence;
  /** How large lasting effects are on it; 1 fits a general. */
  effectScale = 1;

  protected _fid = 1;
  protected _hp = 100;
  protected _hpMax = 100;
  protected _fightType = FightType.Solder;
  protected _gid = 0;
  protected _sid = 0;
  protected _tid = 0;
  protected _bid = 0;
  protected _isDie = false;
  protected _objRadius = 0;
  protected preTarget: FightObject | undefined;
  protected curTarget: FightObject | undefined;
  protected doHurtAction = false;
  protected doAttackAction = false;

  private readonly statuses = new StatusList<FightObject>();
  private cast: number | undefined;

  /** The server's id; 0 while a dropped unit waits for it. */
  get fid() {
    return this._fid;
  }
  /** Hit points. */
  get hp() {
    return this._hp;
  }
  /** Most hit points. */
  get hpMax() {
    return this._hpMax;
  }
  /** General, soldier or building. */
  get fightType() {
    return this._fightType;
  }
  /** A general's template. */
  get gid() {
    return this._gid;
  }
  /** A soldier's kind. */
  get sid() {
    return this._sid;
  }
  /** A building's template. */
  get tid() {
    return this._tid;
  }
  /** A building's id in its layout. */
  get bid() {
    return this._bid;
  }
  /** Its name in log lines. */
  get ObjName() {
    const side = this.fightSide === FightSide.SideAttack ? "(攻)" : "(守)";
    return `${this.isBuilding ? "" : side}${this._name}(${this._fid})`;
  }
  /** Whether it has fallen. */
  get isDie() {
    return this._isDie;
  }
  /** Its radius in tiles. */
  get objRadius() {
    return this._objRadius;
  }
  /** Whether it is a general. */
  get isGeneral() {
    return this._fightType === FightType.General;
  }
  /** A general counts as a soldier. */
  get isSoldier() {
    return !this.isBuilding;
  }
  /** Whether it is a building. */
  get isBuilding() {
    return this._fightType === FightType.Building;
  }
  /** Whether it is the player's, who attacks in every fight but the defence war. */
  get isOwn() {
    if (!this.field) return true;
    const defends = this.field.battleType === BattleType.DefensePavilion;
    return defends === (this.fightSide === FightSide.SideDefence);
  }
  /** Whether it is busy with a skill. */
  get doSkillAction() {
    return this.cast !== undefined;
  }
  /** The number of icons over its head. */
  get topHeadBuffCont() {
    return this.statuses.topHeadCount;
  }

  /** Every engine frame of a fight. */
  battleHeartbeat(_dt: number) {}

  /** The server's hit points. */
  hpUpdate(hp: number) {
    this._hp = Math.max(0, hp);
  }

  /** The share of hit points that is left, 0 to 1. */
  getCurHpPercent() {
    return this._hp / this._hpMax;
  }

  /** New attributes; another maximum also fills the hit points. */
  attrChange({ hp }: Partial<FighterProp>) {
    if (!hp || hp === this._hpMax) return;
    this._hpMax = hp;
    this.hpUpdate(hp);
  }

  /** Shows a swing or a shot. */
  attack(_target: FightObject, _record: AttackRecord) {}

  /** Shows a finishing blow. */
  killAtk(_target: FightObject) {}

  /** It aims at somebody else, or at nobody. */
  targetChange(target: FightObject | undefined) {
    this.preTarget = this.curTarget;
    this.curTarget = target;
  }

  /** It is busy with this cast. */
  performSkill(castId: number) {
    this.cast = castId;
  }

  /** This cast is over; a later one goes on. */
  removeSkill(castId: number) {
    if (this.cast === castId) this.cast = undefined;
  }

  /** A status begins. */
  addBuff(status: Status<FightObject>) {
    this.statuses.add(status);
  }

  /** A status ends. */
  removeBuff(id: number) {
    this.statuses.remove(id);
  }

  /** The status with this id. */
  getBuffById(id: number): Status<FightObject> | undefined {
    return this.statuses.byId(id);
  }

  /** Its statuses of one type, the oldest first. */
  getBuffByType(type: string): Status<FightObject>[] {
    return this.statuses.byType(type);
  }

  /** All statuses end. */
  clearAllBuff() {
    this.statuses.clear();
  }

  /** Whether a status with these numbers is a gain, a loss or neither. */
  getStatusSuffix(args: number[] | undefined) {
    if (!args?.length) return StatusType.Mech;
    return args[0] > 0 ? StatusType.Upgrade : StatusType.Negative;
  }

  /** How far it reaches from its centre, in tiles. */
  getRealAtkRadius(range: number) {
    return this._objRadius + range;
  }

  /** The visible reaction to a blow, which the client plays on its own. */
  clientHurt(
    _attacker: FightObject | undefined,
    _effect: string | undefined,
    _randomAngle: boolean,
    _shake: boolean,
  ) {}

  /** The numbers of a hurt that the server reports. */
  realHurt(record: HurtRecord, _attacker?: FightObject) {
    if (!this._isDie) this.field?.numbers?.showHurt(record, this.node.position, this.isPlain);
  }

  /** The number of a healing. */
  recover(value: number) {
    this.field?.numbers?.showHealing(value, this.node.position, this.isPlain);
  }

  /** Something that only some fighters know; `args` is JSON. */
  handleSpecAction(_key: string, _args: string) {}

  /** It falls. */
  die() {
    this._isDie = true;
    this.onDie();
    this.clearAllBuff();
    this.curTarget = undefined;
  }

  /** The fight is over. */
  onBattleEnd() {
    this.stopAllAction();
    this.clearAllBuff();
  }

  /** Its own blow has killed somebody. */
  dieFromSelf(_victim: FightObject, _hurtFrom: number) {}

  /** A status has begun to show on it. */
  onStatusAdd(_status: Status<FightObject>, _args: number[]) {}

  /** A status has ceased to show on it. */
  onStatusRemove(_status: Status<FightObject>) {}

  /** It stops where it is. */
  stopRun() {}

  /** It stops whatever it does. */
  stopAllAction() {}

  /** Plays an effect once on it, turned by so many degrees. */
  playEffect(name: string | undefined, angle = 0, parent: Node = this.getActionNode()) {
    if (name) this.effects?.objOnceEffect(this, name, parent, undefined, angle);
  }

  /** Plays the effect of a blow on it, upright or turned at random. */
  protected playHurtEffect(name: string | undefined, randomAngle: boolean) {
    const hurtEffectAngle = randomAngle ? Math.random() * 360 : 0;
    this.playEffect(name, hurtEffectAngle);
  }

  protected onDie() {}

  /** The effects of its fight; none in the editor. */
  protected get effects() {
    return this.field?.effects;
  }

  /** Whether it is one of many: a soldier who is no general. */
  private get isPlain() {
    return this._fightType === FightType.Solder;
  }
}
