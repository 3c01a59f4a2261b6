/** Where the engine gets its time from; tests hand in one that they turn themselves. */
export interface Clock {
  /** Milliseconds on a clock that never jumps, also not when the device's time is set. */
  now(): number;
  /** The device's date in milliseconds since 1970. */
  date(): number;
}

/** The device's own clock. */
export const deviceClock: Clock = { now: () => performance.now(), date: () => Date.now() };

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
