import { MapConst } from "../../map/MapConst";
import { MapUtil } from "../../map/MapUtil";
import { BaseSkill } from "./BaseSkill";

/** A skill whose effect begins at the caster's edge, on the side of his target. */
export class FrontSkill extends BaseSkill {
  protected override getEffectOffset() {
    return MapUtil.getForwardPos({ x: 0, y: 0 }, this.direction, MapConst.GRID_WIDTH);
  }
}
