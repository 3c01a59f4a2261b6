import { DrawOrder, drawsWhole } from "@/engine/components/DrawOrder";
import { overlap } from "@/engine/geometry";
import type { Node } from "@/engine/Node";

/** Stands for the names of the rows themselves, which are all one group. */
const ROWS = Symbol("rows");

/**
 * Draws the rows on its node part by part: all rows, then the nodes on them name by name, so that like things share
 * draw calls. Rows must not overlap, and a name must lie at the same height in all of them.
 */
export class BatchItems extends DrawOrder {
  /** Rows outside this node's box are not drawn at all. */
  culling: Node | undefined;

  private drawn: Node[] = [];

  order(): Node[] {
    const groups: { key: string | symbol; nodes: Node[] }[] = [];
    /** A name's group lies right after the one that was met before it; answers the last group met. */
    const walk = (node: Node, key: string | symbol, before: number, isSeen: boolean): number => {
      let at = groups.findIndex((group) => group.key === key);
      if (at < 0) {
        at = before + 1;
        groups.splice(at, 0, { key, nodes: [] });
      }
      const shows = isSeen && node.active && node.renderable;
      if (shows) groups[at].nodes.push(node);
      if (drawsWhole(node)) return at;
      return node.children.reduce((last, child) => walk(child, child.name, last, shows), at);
    };
    this.drawn = this.rowsInView;
    for (const row of this.drawn) walk(row, ROWS, -1, true);
    return groups.flatMap(({ nodes }) => nodes);
  }

  override update() {
    if (!this.culling) return;
    const rows = this.rowsInView;
    if (rows.length !== this.drawn.length || rows.some((row, i) => row !== this.drawn[i])) this.reorder();
  }

  private get rowsInView() {
    const window = this.culling?.worldBox;
    return this.node.children.filter((row) => {
      const seen = window && overlap(row.worldBox, window);
      return row.active && (!seen || (seen.width >= 0 && seen.height >= 0));
    });
  }
}
