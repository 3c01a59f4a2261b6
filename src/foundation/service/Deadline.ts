import { GlobalSchedule } from "./GlobalSchedule";
import { ServerTime } from "./ServerTime";

/**
 * Something that happens at a server time, whatever the device's clock says: it waits until the server's time is known,
 * and follows every correction of it.
 */
export class Deadline {
  private time = 0;

  constructor(private readonly callback: () => void) {}

  /** Calls back once, at this server time in seconds, instead of at the one before; for a past one on the next frame. */
  at(time: number): void {
    this.time = time;
    GlobalSchedule.Instance.schedule(this.check);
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
