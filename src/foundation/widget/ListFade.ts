import { Component } from "@/engine/Component";
import { ScrollView } from "@/engine/components/ScrollView";

/** Units before the end of the list over which the fade goes away. */
const LAST = 40;

/** The soft lower edge of a list; it leaves the last row clear. */
export class ListFade extends Component {
  override onEnable() {
    this.update();
  }

  override update() {
    const list = this.node.parent?.getComponent(ScrollView);
    if (list) this.node.opacity = 255 * Math.max(0, Math.min(1, (list.range - list.offset) / LAST));
  }
}
