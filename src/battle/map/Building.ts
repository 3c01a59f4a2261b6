import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Sprite } from "@/engine/components/Sprite";
import { stopTweens, tween } from "@/engine/tween";
import { GameConst } from "@/startup/config/GameConst";
import { FightObject } from "./FightObject";
import { FightType, OuterBuildingMinBid, OuterBuildingMinTid } from "./GameObjConst";
import type { TilePos } from "./MapConst";
import { MapUtil } from "./MapUtil";
import { artTier, buildingPicture, largeBar, outerLook, TOWER_RUINS } from "./pictures";
import { type BuildingResRow, type BuildingRow, buildingResRow, buildingRow, needed } from "./rows";
import { Shades } from "./Shades";

/** What can happen to a building in the editor. */
export enum BuildingAction {
  Build1 = "build1",
  Build2 = "build2",
  Delete = "delete",
  Selected = "selected",
  LevelUp = "levelUp",
}

const FIRE = "tx_jn_ty_fenghuo";

/** A structure of the defender's camp: it flashes and smokes when hit, burns below half its life and leaves a ruin. */
export class Building extends FightObject {
  /** Motions last this much of their time: 0.5 at double pace. */
  static timeScale = 1;

  protected _info!: BuildingRow;
  protected _resInfo!: BuildingResRow;
  protected _grade = 1;
  protected spBasic!: Sprite;
  protected spBuilding!: Sprite;
  protected hurtSmoke = "tx_jn_jz_sj_yan_02";

  private barHp!: ProgressBar;
  private shades!: Shades;
  private _extraInfo = "";
  private onFire = false;

  /** Whether it stands outside the camp: the outer gate and its walls. */
  get isOuter() {
    return this._tid > OuterBuildingMinTid || this._bid >= OuterBuildingMinBid;
  }
  /** Its row's kind. */
  get buildingType() {
    return this._info.buildingType;
  }
  /** Its level. */
  get grade() {
    return this._grade;
  }

  /** The lower left tile of where it stands now. */
  get tile(): TilePos {
    return MapUtil.getObjectLBTileByPos(
      this.node.x,
      this.node.y,
      this._tileSize.width,
      this._tileSize.height,
    );
  }

  /** Makes it the building of this template, with its lower left corner on this tile. */
  initBuilding(fid: number, bid: number, tmpId: number, grade: number, { row, col }: TilePos, extra = "") {
    this._info = needed(buildingRow(tmpId), `the building ${tmpId}`);
    this._resInfo = needed(buildingResRow(tmpId), `the looks of building ${tmpId}`);
    this._fid = fid;
    this._bid = bid;
    this._tid = tmpId;
    this._grade = grade;
    this._extraInfo = extra;
    this._name = this._info.name;
    this._fightType = FightType.Building;
    this._objRadius = this._info.body_radius;
    const [width, height] = this._info.size;
    this.effectScale = Math.min(1.6, (width + height) / 4);
    this.setObjectSize(width, height);
    this.placeAt(MapUtil.getObjectCenterPosByTile(row, col, width, height));
    this.spBasic = this.part("spBasic", Sprite);
    this.spBuilding = this.part("spBuilding", Sprite);
    this.barHp = this.part("barHp", ProgressBar);
    this.shades = new Shades(this.actionNode);
    this.adpaterBuildingSize();
  }

  override start() {
    if (this._isDie) return;
    if (this.isOuter) this.setOuterBuilding();
    else this.initBuildingRes();
    this.part("fill", Sprite).picture = largeBar(this.isOwn);
    if (!GameConst.SHOW_FID_IN_BATTLE) return;
    const label = this.part("lblName", Label);
    label.text = this.idLabel;
    label.node.y = this.barHeight + 20;
    label.node.active = true;
  }

  /** Where it stands. */
  getInitPos() {
    return this.initPos;
  }

  /** In the editor it has reached another level, which may look different. */
  updateBResInDefense(grade: number) {
    const looksDifferent = artTier(grade) !== artTier(this._grade);
    this._grade = grade;
    if (looksDifferent && !this.isOuter) this.initBuildingRes();
  }

  override battleHeartbeat(_dt: number) {
    this.shades.step();
  }

  override clientHurt(
    _attacker: FightObject | undefined,
    effect: string | undefined,
    randomAngle: boolean,
    _shake: boolean,
  ) {
    if (this._isDie) return;
    this.shades.flash();
    this.playEffect(this.hurtSmoke);
    this.playHurtEffect(effect, randomAngle);
  }

  override hpUpdate(hp: number) {
    super.hpUpdate(hp);
    if (this._isDie) return;
    const progress = this.getCurHpPercent();
    const bar = this.barHp.node;
    bar.y = this.barHeight;
    if (progress < 1) bar.active = true;
    tween(this.barHp)
      .to(0.1, { progress })
      .call(() => {
        if (this.getCurHpPercent() >= 1) bar.active = false;
      })
      .start();
    this.burn(progress <= 0.5);
  }

  override recover(value: number) {
    super.recover(value);
    this.playEffect("tx_jn_ty_jiaxue_jz");
  }

  /** Shows the pictures of its level. */
  protected initBuildingRes() {
    const { isShowBase, basic, res } = this._resInfo;
    this.spBasic.picture = isShowBase ? buildingPicture(basic, this._grade) : "";
    this.spBuilding.picture = buildingPicture(res, this._grade);
  }

  /** What it is called while ids are shown. */
  protected get idLabel() {
    return this.ObjName;
  }

  /** Height of its bar over its centre: above the roof. */
  protected get barHeight() {
    return this._size.height / 2 + this.spBuilding.node.y + this.spBuilding.overhang + 5;
  }

  /** The picture of what is left of it. */
  protected get ruin() {
    return TOWER_RUINS[Math.floor(Math.random() * TOWER_RUINS.length)];
  }

  protected override onDie() {
    const { effects } = this;
    this.burn(false);
    effects?.playSceneOnceEffect(this, "tx_jn_ty_bao", this.node.position, Math.max(0.7, this.effectScale));
    effects?.onObjDie(this._fid);
    this.shades.clear();
    for (const name of ["lblName", "barHp", "spBasic"]) this.child(name).active = false;
    const { node } = this.spBuilding;
    stopTweens(node);
    node.position = { x: 0, y: 0 };
    node.angle = 0;
    this.spBuilding.picture = this.ruin;
    effects?.objOnceEffect(this, "tx_jn_ty_po_yan", this.actionNode);
  }

  private setOuterBuilding() {
    const look = outerLook(this._extraInfo);
    if (!look) return;
    this.spBuilding.picture = look.picture;
    this.spBuilding.node.position = look;
    this.barHp.node.x = look.x;
  }

  private adpaterBuildingSize() {
    const { width } = this._size;
    this.barHp.node.width = width;
    this.barHp.fill.width = width - 8;
    this.barHp.progress = 1;
  }

  private burn(burns: boolean) {
    if (burns === this.onFire || !this.field) return;
    this.onFire = burns;
    if (burns) this.effects?.onObjAddLoopEff(this, FIRE, "building", this.getActionNode());
    else this.effects?.onObjRemoveLoopEff(this._fid, FIRE, "building");
  }
}
