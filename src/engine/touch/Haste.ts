/** Seconds between two touches in which a player has looked at what stands there. */
const LOOK = 0.4;
/** Seconds in which one tap counts all the same, of somebody who never looks. */
const PATIENCE = 10;

/** Knows whether the player still taps as he did before something came that he has to see. Times are the game's, in seconds. */
export class Haste {
  /** When the row of touches began in which he has not looked up, and when a finger last came or went. */
  private since = 0;
  private touchedAt = Number.NEGATIVE_INFINITY;
  /** When there was something to see, or one of those taps last counted. */
  private shownAt = Number.NEGATIVE_INFINITY;

  /** There is something to see now. */
  show(time: number) {
    this.shownAt = time;
  }

  /** A finger comes down. */
  press(time: number) {
    if (time - this.touchedAt >= LOOK) this.since = time;
    this.touchedAt = time;
  }

  /** It lifts, and may have pressed something. */
  lift(time: number, hasCounted: boolean) {
    this.touchedAt = time;
    if (hasCounted && this.since <= this.shownAt) this.shownAt = time;
  }

  /** Whether a touch at this time still belongs to that row, and so is not meant for what he has to see. */
  isBlind(time: number): boolean {
    const goesOn = time - this.touchedAt < LOOK;
    return goesOn && this.since <= this.shownAt && time - this.shownAt < PATIENCE;
  }
}
