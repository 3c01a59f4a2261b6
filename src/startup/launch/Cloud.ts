import { Component } from "@/engine/Component";
import { engine } from "@/engine/Engine";

/** Units that a cloud drifts in a second. */
const SPEED = 12;
/** From beyond one edge of the screen to beyond the other. */
const WAY = 1100;

/** Drifts across the sky. Its place follows from the time alone, so it stays there when one scene follows another. */
export class Cloud extends Component {
  /** Units by which it is ahead of the other clouds. */
  lead = 0;

  override update() {
    const way = this.lead + (engine.clock.now() / 1000) * SPEED;
    this.node.x = (way % WAY) - WAY / 2;
  }
}
