/** Where the engine gets its time from; tests hand in one that they turn themselves. */
export interface Clock {
  /** Milliseconds on a clock that never jumps, also not when the device's time is set. */
  now(): number;
  /** The device's date in milliseconds since 1970. */
  date(): number;
}

/** The device's own clock. */
export const deviceClock: Clock = { now: () => performance.now(), date: () => Date.now() };
