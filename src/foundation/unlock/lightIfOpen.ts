import { insertAndLight } from "@/foundation/service/light";
import { openLock } from "./UnlockRules";

/** Lights a feature's red dot or puts it out; while the feature is locked, the dot stays as it is. */
export function lightIfOpen(unlockId: string, path: string, isLit: boolean): void {
  if (!openLock(unlockId)) insertAndLight(path, isLit);
}
