/** Milliseconds for which a network, or the device itself, may go on delivering what a closed connection has sent. */
const DELIVERY = 120_000;
/** Milliseconds in which this explains only one login elsewhere: two devices must not throw each other out for ever. */
const PAUSE = 600_000;

/**
 * The choice of a game world whose connection was lost before the server let the player in. Should it arrive after that of the
 * next connection, the server takes it for another device.
 */
export class LostChoice {
  private lostAt = Number.NEGATIVE_INFINITY;
  private explainedAt = Number.NEGATIVE_INFINITY;

  /** The connection was lost, at this time. */
  lose(now: number): void {
    this.lostAt = now;
  }

  /** Whether the login elsewhere that the server tells of now was this client's own. */
  explains(now: number): boolean {
    if (now - this.lostAt > DELIVERY || now - this.explainedAt < PAUSE) return false;
    this.explainedAt = now;
    return true;
  }
}
