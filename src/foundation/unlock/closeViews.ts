import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { Stage } from "./Stage";

/** Closes those of these views that are open. */
export function closeViews(...entries: ViewInfo[]): void {
  for (const entry of entries) if (Stage.views.isOpen(entry.viewName)) Stage.views.closeView(entry);
}
