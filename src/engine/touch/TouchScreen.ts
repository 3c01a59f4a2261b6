import type { Point } from "../geometry";
import type { Node } from "../Node";
import { Ground } from "./Ground";
import { Touch } from "./Touch";
import type { TouchKind } from "./Touchable";

/** Seconds from the end of a tap within which the next one belongs to the same row. */
const QUICK = 0.5;

/**
 * Brings fingers to nodes. A touch goes to the topmost listening node under it, in reverse drawing order, and stays
 * with it until the finger lifts, whatever opens above it meanwhile.
 */
export class TouchScreen {
  /** Where the picture has just changed: a touch that begins or lies there presses nothing. */
  readonly ground = new Ground((point) => this.under(point)[0]);
  /** The finger that lifts now: what its node does within this moment, the player has meant when it came down. */
  lifting: Touch | undefined;
  /** Where a finger has come down last. */
  lastPlace: Point | undefined;

  private touches = new Map<number, Touch>();
  /** The last finger that pressed something, until the player touches something else or pauses; and when it lifted. */
  private last: Touch | undefined;
  private lastAt = 0;

  constructor(private root: () => Node) {}

  /** The fingers that are on the screen. */
  get down(): Touch[] {
    return [...this.touches.values()];
  }

  /** Whether the player's fingers rest: what opens now gets none that was meant for something else. */
  get isAtRest(): boolean {
    return !this.touches.size && this.ground.haste.hasEnded(this.ground.time);
  }

  /** `time` here and below is when the finger did it, in the ground's seconds: a busy page hears of it late. */
  begin(id: number, point: Point, time = this.ground.time) {
    this.cancel(id);
    this.lastPlace = point;
    const touch = new Touch(id, point, time);
    this.touches.set(id, touch);
    touch.isBlind = !this.ground.isFirmAt(point, time);
    this.ground.haste.press(time, point);
    this.offer(touch);
    if (touch.target !== this.last?.target) this.last = undefined;
  }

  move(id: number, point: Point, time = this.ground.time) {
    const touch = this.touches.get(id);
    if (!touch) return;
    touch.moveTo(point, time);
    if (this.reachable(touch)) this.tell("move", touch);
  }

  end(id: number, point: Point, time = this.ground.time) {
    const touch = this.touches.get(id);
    if (!touch) return;
    touch.moveTo(point, time);
    this.look(touch);
    this.lift(touch, () => {
      if (this.reachable(touch)) this.tell(touch.isOutdated ? "cancel" : "end", touch);
    });
    this.remove(touch, !touch.isBlind);
    if (touch.isBlind) return;
    this.last = touch;
    this.lastAt = time;
  }

  /** Does what a tap has meant that came too early, unless the player or the picture has turned to something else since. */
  catchUp(touch: Touch, act: () => void) {
    const { last } = this;
    this.look(touch);
    // The next tap of its row may have come meanwhile.
    const isAtIt = last?.target === touch.target && (last?.count ?? 0) >= touch.count;
    if (isAtIt && !touch.isOutdated && this.under(touch.point)[0] === touch.target) this.lift(touch, act);
  }

  cancel(id: number) {
    const touch = this.touches.get(id);
    if (!touch) return;
    // It may have rested since it last moved.
    touch.moveTo(touch.point, Math.max(touch.time, this.ground.time));
    this.remove(touch, false);
    if (touch.target?.isValid) this.tell("cancel", touch);
  }

  /** Takes all fingers off this node and the nodes below it. */
  cancelOn(node: Node) {
    for (const { id, target } of this.down)
      for (let at = target; at; at = at.parent) if (at === node) this.cancel(id);
  }

  /** Lets so many seconds pass. */
  step(dt: number) {
    if (this.ground.time - this.lastAt >= QUICK) this.last = undefined;
    for (const touch of this.down) this.look(touch);
    if (this.last) this.look(this.last);
    this.ground.step(dt);
  }

  /** The wheel turned over a point: for the topmost node there, or the nearest above it that hears it. */
  wheel(point: Point, moved: Point) {
    const touch = new Touch(0, point);
    touch.moved = moved;
    for (let node: Node | undefined = this.under(point)[0]; node; node = node.parent) {
      if (!node.touch.hears("wheel")) continue;
      node.touch.tell("wheel", touch, false);
      if (!touch.takePass()) return;
    }
  }

  /** Listening nodes under a point, the topmost first. */
  under(point: Point): Node[] {
    const found: Node[] = [];
    const visit = (node: Node) => {
      if (!node.active || !node.renderable) return;
      if (node.clips && !node.touch.covers(point)) return;
      for (let i = node.children.length - 1; i >= 0; i--) visit(node.children[i]);
      if (node.touch.listens && node.touch.covers(point)) found.push(node);
    };
    visit(this.root());
    return found;
  }

  /** Brings a new touch to the topmost node that does not let it fall through. */
  private offer(touch: Touch) {
    for (const node of this.under(touch.point)) {
      if (!node.isValid || !node.activeInHierarchy) continue;
      touch.target = node;
      if (this.last?.target === node) touch.count = this.last.count + 1;
      if (this.tell("start", touch)) return;
      if (!touch.takePass()) return;
      touch.target = undefined;
    }
  }

  private remove(touch: Touch, hasCounted: boolean) {
    this.touches.delete(touch.id);
    touch.over = true;
    this.ground.haste.lift(touch.time, hasCounted);
  }

  private lift(touch: Touch, act: () => void) {
    this.lifting = touch;
    act();
    this.lifting = undefined;
  }

  /** Whoever put his finger down before something else stood there has not meant that. */
  private look(touch: Touch) {
    touch.isOutdated ||= !this.ground.isFirmAt(touch.point, Math.max(touch.time, this.ground.time));
  }

  /** A node that was hidden or destroyed under the finger hears "cancel" once and nothing more. */
  private reachable(touch: Touch) {
    const { target } = touch;
    if (!target || target.activeInHierarchy) return target !== undefined;
    this.cancel(touch.id);
    return false;
  }

  /** Tells the listeners above the target, outermost first, then its own; true when one above took the touch away. */
  private tell(kind: TouchKind, touch: Touch): boolean {
    const target = touch.target!;
    const above: Node[] = [];
    for (let node = target.parent; node; node = node.parent) if (node.touch.captures) above.unshift(node);
    if (touch.isBlind && (kind === "end" || kind === "cancel")) return false;
    for (const node of [...above, target]) {
      node.touch.tell(kind, touch, true);
      const thief = touch.takeThief();
      if (!thief || thief === target) continue;
      if (kind !== "start" && !touch.isBlind) target.touch.tell("cancel", touch, false);
      touch.target = thief;
      this.last = undefined;
      return true;
    }
    if (!touch.isBlind) target.touch.tell(kind, touch, false);
    return false;
  }
}
