import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { type Tween, tween } from "@/engine/tween";
import { AudioManager } from "@/foundation/service/AudioManager";
import { BattleEffectManager } from "../../scene/effects/BattleEffectManager";
import { Building } from "../Building";
import type { FightObject } from "../FightObject";
import { FightSide } from "../GameObjConst";
import { MapConst } from "../MapConst";
import { MapUtil } from "../MapUtil";
import { Defence } from "./Defence";

/** Where the barrel rests and turns. */
const PIVOT = { x: 0, y: 14 };
const RECOIL = 4;

/** The cannon: its barrel follows the target, recoils and fires a shell that bursts over an area. */
export class Turret extends Defence {
  private turningBack: Tween<Node> | undefined;

  override attack(target: FightObject) {
    if (this._isDie) return;
    const aim = target.node.position;
    const angle = MapUtil.getAngle(this.node, aim);
    const { timeScale } = Building;
    tween(this.spBuilding.node)
      .to(0.3 * timeScale, MapUtil.getForwardPos(PIVOT, angle, -RECOIL))
      .to(0.1 * timeScale, MapUtil.getForwardPos(PIVOT, angle, RECOIL))
      .call(() => this.fireAt(aim))
      .to(0.2 * timeScale, PIVOT)
      .start();
  }

  override targetChange(target: FightObject | undefined) {
    if (this._isDie) return;
    super.targetChange(target);
    this.turningBack?.stop();
    if (target) this.turnTo(target.node);
    else this.turnBack();
  }

  override battleHeartbeat(dt: number) {
    super.battleHeartbeat(dt);
    if (this.curTarget) this.turnTo(this.curTarget.node);
  }

  protected override initBuildingRes() {
    super.initBuildingRes();
    this.spBuilding.node.position = PIVOT;
  }

  private turnTo(point: Point) {
    // The barrel is drawn pointing down.
    const angle = MapUtil.getAngle({ x: this.node.x, y: this.node.y + PIVOT.y }, point) + 90;
    this.spBuilding.node.angle = angle > 180 ? angle - 360 : angle;
  }

  private turnBack() {
    this.turningBack = tween(this.spBuilding.node)
      .to(0.2, { angle: 0 })
      .to(0.1, { angle: -5 })
      .to(0.1, { angle: 5 })
      .to(0.1, { angle: 0 })
      .start();
  }

  private fireAt(aim: Point) {
    const effects = BattleEffectManager.ins;
    const { atkSound, performEffect } = this._resInfo;
    AudioManager.ins.playSound(atkSound);
    if (performEffect) effects.objOnceEffect(this, performEffect, this.spBuilding.node, { x: 0, y: -20 });
    effects.onObjShoot2Pos(this, aim, "tx_jn_ty_paota_zd", true, PIVOT, undefined, () => this.burst(aim));
  }

  private burst(point: Point) {
    BattleEffectManager.ins.playSceneOnceEffect(this, "tx_jn_ta_huo_sj", point, 2);
    const radius = MapConst.GRID_WIDTH * (this._info.kwargs?.skill_args?.[0] ?? 1);
    for (const general of this.field?.areas.getGeneralsInCircle(point, radius, FightSide.SideAttack) ?? [])
      general.clientHurt(this, "tx_jn_ty_paota_sj", true, false);
  }
}
