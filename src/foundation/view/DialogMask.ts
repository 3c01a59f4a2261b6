import { Graphics } from "@/engine/components/Graphics";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { onTapBeside } from "./tapBeside";
import { fill } from "./ViewLayers";
import { viewOf } from "./ViewStack";

/** Opacity of the veil alone, and below a second one with which it is as dark as alone. */
const ALONE = 200;
const SHARED = 128;

/** The dark veil below the topmost dialog. A tap on it, that is beside the dialog, closes that dialog. */
export class DialogMask {
  private static current: DialogMask | undefined;
  private static veilsAbove = 0;

  /** Counts a veil that comes over this one (1) or goes (−1). */
  static shareWith(change: 1 | -1) {
    DialogMask.veilsAbove += change;
    const node = DialogMask.current?.node;
    if (node?.isValid) node.opacity = DialogMask.veilsAbove ? SHARED : ALONE;
  }

  /** True while a dialog slides in: taps on the veil do nothing yet. */
  touchMaskFlag = false;

  readonly node: Node;

  constructor(
    private layer: Node,
    private closeTop: (dialog: Node) => void,
  ) {
    this.node = fill(layer, "touchMask", 0);
    this.node.opacity = ALONE;
    DialogMask.current = this;
    // Larger than any screen, so that it need not be drawn anew for another one.
    this.node.addComponent(Graphics).rect(-1000, -1000, 2000, 2000).fill("#0A1216");
    this.node.active = false;
    this.node.touch.on("start", this.press, this);
    onTapBeside(this.node, this.tap, this);
  }

  /** Goes right below the topmost dialog that stays, or away when the last one has gone. */
  update() {
    const { dialogs, top } = this;
    this.node.active = dialogs.length > 0;
    this.node.siblingIndex = top ? dialogs.indexOf(top) : 0;
  }

  /** Goes away until the next `update`. */
  hide() {
    this.node.active = false;
  }

  private get dialogs() {
    return this.layer.children.filter((child) => child !== this.node);
  }

  private get top() {
    return this.dialogs.findLast((dialog) => !viewOf(dialog)?.viewInfo?.closing);
  }

  /** Below a dialog that slides out the veil is only seen: the screen behind it may be used at once. */
  private press(touch: Touch) {
    if (!this.top) touch.pass();
  }

  private tap(touch: Touch) {
    // A finger that slid from the veil onto the dialog means the dialog.
    if (this.touchMaskFlag || engine.touches.under(touch.point)[0] !== this.node) return;
    if (this.top) this.closeTop(this.top);
  }
}
