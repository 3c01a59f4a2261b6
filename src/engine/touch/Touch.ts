import type { Point } from "../geometry";
import type { Node } from "../Node";

/** One finger on the screen, from its start to its end; points are the scene's. */
export class Touch {
  /** Where the finger is now; after the end, where it was last. */
  point: Point;
  /** How far it moved since the event before. */
  moved: Point = { x: 0, y: 0 };
  /** Where it began. */
  readonly start: Point;
  /** The node that took the touch. */
  target: Node | undefined;
  /** Whether the finger has lifted, or was taken off by the page. */
  over = false;
  /** Whether it began on something that the player has not seen yet: it presses nothing, but a list may still take it. */
  isBlind = false;
  /** Whether something else has come to stand under it since: it ends as if it were taken off. */
  isOutdated = false;
  /** Its place in a row of quick taps on the same node: 2 for the second half of a double tap. */
  count = 1;
  /** Whether it was taken away from the node on which it began. */
  taken = false;

  private passed = false;
  private thief: Node | undefined;

  constructor(
    readonly id: number,
    point: Point,
  ) {
    this.point = point;
    this.start = point;
  }

  /** In a start listener: lets this touch fall through to what lies below the node. */
  pass() {
    this.passed = true;
  }

  /** In a capture listener of `node`: takes the touch away from its target, which hears "cancel". */
  take(node: Node) {
    this.thief = node;
    this.taken = true;
  }

  /** Whether the finger is on the target's box. */
  get inside() {
    return this.target?.touch.covers(this.point) ?? false;
  }

  /** @internal */
  moveTo(point: Point) {
    this.moved = { x: point.x - this.point.x, y: point.y - this.point.y };
    this.point = point;
  }

  /** @internal Whether the last listener let it fall through. */
  takePass() {
    const { passed } = this;
    this.passed = false;
    return passed;
  }

  /** @internal The node that took it away since the last question. */
  takeThief() {
    const { thief } = this;
    this.thief = undefined;
    return thief;
  }
}
