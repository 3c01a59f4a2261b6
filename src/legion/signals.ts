import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { light } from "@/foundation/service/light";
import { Stage } from "@/foundation/unlock/Stage";
import { openLock } from "@/foundation/unlock/UnlockRules";

// How the legion's state classes make themselves seen.

/** Lights a red dot or puts it out once legions are unlocked; until then the dot stays as it is. */
export function lightIfOpen(path: string, isLit: boolean): void {
  if (!openLock(UnLockConfig.LEGION)) light(path, isLit);
}

/** Closes those of these views that are open. */
export function closeViews(...entries: ViewInfo[]): void {
  for (const entry of entries) if (Stage.views.isOpen(entry.viewName)) Stage.views.closeView(entry);
}
