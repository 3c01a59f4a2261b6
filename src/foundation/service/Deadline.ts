import { GlobalSchedule } from "./GlobalSchedule";
import { ServerTime } from "./ServerTime";

/** Seconds after which a server that is late is asked again; the next time it has twice as many. */
const FIRST_PAUSE = 2;

/**
 * Something that happens at a server time, whatever the device's clock says: it waits until the server's time is known,
 * and follows every correction of it.
 */
export class Deadline {
  private time = 0;
  private pause = FIRST_PAUSE;

  constructor(private readonly callback: () => void) {}

  /** Calls back once, at this server time in seconds, instead of at the one before; for a past one on the next frame. */
  at(time: number): void {
    this.time = time;
    GlobalSchedule.Instance.schedule(this.check);
  }

  /**
   * The same for a callback that asks the server, whose record names the time; 0 names none. A server may be late, and answer
   * with a time that has passed: it is asked again, but ever more seldom, as it may also leave the time there for good.
   */
  askAt(time: number): void {
    const now = ServerTime.now();
    if (time <= 0) this.cancel();
    else if (time > now || !ServerTime.isKnown()) {
      this.pause = FIRST_PAUSE;
      this.at(time);
    } else {
      this.at(now + this.pause);
      this.pause *= 2;
    }
  }

  /** Takes back `at`. */
  cancel(): void {
    GlobalSchedule.Instance.unschedule(this.check);
  }

  private readonly check = () => {
    if (!ServerTime.isKnown() || ServerTime.now() < this.time) return;
    this.cancel();
    this.callback();
  };
}
