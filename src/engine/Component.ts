import { engine } from "./Engine";
import { guarded } from "./guarded";
import { isOver } from "./isOver";
import type { Node } from "./Node";

/** A class of components, also one whose constructor is not public. */
export type ComponentClass<T extends Component = Component> = new () => T;

interface Timer {
  callback: (dt: number) => void;
  interval: number;
  left: number;
  runs: number;
  elapsed: number;
}

/**
 * What a node can do. Its hooks run in this order: `preload`, `onLoad`, `onEnable` at once when the node becomes
 * active, `start` and `update` from the next step on, `onDisable` when the node is already inactive, `onDestroy`
 * at the end of the step in which it was destroyed.
 */
export abstract class Component {
  /** Runs forever, for `schedule`. */
  static readonly FOREVER = Number.POSITIVE_INFINITY;

  /** The node that carries this component. */
  node!: Node;

  private _enabled = true;
  private timers: Timer[] = [];

  /** @internal How far the hooks have run; written by the life cycle alone. */
  readonly stage = {
    preloaded: false,
    loaded: false,
    running: false,
    started: false,
    listed: false,
    destroyed: false,
  };

  /** Whether the component is switched on; it also needs an active node to run. */
  get enabled() {
    return this._enabled;
  }

  set enabled(value: boolean) {
    if (this._enabled === value) return;
    this._enabled = value;
    if (this.node?.activeInHierarchy) engine.life.refresh(this);
  }

  /** False from the moment when the component or its node was destroyed. */
  get isValid() {
    return !this.stage.destroyed;
  }

  /** The component of this class on the same node. */
  getComponent<T extends Component>(type: abstract new () => T): T | undefined {
    return this.node.getComponent(type);
  }

  /**
   * Calls the function every `interval` seconds (0: at every step), `repeat` times after the first, the first after
   * `delay`. Ends with the component. A function that is armed already keeps its old timer.
   */
  schedule(callback: (dt: number) => void, interval = 0, repeat = Component.FOREVER, delay = interval) {
    if (this.timers.some((timer) => timer.callback === callback)) return;
    this.timers.push({ callback, interval, left: delay, runs: repeat + 1, elapsed: 0 });
    engine.life.list(this);
  }

  /** Calls the function once after this many seconds; armed again meanwhile, it keeps its first time. */
  scheduleOnce(callback: () => void, delay = 0) {
    this.schedule(callback, 0, 0, delay);
  }

  /** Takes back `schedule` and `scheduleOnce`. */
  unschedule(callback: (dt: number) => void) {
    this.timers = this.timers.filter((timer) => timer.callback !== callback);
  }

  /** Takes back all timers. */
  unscheduleAll() {
    this.timers = [];
  }

  /** @internal Timers now armed. */
  get timerCount() {
    return this.timers.length;
  }

  /** @internal Lets the component's timers run. */
  advanceTimers(dt: number) {
    for (const timer of [...this.timers]) {
      if (!this.timers.includes(timer)) continue;
      timer.left -= dt;
      timer.elapsed += dt;
      if (!isOver(timer.left)) continue;
      const { elapsed } = timer;
      timer.elapsed = 0;
      timer.left = timer.interval;
      timer.runs--;
      if (timer.runs <= 0) this.timers.splice(this.timers.indexOf(timer), 1);
      guarded(`[engine] a timer of ${this.constructor.name}`, () => timer.callback(elapsed));
    }
  }

  /** Removes the component from its node, with all that it started. */
  destroy() {
    if (!this.stage.destroyed) engine.life.destroyComponent(this);
  }

  /** Before every `onLoad` of the same tree. */
  preload?(): void;
  /** Once, when the node first becomes active. */
  onLoad?(): void;
  /** Each time that the component begins to run. */
  onEnable?(): void;
  /** Once, one step after the first `onEnable`. */
  start?(): void;
  /** Sixty times a second while the component runs; the step in seconds. */
  update?(dt: number): void;
  /** Each time that the component ceases to run. */
  onDisable?(): void;
  /** Once, at the end of the step in which the component was destroyed. */
  onDestroy?(): void;
  /** After the node's size or anchor changed. */
  onResize?(): void;
  /** After the size or anchor of the node's parent changed. */
  onParentResize?(): void;
  /** After a child came, went, was switched on or off or took another size. */
  onChildren?(): void;
}
