import type { Node } from "@/engine/Node";
import type { FightObject } from "../../map/FightObject";
import { MapUtil } from "../../map/MapUtil";
import type { Effect } from "./Effect";

/** The slash of a blow: turned to the target, and never twice of the same shape. */
export class AtkEffect {
  constructor(
    private readonly effect: Effect,
    attacker: FightObject,
    target: FightObject,
    size: number,
  ) {
    effect.turn(MapUtil.getAngle(attacker.node, target.node) - 90);
    effect.node.scaleX = size * (1.2 - 0.4 * Math.random());
    effect.node.scaleY = size * (0.8 + 0.4 * Math.random());
  }

  /** Plays it once on the parent. */
  play(parent: Node, onEnd: () => void) {
    this.effect.play(parent, onEnd);
  }
}
