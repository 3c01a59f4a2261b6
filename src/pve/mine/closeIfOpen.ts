import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { Stage } from "@/foundation/unlock/Stage";

/** Closes a view of the mine that may or may not be there. */
export function closeIfOpen(view: ViewInfo): void {
  if (Stage.views.isOpen(view.viewName)) Stage.views.closeView(view);
}
