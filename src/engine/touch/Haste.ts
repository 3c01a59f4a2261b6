import type { Point } from "../geometry";

/** Seconds between two touches in which a player has looked at what stands there. */
const LOOK = 0.4;
/** Units between two touches with which he has turned to something else, and so has looked, too. */
const APART = 120;
/** Seconds for which a place is still his: two thumbs take turns. */
const RECENT = 1;
/** Seconds after which he has seen it all the same, and means the tap that comes then. */
const SEEN = 1.5;
/** Seconds without a touch after which no finger is on its way to where it has tapped before. */
const REST = 1.5;

/** Knows whether the player still taps as he did before something came that he has to see. Times are the game's, in seconds. */
export class Haste {
  /** When the row of touches began in which he has not looked up, and when a finger last came or went. */
  private since = 0;
  private touchedAt = Number.NEGATIVE_INFINITY;
  /** Where and when fingers have come down of late. */
  private touches: { time: number; place: Point }[] = [];
  /** When there was something to see, or one of those taps last counted. */
  private shownAt = Number.NEGATIVE_INFINITY;
  /** Whether he has tapped all over the screen until then: another place does not tell that he has turned to it. */
  private isEverywhere = false;

  /** There is something to see now. */
  show(time: number, isEverywhere = false) {
    this.shownAt = time;
    this.isEverywhere = isEverywhere;
  }

  /** A finger comes down. */
  press(time: number, place: Point) {
    // All over the screen he soon taps on something else, like the next fight.
    const hasSeen = this.isEverywhere && time - this.shownAt >= SEEN;
    if (hasSeen || !this.goesOn(time, place)) this.since = time;
    this.touchedAt = time;
    this.touches = [...this.touches.filter((touch) => time - touch.time < RECENT), { time, place }];
  }

  /** It lifts, and may have pressed something. */
  lift(time: number, hasCounted: boolean) {
    this.touchedAt = time;
    if (hasCounted && this.since <= this.shownAt) this.shownAt = time;
  }

  /** Whether he has stopped tapping. */
  hasEnded(time: number): boolean {
    return time - this.touchedAt >= REST;
  }

  /** Whether a touch there and then still belongs to that row, and so is not meant for what he has to see. */
  isBlind(time: number, place: Point): boolean {
    return this.goesOn(time, place) && this.since <= this.shownAt && time - this.shownAt < SEEN;
  }

  private goesOn(time: number, { x, y }: Point) {
    const isNear = ({ place }: { place: Point }) => Math.hypot(x - place.x, y - place.y) < APART;
    return time - this.touchedAt < LOOK && (this.isEverywhere || this.touches.some(isNear));
  }
}
