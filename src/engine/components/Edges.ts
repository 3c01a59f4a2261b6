import { Component } from "../Component";
import type { Node } from "../Node";
import { shown } from "../shown";

type Margin = number | undefined;

/** One direction of a node: its position, its size, where its own point lies in it. */
interface Axis {
  at: "x" | "y";
  size: "width" | "height";
  scale: "scaleX" | "scaleY";
  anchor: "anchorX" | "anchorY";
}

const ACROSS: Axis = { at: "x", size: "width", scale: "scaleX", anchor: "anchorX" };
const UP: Axis = { at: "y", size: "height", scale: "scaleY", anchor: "anchorY" };

/**
 * Keeps its node at the edges of its parent, however tall the phone is. Margins at two opposite edges stretch the
 * node between them.
 */
export class Edges extends Component {
  /** Units between the node's left edge and the parent's; without a value the node keeps its own place. */
  @shown accessor left: Margin;
  @shown accessor right: Margin;
  @shown accessor top: Margin;
  @shown accessor bottom: Margin;

  /** Puts the node to its edges now. */
  align() {
    const { node } = this;
    if (!node.parent) return;
    hold(node, node.parent, ACROSS, this.left, this.right);
    hold(node, node.parent, UP, this.bottom, this.top);
  }

  changed() {
    if (this.stage.running) this.align();
  }

  override onEnable() {
    this.align();
  }

  override onResize() {
    this.changed();
  }

  override onParentResize() {
    this.changed();
  }
}

/** Low and high: left and right, or bottom and top. */
function hold(node: Node, parent: Node, { at, size, scale, anchor }: Axis, low: Margin, high: Margin) {
  const start = -parent[anchor] * parent[size];
  const end = start + parent[size];
  if (low !== undefined && high !== undefined) node[size] = (end - high - start - low) / node[scale];
  const length = node[size] * node[scale];
  if (low !== undefined) node[at] = start + low + node[anchor] * length;
  else if (high !== undefined) node[at] = end - high - (1 - node[anchor]) * length;
}
