import { Component } from "@/engine/Component";
import type { Point } from "@/engine/geometry";
import { ease, tween } from "@/engine/tween";

/** A box that falls from the boss and flies into the chest, where it is gone. */
export class BattleBoxReward extends Component {
  /** Where the chest is, in the world. */
  flyPos: Point = { x: 0, y: 0 };

  override start() {
    const { node } = this;
    const end = node.parent?.toLocal(this.flyPos) ?? this.flyPos;
    const hop = { x: node.x + (Math.random() - 0.5) * 240, y: node.y - 70 };
    tween(node)
      .along(0.35, { x: (node.x + hop.x) / 2, y: node.y + 120 }, hop)
      .delay(0.25)
      .along(0.5, { x: end.x, y: hop.y }, end, ease.quadIn)
      .call(() => node.destroy())
      .start();
  }
}
