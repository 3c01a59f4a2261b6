import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";

/** The wait before a cycle's next step. There is one at a time, so a step that was overtaken never runs. */
export class Pause {
  private step = () => {};

  /** Runs the step after so many seconds, instead of the one that waits. */
  before(step: () => void, seconds: number): void {
    this.step = step;
    GlobalSchedule.Instance.scheduleOnce(this.run, seconds);
  }

  /** Drops the step that waits. */
  cancel(): void {
    GlobalSchedule.Instance.unschedule(this.run);
  }

  private readonly run = () => this.step();
}
