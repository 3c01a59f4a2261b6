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
/** Seconds after which a finger that has dragged the content and goes no further leaves it to another one. */
const REST = 0.1;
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
  /** The finger that has stopped the content or drags it along. */
  private finger: Touch | undefined;
  private dragging = false;
  /** From where each finger here has to move on to drag the content: one that only lies here leaves it to the others. */
  private readonly starts = new Map<Touch, Point>();
  /** When the finger that drags it last went on, in the ground's seconds. */
  private wentOnAt = 0;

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

  /** Where the content comes to rest by itself; nowhere while a finger drags it. */
  get aim(): number | undefined {
    return this.dragging ? undefined : (this.goal ?? this.way + this.speed / FRICTION);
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
    this.starts.clear();
    this.finger = undefined;
    this.dragging = false;
    this.scrollTo(this.way);
  }

  override update(dt: number) {
    this.letGo();
    if (!this.finger) this.coast(dt);
    // The content may have grown round its own anchor since.
    this.place();
  }

  /** Units beyond the nearer end, to which the content comes back. */
  private get beyond() {
    return this.way - Math.max(0, Math.min(this.range, this.way));
  }

  private coast(dt: number) {
    const { beyond } = this;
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
    this.letGo();
    this.starts.set(touch, touch.point);
    // A button that lies still above the content stops nothing: it may be the one that leads on.
    const isAbove = touch.target !== this.node && !touch.target?.line.includes(this.content);
    if (this.dragging || isAbove) return;
    this.finger = touch;
    // Whoever stops a moving list presses nothing in it.
    const left = this.goal === undefined ? this.beyond : this.goal - this.way;
    if (Math.abs(this.speed) > SLOWEST * 5 || Math.abs(left) > SLACK) touch.take(this.node);
    this.stopAutoScroll();
  }

  private drag(touch: Touch) {
    const start = this.starts.get(touch);
    // One list inside another: the first whose direction the finger takes keeps it.
    if (!start || !this.range || (touch.taken && touch.target !== this.node)) return;
    const isDragging = this.dragging && touch === this.finger;
    if (isDragging) this.pull(this.turned(touch.moved).along);
    const { x, y } = touch.point;
    const { along, across } = this.turned({ x: x - start.x, y: y - start.y });
    const isAside = Math.abs(along) < Math.abs(across);
    // A thumb swings round its joint: the way before it turns is none of the content's.
    if (isAside && Math.abs(across) >= SLACK) this.starts.set(touch, touch.point);
    if (isAside || Math.abs(along) < SLACK) return;
    // Two that move together would take it from one another with every event.
    if (this.dragging && !isDragging && touch.time - this.wentOnAt < REST) return;
    if (!isDragging) {
      // A quick flick may be a single event.
      this.pull(along - Math.sign(along) * SLACK);
      this.stopAutoScroll();
    }
    this.finger = touch;
    this.dragging = true;
    this.wentOnAt = touch.time;
    this.setOut();
  }

  /** The content has come along: its fingers press nothing any more, and the next to go as far from where they are has it. */
  private setOut() {
    for (const finger of this.starts.keys()) {
      this.starts.set(finger, finger.point);
      if (!finger.taken) finger.take(this.node);
    }
  }

  /** A finger that has lifted leaves its speed to what it has dragged. */
  private letGo() {
    for (const finger of this.starts.keys()) if (finger.over) this.starts.delete(finger);
    const { finger } = this;
    if (!finger?.over) return;
    if (this.dragging && this.range) this.speed = this.turned(finger.speed).along;
    this.dragging = false;
    this.finger = undefined;
  }

  /** A way of a finger as the content takes it. */
  private turned({ x, y }: Point) {
    return this.horizontal ? { along: -x, across: y } : { along: y, across: x };
  }

  private pull(way: number) {
    this.offset += way * (this.beyond ? YIELD : 1);
  }

  private wheel(touch: Touch) {
    const { x, y } = touch.moved;
    if (!this.range) touch.pass();
    // Most mice turn up and down only: that moves a strip sideways as well.
    else this.scrollTo(this.way + (this.horizontal ? -x || y : y));
  }
}
