import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Sprite } from "@/engine/components/Sprite";
import type { Point } from "@/engine/geometry";
import { isOver } from "@/engine/isOver";
import { build } from "@/engine/layout";
import { tween } from "@/engine/tween";
import { AudioManager } from "@/foundation/service/AudioManager";
import { GameConst } from "@/startup/config/GameConst";
import { AttackType } from "../BattleConst";
import { battleLog } from "../battleLog";
import { BattleAniFactor } from "./BattleAniFactor";
import type { AttackRecord, FighterProp } from "./commands";
import { FightObject } from "./FightObject";
import { FightType, SOLDIER_SIZE } from "./GameObjConst";
import { nameLabel } from "./layouts";
import { MapConst, type TilePos, type WireTile } from "./MapConst";
import { MapUtil } from "./MapUtil";
import { soldierPictures } from "./pictures";
import { characterRow, type FighterResRow, type FighterRow, needed } from "./rows";
import { Shades } from "./Shades";

/** What to do with a tile that the server reports. */
export enum PosUpdateMode {
  Remember = 1,
  PlaceAtOnce = 2,
}

const MELEE_HITS = ["tx_jn_ty_sj_01", "tx_jn_ty_sj_02"];

const isSameTile = (a: WireTile, b: WireTile) => a[0] === b[0] && a[1] === b[1];

/** A unit that runs from tile to tile as the server says, swings or shoots, flashes when hit and dissolves. */
export class Soldier extends FightObject {
  /** Runs last this much of their time: 0.5 at double pace. */
  static timeScale = 1;

  override effectScale = 0.5;

  protected _info!: FighterRow;
  protected _resInfo!: FighterResRow;
  protected _grade = 1;
  protected barHp!: ProgressBar;
  protected healEffect = "tx_jn_ty_jiaxue_bz";

  private shades!: Shades;
  /** Pixels a second. */
  private moveSpeed = 1;
  /** The way that it runs now. The heartbeat moves it: a tween for each step of two hundred costs far more. */
  private run: { from: Point; run2Pos: Point; seconds: number; elapsed: number } | undefined;
  /** The last tile that it was sent towards, and the last one that the server confirmed. */
  private recordPosTile: WireTile = [0, 0];
  private serverPosTile: WireTile = [0, 0];
  /** Whether the last run has yet to be compared with the server's tile. */
  private isRunUnchecked = false;

  /** Whether it runs. */
  get doMoveAction() {
    return this.run !== undefined;
  }

  /** Makes it a soldier of this kind on this tile. */
  initSoldier(fid: number, sid: number, grade: number, tile: TilePos) {
    const row = needed(characterRow(sid), `the soldier ${sid}`);
    this._info = row;
    this._resInfo = row;
    this._sid = sid;
    this._fightType = FightType.Solder;
    this._name = row.name;
    this.setObjectSize(SOLDIER_SIZE.width, SOLDIER_SIZE.height);
    this.initUnit(fid, grade, tile);
  }

  override start() {
    this.initSoldierRes();
  }

  /** The player has dropped it: it comes in from the entry tile. */
  battleHandleDrop(dropTile: TilePos, entryTile: TilePos, silent: boolean) {
    this.bornAction(
      MapUtil.rowCol2xy(dropTile.row, dropTile.col),
      MapUtil.rowCol2xy(entryTile.row, entryTile.col),
    ).start();
    if (!silent) AudioManager.ins.playSound(this._resInfo.bornSound);
  }

  /** The server has given it an id. */
  battleDropSuccess(fid: number) {
    this._fid = fid;
    if (GameConst.SHOW_FID_IN_BATTLE) this.showName(`${this._name}(${fid})`);
    battleLog(() => `create ${this.isGeneral ? "general" : "soldier"}: ${this.ObjName}`);
  }

  override battleHeartbeat(dt: number) {
    this.runOn(dt);
    this.shades.step();
    if (this.shades.isGone) this.actionNode.active = false;
  }

  override attrChange(prop: Partial<FighterProp>) {
    super.attrChange(prop);
    if (prop.moveSpeed) this.moveSpeed = prop.moveSpeed * MapConst.GRID_WIDTH;
  }

  override hpUpdate(hp: number) {
    super.hpUpdate(hp);
    const progress = this.getCurHpPercent();
    if (progress < 1) this.barHp.node.active = true;
    tween(this.barHp).to(0.1, { progress }).start();
  }

  /** Runs to the next tile, in the time that the way from the server's tile takes. */
  posAccumulate(_distance: number, next: WireTile) {
    if (isSameTile(next, this.recordPosTile)) return;
    this.recordPosTile = next;
    this.isRunUnchecked = true;
    const [from, to] = [MapUtil.wire2xy(this.serverPosTile), MapUtil.wire2xy(next)];
    const seconds = (MapUtil.getDist(from.x, from.y, to.x, to.y) / this.moveSpeed) * Soldier.timeScale;
    this.run = { from: this.node.position, run2Pos: to, seconds, elapsed: 0 };
  }

