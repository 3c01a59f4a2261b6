import { Component } from "@/engine/Component";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { NodePool } from "@/engine/NodePool";
import { noticeOthers } from "@/foundation/view/noticeOthers";
import { knownOf, type Shown } from "@/foundation/view/things";

/** Keeps as many cells of one layout on its node as there are things to show, and uses them again. */
export class CellRack extends Component {
  /** Layout of a cell. */
  cell!: Prefab;

  private readonly pool = new NodePool(Number.POSITIVE_INFINITY);

  /** Lets each thing have its cell, in their order, and fills it. */
  show<T>(shown: Shown<T>, fill: (cell: Node, thing: T, index: number) => void) {
    const { node, pool } = this;
    const { things, ids } = knownOf(shown);
    noticeOthers(node, ids);
    for (const spare of node.children.slice(things.length)) pool.give(spare);
    things.forEach((thing, i) => {
      fill(node.children[i] ?? node.addChild(pool.take(this.cell)), thing, i);
    });
  }

  override onDestroy() {
    this.pool.clear();
  }
}
