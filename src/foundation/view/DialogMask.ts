import { Graphics } from "@/engine/components/Graphics";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { fill } from "./ViewLayers";

/** The dark veil below the topmost dialog. A tap on it, that is beside the dialog, closes that dialog. */
export class DialogMask {
  /** True while a dialog slides in: taps on the veil do nothing yet. */
  touchMaskFlag = false;

  readonly node: Node;

  constructor(
    private layer: Node,
    private closeTop: (dialog: Node) => void,
  ) {
    this.node = fill(layer, "touchMask", 0);
    this.node.opacity = 200;
    // Larger than any screen, so that it need not be drawn anew for another one.
    this.node.addComponent(Graphics).rect(-1000, -1000, 2000, 2000).fill("#0A1216");
    this.node.active = false;
    this.node.touch.on("end", this.tap, this);
  }

  /** Goes right below the topmost dialog, or away when there is none. */
  update() {
    const dialogs = this.layer.children.length - 1;
    this.node.active = dialogs > 0;
    this.node.siblingIndex = Math.max(0, dialogs - 1);
  }

  /** Goes away until the next `update`. */
  hide() {
    this.node.active = false;
  }

  private tap(touch: Touch) {
    // A finger that slid from the veil onto the dialog means the dialog.
    if (this.touchMaskFlag || engine.touches.under(touch.point)[0] !== this.node) return;
    this.closeTop(this.layer.children[this.layer.children.length - 1]);
  }
}
