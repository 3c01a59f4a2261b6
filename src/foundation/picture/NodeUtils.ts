import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { Size } from "@/engine/geometry";
import type { Node } from "@/engine/Node";

/** Small jobs on any node. */
export class NodeUtils {
  /** Moves a node; a coordinate that is left out or null stays. */
  static setNodePos(node: Node, x?: number | null, y?: number | null) {
    node.position = { x: x ?? node.x, y: y ?? node.y };
  }

  /** Gives a node and all below it the look of what cannot be used, or takes that look away. */
  static setGray(node: Node, gray = true) {
    for (const sprite of node.getComponentsInChildren(Sprite)) sprite.grey = gray;
    for (const label of node.getComponentsInChildren(Label)) label.grey = gray;
  }

  /** The nearest node of this name anywhere below. */
  static getNodeInChild(node: Node, name: string) {
    return node.seek(name);
  }

  /** Sets the size of a node's box. */
  static setNodeContentSize(node: Node, { width, height }: Size) {
    node.resize(width, height);
  }
}
