import { deviceClock } from "@/engine/Clock";
import { guarded } from "@/engine/guarded";
import { isOver } from "@/engine/isOver";

/** Gets the seconds since its last call. */
type Tick = (dt: number) => void;

interface FrameTimer {
  callback: Tick;
  interval: number;
  /** Seconds to the next call. */
  left: number;
  /** Seconds since the last call. */
  elapsed: number;
  runs: number;
}

interface RealTimer {
  callback: () => void;
  target?: object;
  /** Milliseconds on the steady clock. */
  due: number;
}

/**
 * The timers that belong to no view. Those on frames stand still with the game; those in real time also count while it
 * lies in the background. A function has one timer of each kind: arming it again replaces the old one.
 */
export class GlobalSchedule {
  /** The one scheduler of the run. */
  static readonly Instance = new GlobalSchedule();

  /** Milliseconds on a clock that never jumps; tests put in one that they turn by hand. */
  now: () => number = deviceClock.now;

  private frameTimers = new Map<Tick, FrameTimer>();
  private realTimers: RealTimer[] = [];

  /**
   * Calls the function every `interval` seconds (0: every frame), `repeat` times after the first. The first call comes
   * after `delay`, or without one after an interval.
   */
  schedule(callback: Tick, interval = 0, repeat = Number.POSITIVE_INFINITY, delay = 0) {
    this.frameTimers.set(callback, {
      callback,
      interval,
      left: delay || interval,
      elapsed: 0,
      runs: repeat + 1,
    });
  }

  /** Calls the function once, after `delay` seconds, on the next frame at the earliest. */
  scheduleOnce(callback: Tick, delay = 0) {
    this.schedule(callback, 0, 0, delay);
  }

  /** Takes back `schedule` and `scheduleOnce`. */
  unschedule(callback: Tick) {
    this.frameTimers.delete(callback);
  }

  /** Calls the function once, on the target, when `delay` seconds have passed, also in the background. */
  scheduleOnceByRealTime(callback: () => void, delay = 0, target?: object) {
    this.unscheduleByRealTime(callback, target);
    this.realTimers.push({ callback, target, due: this.now() + delay * 1000 });
  }

  /** Takes back `scheduleOnceByRealTime` for that target. */
  unscheduleByRealTime(callback: () => void, target?: object) {
    this.realTimers = this.realTimers.filter((one) => one.callback !== callback || one.target !== target);
  }

  /** Number of timers now armed. */
  get size() {
    return this.frameTimers.size + this.realTimers.length;
  }

  /** One frame of the game: `dt` seconds have passed. */
  update(dt: number) {
    for (const timer of [...this.frameTimers.values()]) {
      if (this.frameTimers.get(timer.callback) === timer) this.advance(timer, dt);
    }
    const now = this.now();
    for (const timer of this.realTimers.filter(({ due }) => due <= now)) {
      if (!this.realTimers.includes(timer)) continue;
      this.unscheduleByRealTime(timer.callback, timer.target);
      guarded("a timer", () => timer.callback.call(timer.target));
    }
  }

  private advance(timer: FrameTimer, dt: number) {
    timer.elapsed += dt;
    timer.left -= dt;
    if (!isOver(timer.left)) return;
    const { elapsed } = timer;
    timer.elapsed = 0;
    timer.left = timer.interval;
    timer.runs--;
    if (timer.runs <= 0) this.unschedule(timer.callback);
    guarded("a timer", () => timer.callback(elapsed));
  }
}
