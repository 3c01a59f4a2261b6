import { Component } from "@/engine/Component";
import { extent } from "@/engine/extent";

/** Hides the ornaments beside a title that is too long for them and the counters in its bar. */
export class TitleWings extends Component {
  /** Units that title and ornaments may take together. */
  room = Number.POSITIVE_INFINITY;

  override onEnable() {
    this.fit();
  }

  override onChildren() {
    this.fit();
  }

  private fit() {
    const { children } = this.node;
    const first = children[0];
    const last = children[children.length - 1];
    const hasRoom = last.x - first.x + extent(last).width <= this.room;
    first.renderable = last.renderable = hasRoom;
  }
}
