/** Milliseconds for which a network, or the device itself, may go on delivering what a closed connection has sent. */
const DELIVERY = 120_000;

/**
 * The choice of a game world whose connection was lost before the server let the player in. Should it arrive after that of the
 * next connection, the server takes it for another device.
 */
export class LostChoice {
  private lostAt = Number.NEGATIVE_INFINITY;
  /** Whether the player comes back from such a login. */
  private isReturning = false;

  /** The connection was lost, at this time. */
  lose(now: number): void {
    // Or two devices on a slow server could throw each other out for ever.
    if (!this.isReturning) this.lostAt = now;
  }

  /** Whether the login elsewhere that the server tells of now was this client's own: once for each loss. */
  explains(now: number): boolean {
    this.isReturning = now - this.lostAt < DELIVERY;
    this.lostAt = Number.NEGATIVE_INFINITY;
    return this.isReturning;
  }

  /** The player is in the game. */
  letIn(): void {
    this.isReturning = false;
  }
}
