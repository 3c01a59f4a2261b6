/** Seconds for which nothing new may come on a connection; each one that falls silent gives the next twice as many. */
const FIRST = 15;
const LONGEST = 60;
/** Losses since the player was let in, or stays in the game that were cut short, after which the client gives up. */
const MOST_LOSSES = 30;
/** Connections that fell silent since then: with the time for each, some five minutes. */
const MOST_SILENCES = 6;

/** How long the client waits for a server, and when it gives up: both follow from how its connections have ended. */
export class Patience {
  private losses = 0;
  private silences = 0;
  private shortStays = 0;

  /** Seconds for which nothing new may come from now on. */
  get seconds(): number {
    return Math.min(FIRST * 2 ** this.silences, LONGEST);
  }

  /** Whether one loss more is too many. */
  get isOver(): boolean {
    return Math.max(this.losses, this.shortStays) >= MOST_LOSSES || this.silences >= MOST_SILENCES;
  }

  /** A connection is lost. */
  lose(): void {
    this.losses++;
  }

  /** One is given up as nothing came any more: the server may only need longer. What closed it would not say so. */
  fallSilent(): void {
    this.silences++;
  }

  /** It was the network that was silent, not the server. */
  forgetSilences(): void {
    this.silences = 0;
  }

  /** The player is let in, which makes up for the way there. */
  letIn(): void {
    this.losses = 0;
    this.silences = 0;
    this.shortStays++;
  }

  /** The player could stay: a server may also let him in and fail at his first request. */
  settle(): void {
    this.shortStays = 0;
  }
}
