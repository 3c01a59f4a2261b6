import { Component } from "../Component";
import type { Node } from "../Node";

/** Whether a node has to be drawn in one piece with all on it, as one behind a mask or with a material has. */
export const drawsWhole = (node: Node) => !node.container.isSimple;

/**
 * Draws all that lies below its node in an order of its own. Only the picture changes: every node keeps its parent, its
 * place and its opacity, and touches go as ever.
 */
export abstract class DrawOrder extends Component {
  /** The nodes to draw, the lowest first; each without its children, unless it `drawsWhole`. */
  abstract order(): Node[];

  override onEnable() {
    const bodies = (node: Node) => node.children.map(({ container }) => container);
    this.node.container.reorder = (list) => {
      list(this.node.container, bodies(this.node));
      for (const node of this.order()) list(node.container, drawsWhole(node) ? [] : bodies(node));
    };
    this.reorder();
  }

  override onDisable() {
    this.node.container.reorder = undefined;
    this.reorder();
  }

  /** Has the order asked for again; that happens by itself when a node comes, goes or is hidden. */
  protected reorder() {
    this.node.container.relist();
  }
}
