/*
 * Shoots an arrow at the aim and looks for enemies only when it lands, in a circle around that
 * point, so the search goes by where they stand then.
 */
import type { Point } from "@/engine/geometry";
import { AudioManager } from "@/foundation/service/AudioManager";
import { MapConst } from "../../map/MapConst";
import { AreaSkill } from "./AreaSkill";

/** 爆裂箭: an arrow that explodes where it lands. */
export class jn203001 extends AreaSkill {
  protected override hit() {
    const { caster, aim } = this;
    AudioManager.ins.playSound(this.row.hitSound);
    this.effects.onObjShoot2Pos(
      caster,
      aim,
      "tx_jn_ty_jian_pro",
      true,
      this.getShootOffset(),
      this.flySpeed,
      () => this.flyEnd(aim),
    );
  }

  private flyEnd(point: Point) {
    // The cast can end while the arrow flies; then it lands without explosion or search.
    if (this.isDestroyed) return;
    this.effects.playSceneOnceEffect(this.caster, "tx_jn_ty_yunshi_bao", point);
    const radius = this.arg(2) * MapConst.GRID_HEIGHT;
    this.pierce(this.field.areas.getObjsInCircle(point, radius, this.enemySide, this.arg(3)));
  }
}
