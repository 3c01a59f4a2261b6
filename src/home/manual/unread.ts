import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { light } from "@/foundation/service/light";

/** Device key that is set once the player has opened the game's description. */
const READ_KEY = "delete_files";

/** Lights the dot of the game's description for a player who has never opened it on this device. */
export function showUnread(): void {
  light(RedDotConfig.GAME_DESC, !DeviceStore.get(READ_KEY));
}

/** Remembers that the player knows the game's description. */
export function markRead(): void {
  DeviceStore.set(READ_KEY, "1");
  showUnread();
}
