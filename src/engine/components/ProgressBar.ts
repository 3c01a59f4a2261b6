import { Component } from "../Component";
import type { Node } from "../Node";

/** Shows a share by the length of its child "fill", which grows from its left end. */
export class ProgressBar extends Component {
  /** Length of the fill at 1; left out, the layout's. */
  length = 0;

  private share = 0;

  /** 0 to 1; what lies beyond counts as empty or full. Can glide in a tween. */
  get progress() {
    return this.share;
  }
  set progress(value: number) {
    // Nothing of nothing is no number: it shows as empty.
    this.share = Math.max(0, Math.min(1, value || 0));
    if (this.stage.loaded) this.draw();
  }

  /** The node that grows. */
  get fill(): Node {
    const fill = this.node.find("fill");
    if (!fill) throw new Error(`the progress bar ${this.node.path} has no "fill"`);
    return fill;
  }

  override onLoad() {
    const { fill } = this;
    fill.x += fill.box.x;
    fill.anchorX = 0;
    this.length ||= fill.width;
    this.draw();
  }

  private draw() {
    const { fill, share } = this;
    fill.renderable = share > 0;
    fill.width = this.length * share;
  }
}
