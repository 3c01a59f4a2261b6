/** The time at which the server begins, like 2026-12-31T01:00; without one it is that of this machine. */
const { STANDIN_TIME } = process.env;

/** The server's clock: the time of this machine, which a wizard command may move forward. */
export const clock = {
  /** Seconds by which the server's clock is ahead of this machine. */
  ahead: STANDIN_TIME ? Math.round((Date.parse(STANDIN_TIME) - Date.now()) / 1000) : 0,

  /** Server time in whole seconds. */
  now(): number {
    return Math.floor(Date.now() / 1000) + this.ahead;
  },

  /** On a Saturday or Sunday, when the legion's boss rests, moves on to the same time on Monday. */
  skipWeekend(): void {
    const weekday = new Date(this.now() * 1000).getDay() || 7;
    if (weekday > 5) this.ahead += (8 - weekday) * 86_400;
  },

  /** Moves on to the first second of the next day. */
  toNextDay(): void {
    const midnight = new Date(this.now() * 1000).setHours(24, 0, 0, 0);
    this.ahead += midnight / 1000 - this.now();
  },
};
