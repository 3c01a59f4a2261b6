/*
 * Keeps a barrel turned towards the current target and, on each attack, lobs a shell at the spot
 * where the target stands instead of at the fighter. Target changes and heartbeats drive the
 * angle, while the attack tween moves the same node's position, so aiming and recoil can overlap.
 * When the shell lands, whoever is in the circle then is hurt.
 */
import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { type Tween, tween } from "@/engine/tween";
import { AudioManager } from "@/foundation/service/AudioManager";
import { Building } from "../Building";
import type { FightObject } from "../FightObject";
import { FightSide } from "../GameObjConst";
import { MapConst } from "../MapConst";
import { MapUtil } from "../MapUtil";
import { Defence } from "./Defence";

const RECOIL = 4;

/** The cannon: its barrel follows the target, recoils and fires a shell that bursts over an area. */
export class Turret extends Defence {
  /** Where the barrel rests and turns. */
  private readonly actionNodePos = { x: 0, y: 14 };
  /**
   * Kept so that a new target can stop the swing home, which would otherwise go on writing the
   * angle against `turnTo`.
   */
  private turningBack: Tween<Node> | undefined;

  override attack(target: FightObject) {
    if (this._isDie) return;
    const targetPos = target.node.position;
    const angle = MapUtil.getAngle(this.node, targetPos);
    const { timeScale } = Building;
    // With a `timeScale` of 1 the shell leaves after 0.3 + 0.1 = 0.4 seconds, and the barrel rests
    // again at 0.6.
    tween(this.spBuilding.node)
      .to(0.3 * timeScale, MapUtil.getForwardPos(this.actionNodePos, angle, -RECOIL))
      .to(0.1 * timeScale, MapUtil.getForwardPos(this.actionNodePos, angle, RECOIL))
      .call(() => this.fireAt(targetPos))
      .to(0.2 * timeScale, this.actionNodePos)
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
    this.spBuilding.node.position = this.actionNodePos;
  }

  private turnTo(point: Point) {
    // The barrel is drawn pointing down.
    const lockAtAngle =
      MapUtil.getAngle({ x: this.node.x, y: this.node.y + this.actionNodePos.y }, point) + 90;
    // An angle of 135 gives 225, which becomes -135: `turnBack` then swings 135 degrees home, not
    // 225.
    this.spBuilding.node.angle = lockAtAngle > 180 ? lockAtAngle - 360 : lockAtAngle;
  }

  private turnBack() {
    this.turningBack = tween(this.spBuilding.node)
      .to(0.2, { angle: 0 })
      .to(0.1, { angle: -5 })
      .to(0.1, { angle: 5 })
      .to(0.1, { angle: 0 })
      .start();
  }

  private fireAt(targetPos: Point) {
    const { effects } = this;
    const { atkSound, performEffect } = this._resInfo;
    AudioManager.ins.playSound(atkSound);
    if (performEffect) effects?.objOnceEffect(this, performEffect, this.spBuilding.node, { x: 0, y: -20 });
    effects?.onObjShoot2Pos(this, targetPos, "tx_jn_ty_paota_zd", true, this.actionNodePos, undefined, () =>
      this.burst(targetPos),
    );
  }

  private burst(point: Point) {
    this.effects?.playSceneOnceEffect(this, "tx_jn_ta_huo_sj", point, 2);
    // The first skill argument counts in grid widths; without one the radius is a single width,
    // but a 0 stays 0.
    const radius = MapConst.GRID_WIDTH * (this._info.kwargs?.skill_args?.[0] ?? 1);
    for (const general of this.field?.areas.getGeneralsInCircle(point, radius, FightSide.SideAttack) ?? [])
      general.clientHurt(this, "tx_jn_ty_paota_sj", true, false);
  }
}
