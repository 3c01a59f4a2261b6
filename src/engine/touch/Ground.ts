import { contains, type Point, type Rect } from "../geometry";
import { isOver } from "../isOver";
import type { Node } from "../Node";
import { Haste } from "./Haste";

/** Seconds for which something must have stood under a finger before a touch there is meant for it. */
const SETTLING = 0.25;
/** Seconds after which a busy page has heard of every finger that came before. */
export const LATEST = 3;

/** Something that has changed, and which fingers that concerns: by where they are, and by the nodes that they meet there. */
interface Change {
  concerns: (point: Point, met: readonly Node[]) => boolean;
  /** When the first picture with it stood there; until then, when it came about. */
  since: number;
  isDrawn: boolean;
}

/** Knows where the picture has just changed: whoever touches there has meant what stood there before. */
export class Ground {
  /** Seconds that the game has been there for the player. */
  time = 0;
  /** Whether whoever touches has looked at what stands there. */
  readonly haste = new Haste();

  private changes: Change[] = [];

  /** `topmostAt` tells what a finger would meet at a point. */
  constructor(private readonly topmostAt: (point: Point) => Node | undefined) {}

  /** Something else stands in this box of the scene from now on, whatever lies over it; without a box, everywhere. */
  change(box?: Rect) {
    this.note((point) => !box || contains(box, point));
  }

  /**
   * This node has just come, or says or holds something else than before, and with it all that lies in it; `isNew` tells whether
   * it still does.
   */
  renew(node: Node, isNew = () => true) {
    this.note((_point, met) => met.includes(node) && isNew());
  }

  /** This node is hidden: what lies below it is not meant, unless the node is back at once. */
  leave(node: Node) {
    // Taken out of the scene, it has no place any more.
    if (!node.line[0].activeInHierarchy) return;
    const { worldBox } = node;
    this.note(
      (point, met) => !node.activeInHierarchy && contains(worldBox, point) && !isDrawnOver(met, node.line),
    );
  }

  /**
   * What a draw or a fight has brought stands there now: whoever still taps as before presses nothing until he has looked up.
   * `isEverywhere` when he had the whole screen to tap on, and not one place.
   */
  reveal(isEverywhere = false) {
    this.haste.show(this.time, isEverywhere);
  }

  /** Whether a touch at this point and time is meant for what stands there now. */
  isFirmAt(point: Point, time = this.time): boolean {
    if (this.haste.isBlind(time, point)) return false;
    // What no picture has shown yet stays new, however long the page is busy with it.
    const fresh = this.changes.filter((change) => isFresh(change, change.isDrawn ? time : this.time));
    if (!fresh.length) return true;
    const met = this.topmostAt(point)?.line ?? [];
    return !fresh.some(({ concerns }) => concerns(point, met));
  }

  /** A picture stands there since this time: nobody has seen before what is new in it. */
  drawn(time: number) {
    for (const change of this.changes) {
      if (!change.isDrawn) change.since = time;
      change.isDrawn = true;
    }
  }

  /** For tests: lets the player have seen everything. */
  settle() {
    this.changes = [];
    this.haste.show(Number.NEGATIVE_INFINITY);
  }

  /** Lets so many seconds pass. */
  step(dt: number) {
    this.time += dt;
    if (!this.changes.length) return;
    this.changes = this.changes.filter((change) => isFresh(change, this.time - LATEST));
  }

  private note(concerns: Change["concerns"]) {
    this.changes.push({ concerns, since: this.time, isDrawn: false });
  }
}

const isFresh = ({ since }: Change, time: number) => !isOver(since + SETTLING - time);

/** Whether the node at the end of one path lies over that of another one, and not in it. */
function isDrawnOver(path: readonly Node[], other: readonly Node[]): boolean {
  const fork = path.findIndex((node, depth) => node !== other[depth]);
  return fork > 0 && fork < other.length && path[fork].siblingIndex > other[fork].siblingIndex;
}
