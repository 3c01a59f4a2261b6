import { Component } from "../Component";
import type { Point } from "../geometry";
import type { Node } from "../Node";
import { Signal } from "../Signal";
import type { Touch } from "../touch/Touch";
import { ease, stopTweens, tween } from "../tween";

/** Units that a finger may roll while it presses something inside: 9 points on most phones, as in their own lists. */
const SLACK = 18;
/** How fast the content loses its speed, and how fast it comes back from beyond its ends: shares a second. */
const FRICTION = 2.4;
const SPRING = 11;
/** Share of the finger's way that the content follows beyond its ends. */
const YIELD = 0.4;
/** Units a second below which the content stands. */
const SLOWEST = 12;

/**
 * Moves its content behind a window: the content's parent, which usually has a `Mask`. A finger that moves on
 * something inside takes the content along, and what it pressed is let go.
 */
export class ScrollView extends Component {
  /** Path from this node to the one that moves. */
  contentPath = "view/content";
  /** Whether it moves sideways instead of up and down. */
  horizontal = false;
  /** After each movement of the content. */
  readonly scrolled = new Signal<[ScrollView]>(this, "scroll");

  private way = 0;
  private speed = 0;
  /** The offset to which it glides by itself. */
  private goal: number | undefined;
  private finger: Touch | undefined;
  private last: Point = { x: 0, y: 0 };
  private dragging = false;
  /** Units dragged since the last step. */
  private dragged = 0;

  /** The node that moves. */
  get content(): Node {
    const content = this.node.find(this.contentPath);
    if (!content) throw new Error(`the scroll view ${this.node.path} has no "${this.contentPath}"`);
    return content;
  }

  /** Units scrolled away from the top, or from the left end. Setting it moves the content at once. */
  get offset() {
    return this.way;
  }
  set offset(value: number) {
    if (value === this.way) return;
    this.way = value;
    this.place();
    this.scrolled.tell(this);
  }

  /** The offset at which the end of the content shows; 0 when it fits into the window. */
  get range() {
    const { content, horizontal } = this;
    const window = content.parent!;
    return Math.max(0, horizontal ? content.width - window.width : content.height - window.height);
  }

  /** Glides to an offset, or to the nearest one that there is. */
  scrollTo(offset: number, seconds = 0) {
    this.stopAutoScroll();
    const goal = Math.max(0, Math.min(this.range, offset));
    if (seconds > 0) {
      this.goal = goal;
      const arrive = () => this.stopAutoScroll();
      tween<ScrollView>(this).to(seconds, { offset: goal }, ease.quadOut).call(arrive).start();
    } else this.offset = goal;
  }

  /** Glides back to the beginning. */
  scrollToTop(seconds = 0) {
    this.scrollTo(0, seconds);
  }

  /** Ends every movement that no finger makes. */
  stopAutoScroll() {
    stopTweens(this);
    this.speed = 0;
    this.goal = undefined;
  }

  override onEnable() {
    const { touch } = this.node;
    touch.on("start", this.hold, this, true);
    touch.on("move", this.drag, this, true);
    touch.on("wheel", this.wheel, this);
    this.place();
  }

  override onDisable() {
    this.node.touch.offOwner(this);
    this.finger = undefined;
    this.scrollTo(this.way);
  }

  override update(dt: number) {
    if (this.finger?.over) this.finger = undefined;
    if (this.finger) {
      // A finger that rests before it lifts leaves no speed behind.
      this.speed += (this.dragged / dt - this.speed) * 0.35;
      this.dragged = 0;
    } else this.coast(dt);
    // The content may have grown round its own anchor since.
    this.place();
  }

  private coast(dt: number) {
    const beyond = this.way - Math.max(0, Math.min(this.range, this.way));
    if (!beyond && !this.speed) return;
    this.speed *= Math.exp(-dt * (beyond ? SPRING : FRICTION));
    if (Math.abs(this.speed) < SLOWEST) this.speed = 0;
    const home = Math.abs(beyond) < 0.5 && !this.speed;
    this.offset += this.speed * dt - beyond * (home ? 1 : 1 - Math.exp(-dt * SPRING));
  }

  private place() {
    const { content, horizontal, way } = this;
    const { x, y, height } = content.parent!.box;
    if (horizontal) content.x = x - way + content.anchorX * content.width * content.scaleX;
    else content.y = y + height + way - (1 - content.anchorY) * content.height * content.scaleY;
  }

  private hold(touch: Touch) {
    if (this.finger && !this.finger.over) return;
    this.finger = touch;
    this.last = this.node.toLocal(touch.point);
    this.dragging = false;
    // Whoever stops a moving list presses nothing in it.
    const left = Math.abs((this.goal ?? this.way) - this.way);
    if (Math.abs(this.speed) > SLOWEST * 5 || left > SLACK) touch.take(this.node);
    this.stopAutoScroll();
  }

  private drag(touch: Touch) {
    if (touch !== this.finger || !this.range) return;
    const point = this.node.toLocal(touch.point);
    const [x, y] = [point.x - this.last.x, point.y - this.last.y];
    const [along, across] = this.horizontal ? [-x, y] : [y, x];
    if (!this.dragging) {
      // One list inside another: the first whose direction the finger takes keeps it.
      if (touch.taken && touch.target !== this.node) return;
      if (Math.abs(along) < SLACK || Math.abs(along) < Math.abs(across)) return;
      this.dragging = true;
      touch.take(this.node);
    } else {
      const beyond = this.way < 0 || this.way > this.range;
      this.offset += along * (beyond ? YIELD : 1);
      this.dragged += along;
    }
    this.last = point;
  }

  private wheel(touch: Touch) {
    const { x, y } = touch.moved;
    if (!this.range) touch.pass();
    // Most mice turn up and down only: that moves a strip sideways as well.
    else this.scrollTo(this.way + (this.horizontal ? -x || y : y));
  }
}
