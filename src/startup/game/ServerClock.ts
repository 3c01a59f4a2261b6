import type { Clock } from "@/engine/Clock";

/** The game server's time as far as the client knows it: corrected by each answer, carried on by a steady clock. */
export class ServerClock {
  /** Seconds by which the server's time is ahead of the steady clock; nothing before the first answer. */
  private ahead?: number;

  constructor(private readonly clock: () => Clock) {}

  /** Seconds since 1970, with their fraction. */
  get now(): number {
    const clock = this.clock();
    return this.ahead === undefined ? clock.date() / 1000 : clock.now() / 1000 + this.ahead;
  }

  /** Whether the server has answered yet. */
  get isKnown(): boolean {
    return this.ahead !== undefined;
  }

  /** Takes over the server's answer. */
  correct(seconds: number): void {
    // The server counts whole seconds: within them it says nothing new, and a countdown would only stumble.
    const middle = seconds + 0.5;
    if (this.ahead !== undefined && Math.abs(this.now - middle) <= 1) return;
    this.ahead = middle - this.clock().now() / 1000;
  }
}
