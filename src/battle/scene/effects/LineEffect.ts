import type { Point } from "@/engine/geometry";
import type { FightObject } from "../../map/FightObject";
import { MapUtil } from "../../map/MapUtil";
import type { Effect } from "./Effect";

/** Length at which the recipes of lines are drawn. */
const DRAWN_LENGTH = 100;

/** An effect that stays stretched between two fighters. */
export class LineEffect {
  /** The line begins `offset` from the caster. */
  constructor(
    readonly effect: Effect,
    readonly caster: FightObject,
    readonly target: FightObject,
    private readonly offset: Point,
  ) {
    this.battleHeartbeat();
  }

  /** Follows its two fighters. */
  battleHeartbeat() {
    const from = { x: this.caster.node.x + this.offset.x, y: this.caster.node.y + this.offset.y };
    const { x, y } = this.target.node;
    const { node } = this.effect;
    node.position = { x: (from.x + x) / 2, y: (from.y + y) / 2 };
    node.angle = MapUtil.getAngle(from, { x, y });
    node.scaleX = MapUtil.getDist(from.x, from.y, x, y) / DRAWN_LENGTH;
  }
}
