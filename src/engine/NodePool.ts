import type { Prefab } from "./layout";
import type { Node } from "./Node";
import { stopTweens } from "./tween";

/** Keeps nodes that nobody needs at the moment, each for its own layout only. */
export class NodePool {
  private idle = new Map<Prefab, Node[]>();
  private origins = new WeakMap<Node, Prefab>();

  /** Greatest number of idle nodes for each layout; what comes back beyond it is destroyed. */
  constructor(private most = 3) {}

  /** A node of this layout outside the scene: an idle one, as it was when it was given back, or a new one. */
  take(prefab: Prefab): Node {
    const node = this.idleOf(prefab).pop() ?? prefab.create();
    this.origins.set(node, prefab);
    return node;
  }

  /**
   * Takes a node out of the scene until it is needed again, and stops the tweens of all that belongs to it. One that did
   * not come from here is destroyed.
   */
  give(node: Node) {
    const prefab = this.origins.get(node);
    const idle = prefab ? this.idleOf(prefab) : [];
    // Given back twice, it would be handed out twice.
    if (idle.includes(node)) return;
    if (!prefab || !node.isValid || idle.length >= this.most) {
      node.destroy();
      return;
    }
    node.detach();
    stopTweens(...partsOf(node));
    idle.push(node);
  }

  /** Destroys all idle nodes. */
  clear() {
    for (const nodes of this.idle.values()) for (const node of nodes) node.destroy();
    this.idle.clear();
  }

  private idleOf(prefab: Prefab): Node[] {
    let nodes = this.idle.get(prefab);
    if (!nodes) {
      nodes = [];
      this.idle.set(prefab, nodes);
    }
    return nodes;
  }
}

const partsOf = (node: Node): object[] => [node, ...node.components, ...node.children.flatMap(partsOf)];
