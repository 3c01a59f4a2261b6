import { footprint, type Place, type TableRules, table } from "../arrange";
import { Component } from "../Component";
import { extent } from "../extent";
import { shown } from "../shown";

/**
 * Places the active children of its node, again whenever one comes, goes or changes its size. They gather where the
 * node's anchor is: at the left edge, in the middle, at the right edge.
 */
export abstract class Arrangement extends Component {
  /** Units kept free along the node's edges. */
  @shown accessor padding = 0;
  /** Where smaller children lie across the line. */
  @shown accessor align: Place = "center";
  /** Lets the node grow and shrink with its children, in the direction in which they line up. */
  @shown accessor hug = false;

  private busy = false;

  /** How many children make a line, and the gaps. */
  protected abstract readonly rules: TableRules;

  /** Lays out now; needed only where the node is not yet part of the scene. */
  arrange() {
    if (this.busy) return;
    this.busy = true;
    const { node, padding, rules } = this;
    const children = node.children.filter((child) => child.active);
    const { width, height, points } = table(
      children.map((child) =>
        footprint(extent(child), child.scaleX, child.scaleY, child.anchorX, child.anchorY),
      ),
      { ...rules, align: this.align },
    );
    if (this.hug) {
      // A row keeps its height and a column its width: those belong to the screen's drawing.
      node.resize(
        rules.columns > 1 ? width + 2 * padding : node.width,
        Number.isFinite(rules.columns) ? height + 2 * padding : node.height,
      );
    }
    const inset = (anchor: number) => padding * (1 - 2 * anchor);
    const left = inset(node.anchorX) - node.anchorX * width;
    const top = inset(node.anchorY) + (1 - node.anchorY) * height;
    children.forEach((child, i) => {
      child.position = { x: left + points[i].x, y: top + points[i].y };
    });
    this.busy = false;
  }

  changed() {
    if (this.stage.running) this.arrange();
  }

  override onEnable() {
    this.arrange();
  }

  override onResize() {
    this.changed();
  }

  override onChildren() {
    this.changed();
  }
}
