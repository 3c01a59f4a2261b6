import { DeviceStore } from "@/foundation/service/DeviceStore";
import type { ServerList } from "./LoginPto";

/** Device key of a game world that the player has chosen for the next login. */
export const HANDLE_SELECT_HOST_KEY = "select_new_host";

/** The world that a player goes to without being asked; nothing when none is listed. */
export function chooseWorld([all, userAc, recomment]: ServerList): number | undefined {
  const chosen = DeviceStore.get(HANDLE_SELECT_HOST_KEY);
  DeviceStore.remove(HANDLE_SELECT_HOST_KEY);
  if (chosen) return Number(chosen);
  return userAc[0]?.hostId ?? recomment[0] ?? all[0]?.hostId;
}
