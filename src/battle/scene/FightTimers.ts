import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";

/** Timers that end together. Each is armed with a function of its own, so that none replaces another. */
export class FightTimers {
  private readonly armed = new Set<() => void>();

  /** Calls the function `times` times, `interval` seconds apart, the first after `delay`; answers how to stop it. */
  every(interval: number, times: number, action: () => void, delay = interval) {
    let left = times;
    const stop = () => {
      this.armed.delete(stop);
      GlobalSchedule.Instance.unschedule(tick);
    };
    const tick = () => {
      if (--left <= 0) stop();
      action();
    };
    this.armed.add(stop);
    GlobalSchedule.Instance.schedule(tick, interval, times - 1, delay);
    return stop;
  }

  /** Calls the function once after so many seconds. */
  after(seconds: number, action: () => void) {
    this.every(seconds, 1, action);
  }

  /** Stops them all. */
  clear() {
    for (const stop of this.armed) stop();
  }
}
