import type { CDPSession } from "playwright-core";

/** Left and top on the page. */
type Place = readonly [x: number, y: number];

/** Milliseconds between two events of a finger that moves. */
const BEAT = 8;

/** The fingers on the page as phones have them: they tell some 120 times a second where they are, and lift while they move. */
export class Fingers {
  private readonly places = new Map<number, Place>();
  private next = 0;
  /** Settles once the page has heard of everything. */
  private heard: Promise<unknown> = Promise.resolve();

  constructor(private readonly session: CDPSession) {}

  /** Lays a finger down, and answers its number. */
  down(place: Place): number {
    const finger = this.next++;
    this.places.set(finger, place);
    this.tell("touchStart");
    return finger;
  }

  /** Moves it evenly to another place, in so many milliseconds. */
  async move(finger: number, to: Place, duration: number): Promise<void> {
    const [x, y] = this.places.get(finger)!;
    const began = performance.now();
    for (let share = 0; share < 1; ) {
      await new Promise((done) => setTimeout(done, BEAT));
      share = Math.min(1, (performance.now() - began) / duration);
      this.places.set(finger, [x + (to[0] - x) * share, y + (to[1] - y) * share]);
      this.tell("touchMove");
    }
  }

  /** Lifts it, and waits until the page has heard of that. */
  async up(finger: number): Promise<void> {
    this.places.delete(finger);
    this.tell(this.places.size ? "touchMove" : "touchEnd");
    await this.heard;
  }

  /** One finger from a place to another, which does not rest there. */
  async stroke(from: Place, to: Place, duration: number): Promise<void> {
    const finger = this.down(from);
    await this.move(finger, to, duration);
    await this.up(finger);
  }

  /** Nobody waits for an answer here: what happens between two frames does so on a phone. */
  private tell(type: "touchStart" | "touchMove" | "touchEnd") {
    const touchPoints = [...this.places].map(([id, [x, y]]) => ({ id, x, y }));
    this.heard = this.session.send("Input.dispatchTouchEvent", { type, touchPoints });
  }
}
