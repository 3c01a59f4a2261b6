import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { FuncOpenManager } from "./FuncOpenManager";

/**
 * Sets a feature's red dots whenever they may have changed without news of their own: when the feature opens, and when a
 * login has told all that they hang on.
 */
export function keepDots(unlockId: string, check: () => void): void {
  FuncOpenManager.ins.whenOpened(unlockId, check);
  EventManager.Instance.on(EventConfig.USER_LOGIN_FINISH, check, check);
}
