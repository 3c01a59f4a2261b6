import type { Clock } from "@/engine/Clock";
import { LONGEST_SILENCE } from "@/startup/login/Heartbeat";

/** The part by which a steady clock may run fast. Some gain seconds a day, and would overtake the server. */
const GAIN = 1 / 20_000;

/**
 * The game server's time as far as the client knows it, and never ahead of it: whoever waits for a server time and then asks
 * is not too early. The server tells whole seconds, and its answer takes its time, so each answer tells the least that the
 * time can be. The highest of these counts, carried on by a steady clock.
 */
export class ServerClock {
  /** Seconds by which the server's time is ahead of the steady clock, at least; nothing before the first answer. */
  private ahead?: number;

  constructor(private readonly clock: () => Clock) {}

  /** Seconds since 1970, with their fraction. */
  get now(): number {
    return this.ahead === undefined ? this.clock().date() / 1000 : this.steady + this.ahead;
  }

  /** Whether the server has answered yet. */
  get isKnown(): boolean {
    return this.ahead !== undefined;
  }

  /** Takes over the server's answer, which has been asked for so many seconds ago, or comes unasked. */
  correct(seconds: number, age = LONGEST_SILENCE): void {
    const least = seconds - this.steady;
    const most = least + 1 + age;
    // Above the most, the server's time has been set back, or it is another server's.
    if (this.ahead === undefined || this.ahead < least || this.ahead > most) this.ahead = least;
  }

  private get steady() {
    return (this.clock().now() / 1000) * (1 - GAIN);
  }
}
