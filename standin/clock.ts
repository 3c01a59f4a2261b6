/** The server's clock: the time of this machine, which a wizard command may move forward. */
export const clock = {
  /** Seconds by which the server's clock is ahead of this machine. */
  ahead: 0,

  /** Server time in whole seconds. */
  now(): number {
    return Math.floor(Date.now() / 1000) + this.ahead;
  },

  /** Moves on to the first second of the next day. */
  toNextDay(): void {
    const midnight = new Date(this.now() * 1000).setHours(24, 0, 0, 0);
    this.ahead += midnight / 1000 - this.now();
  },
};