  /** The tile on which the server has it. */
  positionUpdate(tile: WireTile, mode: PosUpdateMode) {
    this.serverPosTile = tile;
    if (mode === PosUpdateMode.Remember) return;
    this.stopRun();
    this.node.position = MapUtil.wire2xy(tile);
  }

  override attack(target: FightObject, _record: AttackRecord) {
    if (this._isDie) return;
    this.stopRun();
    AudioManager.ins.playSound(this._resInfo.atkSound);
    this.doAttackAction = true;
    const isRemote = this._info.atkType === AttackType.Remote;
    const motion = isRemote ? "remoteAttack" : "nearAttack";
    BattleAniFactor.ins[motion](this.node, this.actionNode, target.node, (progress) => {
      if (progress === 0.2) this.checkAtkWithPosReset();
      else if (progress === 1) this.doAttackAction = false;
      else if (isRemote) this.shoot(target);
      else if (!target.isDie) this.strike(target);
    });
  }

  /** Its bullet has landed. */
  bulletFlyEnd(_bullet: string, target: FightObject) {
    const { hurtEffect } = this._info;
    if (hurtEffect && !target.isDie) target.clientHurt(this, hurtEffect, true, false);
  }

  override clientHurt(
    attacker: FightObject | undefined,
    effect: string | undefined,
    randomAngle: boolean,
    shake: boolean,
  ) {
    if (this._isDie) return;
    this.shades.flash();
    this.playHurtEffect(effect, randomAngle);
    if (!shake || !attacker || this.doHurtAction || this.doAttackAction || this.doSkillAction) return;
    this.doHurtAction = true;
    BattleAniFactor.ins
      .onSoldierHurt(this.node, this.actionNode, attacker.node)
      .call(() => {
        this.doHurtAction = false;
      })
      .start();
  }

  override handleSpecAction(key: string, _args: string) {
    if (key === "purify") this.playEffect("tx_jn_buff_jinghua");
  }

  override recover(value: number) {
    super.recover(value);
    if (!this._isDie) this.playEffect(this.healEffect);
  }

  override stopRun() {
    if (!this.doMoveAction) return;
    this.run = undefined;
    battleLog(() => `${this.ObjName} ! run interrup !`);
  }

  override stopAllAction() {
    this.stopRun();
  }

  /** What soldiers and generals have alike, once their rows are read. */
  protected initUnit(fid: number, grade: number, { row, col }: TilePos) {
    this._fid = fid;
    this._grade = grade;
    this._objRadius = this._info.body_radius;
    const initPosTile: WireTile = [col, row];
    this.recordPosTile = this.serverPosTile = initPosTile;
    this.placeAt(MapUtil.rowCol2xy(row, col));
    this.shades = new Shades(this.actionNode);
    this.barHp = this.part("barHp", ProgressBar);
    this.barHp.progress = 1;
  }

  protected bornAction(drop: Point, entry: Point) {
    return BattleAniFactor.ins.soldierBornAction(this.node, drop, entry);
  }

  protected showName(name: string, color?: string) {
    // A soldier has a label only while ids are shown.
    if (!this.node.seek("lblName")) this.actionNode.addChild(build(nameLabel({ y: -44 })));
    const label = this.part("lblName", Label);
    label.text = name;
    if (color) label.color = color;
    label.node.active = true;
  }

  /** The blow of a swing lands. */
  protected strike(target: FightObject) {
    target.clientHurt(this, MELEE_HITS[Math.floor(Math.random() * MELEE_HITS.length)], true, true);
  }

  /** The bullet of a shot leaves. */
  protected shoot(target: FightObject, bullet = this._info.atkEffect) {
    if (!bullet) return;
    const land = () => this.bulletFlyEnd(bullet, target);
    this.effects?.onObjShoot2Target(this, target, bullet, true, undefined, undefined, land);
  }

  protected override onDie() {
    this.stopRun();
    this.effects?.onObjDie(this._fid);
    this.shades.dissolve();
    AudioManager.ins.playSound(this._resInfo.dieSound);
  }

  private initSoldierRes() {
    const { head, bar } = soldierPictures(this._resInfo.head, this.isOwn);
    this.part("spHead", Sprite).picture = head;
    this.part("fill", Sprite).picture = bar;
  }

  private runOn(dt: number) {
    const { run } = this;
    if (!run) return;
    const { from, run2Pos: to, seconds } = run;
    run.elapsed += dt;
    const share = isOver(seconds - run.elapsed) ? 1 : run.elapsed / seconds;
    this.node.position = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
    if (share === 1) this.run = undefined;
  }

  /** A run that the server has not followed to its end is taken back by the first attack after it. */
  private checkAtkWithPosReset() {
    if (!this.isRunUnchecked || isSameTile(this.recordPosTile, this.serverPosTile)) return;
    this.isRunUnchecked = false;
    this.node.position = MapUtil.wire2xy(this.serverPosTile);
  }
}
