/** Seconds for which nothing new may come on a connection; as many as were waited in vain are added for the next. */
export const FIRST_PATIENCE = 15;
const LONGEST = 60;
/** Losses on the way into the game, or short stays there in a row, after which the client gives up. */
const MOST_LOSSES = 30;
/** Seconds of silence on the way, after which it does so, too. */
const MOST_SILENCE = 285;

/** How long the client waits for a server on the way into the game, and when it gives up: both follow from how it went before. */
export class LoginPatience {
  private losses = 0;
  /** Seconds. */
  private silence = 0;
  private shortStays = 0;

  /** Seconds for which nothing new may come from now on. */
  get seconds(): number {
    return Math.min(FIRST_PATIENCE + this.silence, LONGEST);
  }

  /** Whether the last loss was one too many. */
  get isOver(): boolean {
    return Math.max(this.losses, this.shortStays) >= MOST_LOSSES || this.silence >= MOST_SILENCE;
  }

  /** A connection is lost. */
  lose(): void {
    this.losses++;
  }

  /** So many seconds have brought nothing: the server may only need longer, which no cut would say. */
  fallSilent(seconds: number): void {
    this.silence += seconds;
  }

  /** It was not the server that was silent. */
  forgetSilence(): void {
    this.silence = 0;
  }

  /** The player is let in, which makes up for the way there. */
  letIn(): void {
    this.losses = 0;
    this.silence = 0;
    this.shortStays++;
  }

  /** The player could stay: a server may also let him in and fail at his first request. */
  settle(): void {
    this.shortStays = 0;
  }
}
