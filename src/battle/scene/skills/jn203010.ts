/*
 * Shoots an arrow from the caster to a point ahead and, once it has landed, searches the whole
 * path for enemies in one go. Those that `pierce` returns are kept for a delayed second effect,
 * which needs `tp1` in the cast's info.
 */
import type { Point } from "@/engine/geometry";
import { AudioManager } from "@/foundation/service/AudioManager";
import type { FightObject } from "../../map/FightObject";
import { MapConst } from "../../map/MapConst";
import { AreaSkill } from "./AreaSkill";

/** 定军烈弓: a burning arrow along a path; after his first breakthrough the fire spreads on those it has hit. */
export class jn203010 extends AreaSkill {
  protected override hit() {
    const [start, end] = [this.caster.node.position, this.ahead(this.arg(2))];
    AudioManager.ins.playSound(this.row.hitSound);
    this.effects.onObjShoot2Pos(this.caster, end, "tx_jn_ty_jian_pro", true, undefined, this.flySpeed, () =>
      this.flyEnd(start, end),
    );
  }

  private flyEnd(start: Point, end: Point) {
    if (this.isDestroyed) return;
    const { caster } = this;
    // All three are tiles until multiplied here: a length of 6 becomes six grid widths.
    const [edge, length, width] = [caster.objRadius, this.arg(2), this.arg(1)].map(
      (tiles) => tiles * MapConst.GRID_WIDTH,
    );
    const struck = this.pierce(
      this.field.areas.getObjInFrontRect([start, end, edge, length, width], this.enemySide, 999999, true),
    );
    const delay = caster.getBuffByType("tp_buff1")[0]?.buffArgs[0] ?? 0;
    // `repeat` scales the delay, so 2 seconds last 1 at a `timeScale` of 0.5, and drops the call
    // if the skill is destroyed meanwhile.
    if (this.skillInfo.tp1) this.repeat(delay, 1, () => this.delaySpread(struck));
  }

  private delaySpread(struck: FightObject[]) {
    for (const enemy of struck) if (!enemy.isDie) enemy.playEffect("tx_jn_huo_manyan");
    this.destroySkill();
  }
}
