import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Sprite } from "@/engine/components/Sprite";
import type { Point } from "@/engine/geometry";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { GameConst } from "@/startup/config/GameConst";
import { BattleType } from "../BattleType";
import { BattleAniFactor } from "./BattleAniFactor";
import type { FightObject } from "./FightObject";
import { EditorObjectType, FightSide, FightType, GENERAL_SIZE } from "./GameObjConst";
import type { TilePos } from "./MapConst";
import { MapUtil } from "./MapUtil";
import { generalPictures } from "./pictures";
import { type GeneralRow, generalResRow, generalRow, needed } from "./rows";
import { Soldier } from "./Soldier";

/** In these fights the defender is a boss, whose name stands elsewhere. */
const BOSS_FIGHTS = [BattleType.LegionBoss, BattleType.Trial_MJ, BattleType.AlienInvade];
/** From this quality on a general makes an entrance. */
const ENTRANCE_QUALITY = 4;
const DUST = "tx_jn_ty_yidong_yan";
/** Pixels by which the plate below his name is wider than the name. */
const PLATE_ENDS = 20;
/** Pixels from his centre to where a shot leaves. */
const MUZZLE = 45;

/** A general in a fight or in the defence editor: a soldier with a face, a name, energy and an entrance. */
export class General extends Soldier {
  override effectScale = 1;
  /** Energy at which he casts his skill. */
  readonly maxEnergy = 100;

  declare protected _info: GeneralRow;
  protected override healEffect = "tx_jn_ty_jiaxue_wj";

  private _curEnergy = 0;
  private _star = 0;
  private _headSkin = 1;
  private raisesDust = false;

  /** Key of his skill in `info_skill`. */
  get skillId() {
    return this._info?.skill ?? "BaseSkill";
  }
  /** Energy now. */
  get curEnergy() {
    return this._curEnergy;
  }
  /** His template's quality. */
  get quality() {
    return this._info.quality;
  }
  /** His stars. */
  get star() {
    return this._star;
  }
  /** Key of his frame in `info_general_head`. */
  get headSkin() {
    return this._headSkin;
  }

  /** Makes him the general of this template on this tile. */
  initGeneral(
    fid: number,
    gid: number,
    name: string | undefined,
    grade: number,
    star: number,
    headSkinId: number | undefined,
    tile: TilePos,
  ) {
    this.takeTemplate(gid, star, headSkinId || 1);
    if (name) this._name = name;
    this._fightType = FightType.General;
    this._editorObjType = EditorObjectType.General;
    this.setObjectSize(GENERAL_SIZE.width, GENERAL_SIZE.height);
    this.initUnit(fid, grade, tile);
  }

  /** The radius that the fight gives him, in tiles. */
  setBattleBodyRaduis(radius: number) {
    this._objRadius = radius;
  }

  /** In the editor another general takes his place. */
  updateGResInDefense(gid: number, grade: number, star: number, headSkinId: number) {
    this.takeTemplate(gid, star, headSkinId);
    this._grade = grade;
    this.initGeneralRes();
  }

  override start() {
    this.initGeneralRes();
  }

  override editorSelected(selected: boolean, fit: boolean) {
    super.editorSelected(selected, fit);
    this.child("editorMask").active = selected;
  }

  override battleHeartbeat(dt: number) {
    super.battleHeartbeat(dt);
    if (this.raisesDust === this.doMoveAction) return;
    this.raisesDust = this.doMoveAction;
    if (this.raisesDust) this.effects?.onObjAddLoopEff(this, DUST, "run", this.actionNode);
    else this.effects?.onObjRemoveLoopEff(this._fid, DUST, "run");
  }

  /** The server's energy. */
  energyUpdate(value: number) {
    this._curEnergy = value;
    const bar = this.part("barEnergy", ProgressBar);
    bar.node.active = true;
    bar.progress = value / this.maxEnergy;
  }

  protected override bornAction(drop: Point, entry: Point) {
    if (this.quality >= ENTRANCE_QUALITY)
      this.effects?.playSceneOnceEffect(this, `tx_jn_dengchang_0${this.quality}`, drop);
    return BattleAniFactor.ins
      .generalBornAction(this.node, drop, entry)
      .call(() => this.playEffect("tx_jn_ty_luodi_yan"));
  }

  protected override showName(name: string, color?: string) {
    super.showName(name, color);
    const plate = this.child("namePlate");
    plate.width = this.part("lblName", Label).textWidth + PLATE_ENDS;
    plate.active = true;
  }

  protected override shoot(target: FightObject, bullet?: string) {
    const muzzle = MapUtil.getForwardPos({ x: 0, y: 0 }, MapUtil.getAngle(this.node, target.node), MUZZLE);
    this.effects?.objOnceEffect(this, "tx_jn_ty_shifa4_wj", this.actionNode, muzzle);
    super.shoot(target, bullet);
  }

  protected override onDie() {
    super.onDie();
    for (const name of ["namePlate", "lblName"]) this.child(name).active = false;
    this.playEffect("tx_jn_ty_zhenwang");
  }

  private takeTemplate(gid: number, star: number, headSkin: number) {
    this._info = needed(generalRow(gid), `the general ${gid}`);
    this._resInfo = needed(generalResRow(gid), `the looks of general ${gid}`);
    this._gid = gid;
    this._name = this._info.name;
    this._star = star;
    this._headSkin = headSkin;
  }

  private initGeneralRes() {
    const { ring, frame, head, overlay, bar } = generalPictures(
      this._resInfo.head,
      this.quality,
      this._headSkin,
      this.isOwn,
      this._objRadius,
    );
    const parts = { baseBg: ring, spHeadBg: frame, spHead: head, spHeadTop: overlay, fill: bar };
    for (const [name, picture] of Object.entries(parts)) this.part(name, Sprite).picture = picture;
    const isBoss =
      this.field && this.fightSide === FightSide.SideDefence && BOSS_FIGHTS.includes(this.field.battleType);
    const id = this.field && GameConst.SHOW_FID_IN_BATTLE ? `(${this._fid})` : "";
    if (!isBoss && !this._isDie) this.showName(this._name + id, getQualityColor(this.quality));
  }
}
