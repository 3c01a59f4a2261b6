import { DeviceStore } from "@/foundation/service/DeviceStore";
import type { ServerList } from "./LoginPto";

/** Device key of a game world that the player has chosen for the next login. */
export const HANDLE_SELECT_HOST_KEY = "select_new_host";
/**
 * Device key of the last such choice that has let the player in, and of the player whom the server listed first then:
 * "5 10023".
 */
const LAST_CHOICE_KEY = "last_chosen_host";
/** Device key of one that has yet to let him in. */
const NEW_CHOICE_KEY = "new_chosen_host";

/** The world that a player goes to without being asked; nothing when none is listed. */
export function chooseWorld(lists: ServerList): number | undefined {
  const [all, userAc, recomment] = lists;
  const chosen = DeviceStore.get(HANDLE_SELECT_HOST_KEY);
  DeviceStore.remove(HANDLE_SELECT_HOST_KEY);
  if (chosen) {
    DeviceStore.set(NEW_CHOICE_KEY, `${chosen} ${userAc[0]?.uid}`);
    return Number(chosen);
  }
  return lastChoice(lists) ?? userAc[0]?.hostId ?? recomment[0] ?? all[0]?.hostId;
}

/** This world has let the player in: if he has chosen it, it stays his, though it be closed for a while. */
export function keepChoice(host: number): void {
  const choice = DeviceStore.get(NEW_CHOICE_KEY);
  if (choice?.split(" ")[0] === `${host}`) DeviceStore.set(LAST_CHOICE_KEY, choice);
  forgetChoice();
}

/** A newly chosen world does not let the player in: at the next start he goes where he has been before. */
export function forgetChoice(): void {
  DeviceStore.remove(NEW_CHOICE_KEY);
}

/**
 * The world chosen last, while the server goes on listing the same player first as before, or none: it does not go by who
 * has played last. One that does knows better where the player has been since, perhaps with another device.
 */
function lastChoice([all, userAc]: ServerList): number | undefined {
  for (const key of [NEW_CHOICE_KEY, LAST_CHOICE_KEY]) {
    const [hostId, uid] = (DeviceStore.get(key) ?? "").split(" ");
    if (`${userAc[0]?.hostId}` === hostId) {
      forgetChoice();
      DeviceStore.remove(LAST_CHOICE_KEY);
      return undefined;
    }
    if (`${userAc[0]?.uid}` !== uid) continue;
    // He may not have been there yet.
    const world = [...userAc, ...all].find((one) => `${one.hostId}` === hostId);
    if (world) return world.hostId;
  }
  return undefined;
}
