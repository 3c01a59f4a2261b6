import { contains } from "../geometry";
import type { Node } from "../Node";
import type { Touch } from "./Touch";

/** "wheel" is that of a mouse: a touch that moves the way a finger would that pushes the content. */
export type TouchKind = "start" | "move" | "end" | "cancel" | "wheel";
export type TouchHandler = (touch: Touch) => void;

interface Listener {
  kind: TouchKind;
  handler: TouchHandler;
  owner: object | undefined;
  capture: boolean;
}

/**
 * The touch listeners of one node. A node with any listener takes the touches on its box from what lies below it,
 * unless a listener lets one fall through (`touch.pass()`).
 */
export class Touchable {
  /** Listeners now registered on all nodes. */
  static count = 0;

  /** Size to which the node has given way under the finger, as a share of its own: it is hit as if it had not. */
  pressedSize = 1;

  private listeners: Listener[] = [];

  constructor(private node: Node) {}

  /**
   * Hears touches that begin on this node; with `capture` also those that begin on any node below it, before that
   * node does.
   */
  on(kind: TouchKind, handler: TouchHandler, owner?: object, capture = false) {
    this.listeners.push({ kind, handler, owner, capture });
    Touchable.count++;
  }

  /** Takes back everything that this owner registered. */
  offOwner(owner: object) {
    this.keep((one) => one.owner !== owner);
  }

  clear() {
    this.keep(() => false);
  }

  /** Whether touches on the node's box go to it. */
  get listens() {
    return this.listeners.length > 0;
  }

  /** @internal Whether anybody waits for this kind here. */
  hears(kind: TouchKind) {
    return this.listeners.some((one) => one.kind === kind);
  }

  /** @internal Whether touches of nodes below are listened to first. */
  get captures() {
    return this.listeners.some((one) => one.capture);
  }

  /** Whether a point of the scene lies on the node's box. */
  covers(world: { x: number; y: number }) {
    const { x, y } = this.node.toLocal(world);
    return contains(this.node.box, { x: x * this.pressedSize, y: y * this.pressedSize });
  }

  /** @internal */
  tell(kind: TouchKind, touch: Touch, capture: boolean) {
    // A copy: a listener may remove itself or others within its own touch.
    for (const one of this.listeners.filter((one) => one.kind === kind && one.capture === capture)) {
      if (!this.listeners.includes(one)) continue;
      try {
        one.handler.call(one.owner, touch);
      } catch (error) {
        console.error(`[engine] touch ${kind} at ${this.node.path}:`, error);
      }
    }
  }

  private keep(wanted: (one: Listener) => boolean) {
    const before = this.listeners.length;
    this.listeners = this.listeners.filter(wanted);
    Touchable.count -= before - this.listeners.length;
  }
}
