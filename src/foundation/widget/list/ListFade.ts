import { Component } from "@/engine/Component";
import { ScrollView } from "@/engine/components/ScrollView";

/** Units before the end of the list over which the fade goes away. */
const LAST = 40;

/** The soft edge of a list; it leaves the first and the last row clear. */
export class ListFade extends Component {
  /** Whether it lies at the upper or the left end. */
  atStart = false;

  override onEnable() {
    this.update();
  }

  override update() {
    const list = this.node.parent?.getComponent(ScrollView);
    if (!list) return;
    const hidden = this.atStart ? list.offset : list.range - list.offset;
    const { node } = this;
    node.opacity = 255 * Math.max(0, Math.min(1, hidden / LAST));
    // What nobody sees takes no touch.
    node.renderable = node.opacity > 0;
  }
}
