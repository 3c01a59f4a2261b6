import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "./EventManager";

/** The records by which a login tells how everything stands. Each server has its own order for them. */
export class LoginRecords {
  /** Whether a login is under way: until its end nothing can be judged that hangs on several of them. */
  static areArriving = false;

  static {
    const events = EventManager.Instance;
    events.on(EventConfig.LOGIN_CONNECT_SUCCESS, LoginRecords.begin, LoginRecords);
    events.on(EventConfig.USER_LOGIN_FINISH, LoginRecords.end, LoginRecords);
  }

  private static begin() {
    LoginRecords.areArriving = true;
  }

  private static end() {
    LoginRecords.areArriving = false;
  }
}
