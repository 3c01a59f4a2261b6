import { Component } from "@/engine/Component";
import { ScrollView } from "@/engine/components/ScrollView";
import { List } from "./List";

/** Share of a row that has to be outside the list for it to be gone. */
const GONE = 0.4;

/** Lets the rows of a list over a picture fade as they leave it above or below, where no ground could hide the cut. */
export class RowsFade extends Component {
  /** Units at the lower end that rows leave clear while there is more, for a sign that says so. */
  clearBelow = 0;

  override update() {
    const { range, offset } = this.getComponent(ScrollView)!;
    const clear = Math.max(0, Math.min(this.clearBelow, range - offset));
    const { content } = this.getComponent(List)!;
    const { y, height } = content.parent!.box;
    for (const row of content.children) {
      const low = content.y + row.y + row.box.y;
      const outside = Math.max(0, y + clear - low, low + row.height - y - height);
      row.opacity = 255 * Math.max(0, 1 - outside / (row.height * GONE));
    }
  }
}
