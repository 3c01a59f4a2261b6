import { DeviceStore } from "@/foundation/service/DeviceStore";
import type { ServerList } from "./LoginPto";

/** Device key of a game world that the player has chosen for the next login. */
export const HANDLE_SELECT_HOST_KEY = "select_new_host";
/**
 * Device key of the last such choice, of the player whom the server listed first then, and of whether it has let the player
 * in: "5 10023 in".
 */
const LAST_CHOICE_KEY = "last_chosen_host";

/** The world that a player goes to without being asked; nothing when none is listed. */
export function chooseWorld(lists: ServerList): number | undefined {
  const [all, userAc, recomment] = lists;
  const chosen = DeviceStore.get(HANDLE_SELECT_HOST_KEY);
  DeviceStore.remove(HANDLE_SELECT_HOST_KEY);
  if (chosen) {
    DeviceStore.set(LAST_CHOICE_KEY, `${chosen} ${userAc[0]?.uid}`);
    return Number(chosen);
  }
  return lastChoice(lists) ?? userAc[0]?.hostId ?? recomment[0] ?? all[0]?.hostId;
}

/** This world has let the player in: if he has chosen it, it stays his, though it be closed for a while. */
export function keepChoice(host: number): void {
  const [hostId, uid] = readChoice();
  if (hostId === `${host}`) DeviceStore.set(LAST_CHOICE_KEY, `${hostId} ${uid} in`);
}

/** The world chosen last does not let the player in: at the next start he goes where he has been before. */
export function forgetChoice(): void {
  const [, , hasBeenThere] = readChoice();
  if (!hasBeenThere) DeviceStore.remove(LAST_CHOICE_KEY);
}

const readChoice = () => (DeviceStore.get(LAST_CHOICE_KEY) ?? "").split(" ");

/**
 * The world chosen last, while the server goes on listing the same player first as before, or none: it does not go by who
 * has played last. One that does knows better where the player has been since, perhaps with another device.
 */
function lastChoice([all, userAc]: ServerList): number | undefined {
  const [hostId, uid] = readChoice();
  if (`${userAc[0]?.hostId}` === hostId) DeviceStore.remove(LAST_CHOICE_KEY);
  if (`${userAc[0]?.uid}` !== uid) return undefined;
  // He may not have been there yet.
  return [...userAc, ...all].find((one) => `${one.hostId}` === hostId)?.hostId;
}
