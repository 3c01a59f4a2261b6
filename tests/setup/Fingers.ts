import type { CDPSession } from "playwright-core";

/** Left and top on the page. */
type Place = readonly [x: number, y: number];

/** Milliseconds between two events of a finger that moves. */
const BEAT = 8;

/** The fingers on the page as phones have them: they tell some 120 times a second where they are, and lift while they move. */
export class Fingers {
  private readonly places = new Map<number, Place>();
  private next = 0;
  /** When the last event was due: one that a busy machine sends late says so, and a flick stays the same flick. */
  private time = 0;
  /** Settles once the page has heard of everything. */
  private heard: Promise<unknown> = Promise.resolve();

  constructor(private readonly session: CDPSession) {}

  /** Lays a finger down, and answers its number. */
  down(place: Place): number {
    const finger = this.next++;
    this.places.set(finger, place);
    this.tell("touchStart", Date.now());
    return finger;
  }

  /** Moves it evenly to another place, in so many milliseconds. */
  async move(finger: number, to: Place, duration: number): Promise<void> {
    const [x, y] = this.places.get(finger)!;
    const began = Date.now();
    const beats = Math.ceil(duration / BEAT);
    for (let beat = 1; beat <= beats; beat++) {
      const share = beat / beats;
      const due = began + duration * share;
      await new Promise((done) => setTimeout(done, due - Date.now()));
      this.places.set(finger, [x + (to[0] - x) * share, y + (to[1] - y) * share]);
      this.tell("touchMove", due);
    }
  }

  /** Lifts it, and waits until the page has heard of that. */
  async up(finger: number, time = Date.now()): Promise<void> {
    // The browser lifts those that are named here.
    this.tell("touchEnd", time, [finger]);
    this.places.delete(finger);
    await this.heard;
  }

  /** One finger from a place to another, which does not rest there. */
  async stroke(from: Place, to: Place, duration: number): Promise<void> {
    const finger = this.down(from);
    await this.move(finger, to, duration);
    await this.up(finger, this.time);
  }

  /** Nobody waits for an answer here: what happens between two frames does so on a phone. */
  private tell(
    type: "touchStart" | "touchMove" | "touchEnd",
    time: number,
    fingers = [...this.places.keys()],
  ) {
    const touchPoints = fingers.map((id) => {
      const [x, y] = this.places.get(id)!;
      return { id, x, y };
    });
    this.time = time;
    this.heard = this.session.send("Input.dispatchTouchEvent", { type, touchPoints, timestamp: time / 1000 });
  }
}
