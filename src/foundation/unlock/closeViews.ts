import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { ViewManager } from "@/foundation/view/ViewManager";

/** What these views are for is over: those that are open close, with all that was opened over them. */
export function closeViews(...entries: ViewInfo[]): void {
  const views = ViewManager.Instance;
  for (const entry of entries) if (views.isOpen(entry)) views.endView(entry);
}
