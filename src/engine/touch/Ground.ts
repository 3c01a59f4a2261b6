import { contains, type Point, type Rect } from "../geometry";
import { isOver } from "../isOver";
import type { Node } from "../Node";

/** Seconds for which something must have stood under a finger before a touch there is meant for it. */
const SETTLING = 0.25;

/** Knows where the picture has just changed: whoever touches there has meant what stood there before. */
export class Ground {
  /** Seconds that the game has run. */
  time = 0;

  private changes: { covers: (point: Point) => boolean; node?: Node; since: number }[] = [];

  /** `topmostAt` tells what a finger would meet at a point. */
  constructor(private readonly topmostAt: (point: Point) => Node | undefined) {}

  /** Something else stands in this box of the scene from now on, whatever lies over it; without a box, everywhere. */
  change(box?: Rect) {
    this.note((point) => !box || contains(box, point));
  }

  /** This node has just come, or says or holds something else than before, wherever it lies in the end. */
  renew(node: Node) {
    this.note((point) => node.activeInHierarchy && node.touch.covers(point), node);
  }

  /** This node is hidden: what lies below it is not meant, unless the node is back at once. */
  leave(node: Node) {
    // Taken out of the scene, it has no place any more.
    if (!topOf(node).activeInHierarchy) return;
    const { worldBox } = node;
    this.note((point) => !node.activeInHierarchy && contains(worldBox, point), node);
  }

  /** Whether a touch at this point is meant for what stands there now. */
  isFirmAt(point: Point): boolean {
    // What changes below a dialog concerns no finger on the dialog.
    const isSeen = (node?: Node) => !node || !isDrawnOver(this.topmostAt(point), node);
    return !this.changes.some(({ covers, node }) => covers(point) && isSeen(node));
  }

  /** For tests: lets the player have seen everything. */
  settle() {
    this.changes = [];
  }

  /** Lets so many seconds pass. */
  step(dt: number) {
    this.time += dt;
    if (this.changes.length)
      this.changes = this.changes.filter(({ since }) => !isOver(since + SETTLING - this.time));
  }

  private note(covers: (point: Point) => boolean, node?: Node) {
    this.changes.push({ covers, node, since: this.time });
  }
}

const topOf = (node: Node): Node => (node.parent ? topOf(node.parent) : node);

const pathOf = (node: Node): Node[] => (node.parent ? [...pathOf(node.parent), node] : [node]);

/** Whether one node lies over another one, and not in it. */
function isDrawnOver(one: Node | undefined, other: Node): boolean {
  const [path, below] = [one ? pathOf(one) : [], pathOf(other)];
  const fork = path.findIndex((node, depth) => node !== below[depth]);
  return fork > 0 && fork < below.length && path[fork].siblingIndex > below[fork].siblingIndex;
}
