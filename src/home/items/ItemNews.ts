import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";

/** Seconds for which changes are gathered. */
const WINDOW = 0.1;

/** Gathers the items that changed in one moment and announces them together, because many listen. */
export class ItemNews {
  private _ids: number[] = [];
  private _isWaiting = false;

  constructor(private readonly _event: EventWith<[itemIds: number[]]>) {}

  add(itemId: number) {
    this._ids.push(itemId);
  }

  /** Begins to wait, unless it waits already or has nothing to tell. */
  announce() {
    if (this._isWaiting || !this._ids.length) return;
    this._isWaiting = true;
    GlobalSchedule.Instance.scheduleOnce(this.tell, WINDOW);
  }

  private readonly tell = () => {
    const ids = this._ids;
    this._ids = [];
    this._isWaiting = false;
    EventManager.Instance.emit(this._event, ids);
  };
}
