import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { light } from "@/foundation/service/light";
import { openLock } from "@/foundation/unlock/UnlockRules";

/** Lights a red dot or puts it out once legions are unlocked; until then the dot stays as it is. */
export function lightIfOpen(path: string, isLit: boolean): void {
  if (!openLock(UnLockConfig.LEGION)) light(path, isLit);
}
