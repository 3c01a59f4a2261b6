import { Component } from "@/engine/Component";
import type { Node } from "@/engine/Node";

/** Marks where the player sees what he has won, like a result or a new piece: nothing is to darken or cover it. */
export class Triumph extends Component {
  /** Whether something of the kind is on this view now. */
  static isOn(view: Node | undefined) {
    return view?.getComponentsInChildren(Triumph).some(({ node }) => node.activeInHierarchy) ?? false;
  }

  /** Whether this node is a part of something of the kind. */
  static holds(node: Node | undefined): boolean {
    return node !== undefined && (node.getComponent(Triumph) !== undefined || Triumph.holds(node.parent));
  }
}
