import type { Point } from "../geometry";
import type { Node } from "../Node";

/** Seconds whose way tells how fast a finger is. */
const LATELY = 0.08;
/** Units that a finger may roll in a tap, and seconds that it may lie there. */
const ROLL = 36;
const REST = 1;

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

  /** Where it was when, lately and once before. */
  private trail: { place: Point; time: number }[];
  /** Greatest distance from its start: who scrolls to and fro comes back there. */
  private farthest = 0;
  private passed = false;
  private thief: Node | undefined;

  constructor(
    readonly id: number,
    point: Point,
    /** When it came, in the ground's seconds, as all times here. */
    private readonly began = 0,
  ) {
    this.point = point;
    this.start = point;
    this.trail = [{ place: point, time: began }];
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

  /** Whether it came and left like a tap: not as one that has moved something, nor as the thumb that holds the phone. */
  get isTap() {
    return this.farthest <= ROLL && this.time - this.began <= REST;
  }

  /** Units a second, as its way of late tells: one that has only begun to move is slow, one that has come to rest has none. */
  get speed(): Point {
    const { x, y } = this.placeAt(this.time - LATELY);
    return { x: (this.point.x - x) / LATELY, y: (this.point.y - y) / LATELY };
  }

  /** @internal When it last came, moved or left. */
  get time() {
    return this.trail[this.trail.length - 1].time;
  }

  /** @internal */
  moveTo(point: Point, time: number) {
    this.moved = { x: point.x - this.point.x, y: point.y - this.point.y };
    this.point = point;
    this.farthest = Math.max(this.farthest, Math.hypot(point.x - this.start.x, point.y - this.start.y));
    const old = this.trail.findLastIndex((one) => one.time <= time - LATELY);
    this.trail = [...this.trail.slice(Math.max(0, old)), { place: point, time }];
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

  /** A slow phone tells of a finger so seldom that it was mostly between two places. */
  private placeAt(time: number): Point {
    const next = this.trail.findIndex((one) => one.time > time);
    if (next <= 0) return this.trail[0].place;
    const [from, to] = this.trail.slice(next - 1);
    const share = (time - from.time) / (to.time - from.time);
    return {
      x: from.place.x + (to.place.x - from.place.x) * share,
      y: from.place.y + (to.place.y - from.place.y) * share,
    };
  }
}
