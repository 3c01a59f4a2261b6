import { Deadline } from "./Deadline";
import { EventManager, type EventWith } from "./EventManager";
import { ServerTime } from "./ServerTime";

/** What the event of a window carries: 0 when it has ended, 1 when its feature unlocks, nothing when its times change. */
export type WindowNews = [state?: 0 | 1];

/** The time in which one activity runs. */
export class ActivityWindow {
  /** Server time in seconds at which it began; 0 while it does not run. */
  startTime = 0;
  /** Server time in seconds at which it ends, or has ended. */
  endTime = 0;

  private readonly end = new Deadline(() => {
    this.startTime = 0;
    EventManager.Instance.emit(this.event, 0);
  });

  /** The event is raised whenever the times change, and with 0 when the activity has ended. */
  constructor(private readonly event: EventWith<WindowNews>) {}

  /** Whether it runs. */
  get isOpen(): boolean {
    return this.startTime > 0;
  }

  /** Takes the times that the server has sent; an activity whose end has passed does not run. */
  set(startTime: number, endTime: number): void {
    const isOver = ServerTime.isKnown() && endTime <= ServerTime.now();
    this.startTime = isOver ? 0 : startTime;
    this.endTime = endTime;
    if (this.isOpen) this.end.at(endTime);
    else this.end.cancel();
    EventManager.Instance.emit(this.event);
  }
}
