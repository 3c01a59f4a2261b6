import type { Clock } from "./Clock";

/** A clock that stands still until it is told to go on. */
export class ManualClock implements Clock {
  private time = 0;

  constructor(private start = Date.UTC(2026, 0, 5, 4)) {}

  now() {
    return this.time;
  }

  date() {
    return this.start + this.time;
  }

  /** Lets this many seconds pass. */
  pass(seconds: number) {
    this.time += seconds * 1000;
  }
}
