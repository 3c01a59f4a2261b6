import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { Stage } from "./Stage";

/** What these views are for is over: those that are open close, with all that was opened over them. */
export function closeViews(...entries: ViewInfo[]): void {
  for (const entry of entries) if (Stage.views.isOpen(entry.viewName)) Stage.views.endView(entry);
}
