import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";

/** The time in which one activity runs. */
export class ActivityWindow {
  /** Server time in seconds at which it began; 0 while it does not run. */
  startTime = 0;
  /** Server time in seconds at which it ends, or has ended. */
  endTime = 0;

  /** The event is raised whenever the times change, and with 0 when the activity has ended. */
  constructor(private readonly event: string) {}

  get isOpen(): boolean {
    return this.startTime > 0;
  }

  /** Takes the times that the server has sent. */
  set(startTime: number, endTime: number): void {
    this.startTime = startTime;
    this.endTime = endTime;
    GlobalSchedule.Instance.unscheduleByRealTime(this.end);
    const left = endTime - ServerTime.now();
    if (left >= 0) GlobalSchedule.Instance.scheduleOnceByRealTime(this.end, left);
    EventManager.Instance.emit(this.event);
  }

  private readonly end = () => {
    this.startTime = 0;
    EventManager.Instance.emit(this.event, 0);
  };
}
