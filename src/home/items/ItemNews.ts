import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";

/** Seconds for which changes are gathered. */
const WINDOW = 0.1;

/** Gathers the items that changed in one moment and announces them together, because many listen. */
export class ItemNews {
  private ids: number[] = [];
  private isWaiting = false;

  constructor(private readonly event: EventWith<[itemIds: number[]]>) {}

  add(itemId: number) {
    this.ids.push(itemId);
  }

  /** Begins to wait, unless it waits already or has nothing to tell. */
  announce() {
    if (this.isWaiting || !this.ids.length) return;
    this.isWaiting = true;
    GlobalSchedule.Instance.scheduleOnce(this.tell, WINDOW);
  }

  private readonly tell = () => {
    const ids = this.ids;
    this.ids = [];
    this.isWaiting = false;
    EventManager.Instance.emit(this.event, ids);
  };
}
