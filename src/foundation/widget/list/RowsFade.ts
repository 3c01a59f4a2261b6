import { Component } from "@/engine/Component";
import { ScrollView } from "@/engine/components/ScrollView";
import { List } from "./List";

/** Lets the rows of a list fade as they leave it, where no plain ground could hide the cut. */
export class RowsFade extends Component {
  /** Share of a row that has to be outside the list for it to be gone. */
  gone = 1;
  /** Units at the lower end that rows leave clear while there is more, for a sign that says so. */
  clearBelow = 0;

  override update() {
    const { range, offset, horizontal } = this.getComponent(ScrollView)!;
    const clear = Math.max(0, Math.min(this.clearBelow, range - offset));
    const { content } = this.getComponent(List)!;
    const [axis, extent] = horizontal ? (["x", "width"] as const) : (["y", "height"] as const);
    const view = content.parent!.box;
    for (const row of content.children) {
      // A mirrored row takes the same room.
      const scale = Math.abs(row.scale);
      const start = content[axis] + row[axis] + row.box[axis] * scale - view[axis];
      const size = row[extent] * scale;
      const outside = Math.max(0, clear - start, start + size - view[extent]);
      row.opacity = 255 * Math.max(0, 1 - outside / (size * this.gone));
      // What nobody sees takes no touch.
      row.renderable = row.opacity > 0;
    }
  }
}
