/** Seconds for which nothing new may come on a connection; each one that falls silent gives the next twice as many. */
const FIRST = 15;
const LONGEST = 60;
/** Losses on the way into the game, or short stays there in a row, after which the client gives up. */
const MOST_LOSSES = 30;
/** Silences on the way, after which it does so, too: with the time for each, some five minutes. */
const MOST_SILENCES = 6;

/** How long the client waits for a server on the way into the game, and when it gives up: both follow from how it went before. */
export class LoginPatience {
  private losses = 0;
  private silences = 0;
  private shortStays = 0;

  /** Seconds for which nothing new may come from now on. */
  get seconds(): number {
    return Math.min(FIRST * 2 ** this.silences, LONGEST);
  }

  /** Whether the last loss was one too many. */
  get isOver(): boolean {
    return Math.max(this.losses, this.shortStays) >= MOST_LOSSES || this.silences >= MOST_SILENCES;
  }

  /** A connection is lost. */
  lose(): void {
    this.losses++;
  }

  /** One is given up in silence: the server may only need longer, which no cut would say. */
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
