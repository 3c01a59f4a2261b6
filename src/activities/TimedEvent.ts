import { EventConfig } from "@/foundation/config/EventConfig";
import { ActivityWindow, type WindowNews } from "@/foundation/service/ActivityWindow";
import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import { openLock } from "@/foundation/unlock/UnlockRules";

/** The times of an activity that has a timetable and an unlock of its own. */
export class TimedEvent extends ActivityWindow {
  /**
   * The event also goes out, with 1, when the feature unlocks; `refresh` runs before anybody else hears of it.
   */
  constructor(
    event: EventWith<WindowNews>,
    private readonly lock: string,
    refresh: () => void,
  ) {
    super(event);
    const events = EventManager.Instance;
    const onUnlock = (unlockId: string) => {
      if (unlockId === lock && this.isOpen) events.emit(event, 1);
    };
    events.on(event, refresh, this);
    events.on(EventConfig.USER_LOGIN_FINISH, refresh, this);
    events.on(EventConfig.FUNC_OPEN, onUnlock, this);
  }

  /** Whether it runs and the player may join. */
  get isJoinable(): boolean {
    return this.isOpen && !openLock(this.lock);
  }
}
