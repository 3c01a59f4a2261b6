import type { FightObject } from "../../map/FightObject";
import { FightSide } from "../../map/GameObjConst";
import { General } from "../../map/General";
import { MapConst } from "../../map/MapConst";
import { MapUtil } from "../../map/MapUtil";
import { generalRow, generalStarRow } from "../../map/rows";
import { BaseSkill } from "./BaseSkill";

/** A skill that finds for itself how far it reaches and whom it touches. */
export class AreaSkill extends BaseSkill {
  /** One of the caster's numbers for this skill, at the level that his stars give it. */
  protected arg(index: number) {
    const level = generalStarRow(this.caster instanceof General ? this.caster.star : 0)?.skillLevel ?? 1;
    return generalRow(this.caster.gid)?.skillArgs[level]?.[index] ?? 0;
  }

  /** The point so many tiles from the caster towards his first target. */
  protected ahead(tiles: number) {
    return MapUtil.getForwardPos(this.caster.node, this.direction, tiles * MapConst.GRID_HEIGHT);
  }

  protected get enemySide() {
    return this.caster.fightSide === FightSide.SideAttack ? FightSide.SideDefence : FightSide.SideAttack;
  }

  /** Shows the arrow's hit on the enemies among these; a query finds soldiers whatever their side. */
  protected pierce(found: FightObject[] = []) {
    const enemies = found.filter(({ fightSide }) => fightSide === this.enemySide);
    for (const enemy of enemies) enemy.clientHurt(this.caster, "tx_jn_ty_jian_pro_sj", true, false);
    return enemies;
  }
}
