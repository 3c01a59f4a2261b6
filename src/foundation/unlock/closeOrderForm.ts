import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { Stage } from "./Stage";

/** The answer to an order has come: closes the form that has sent it. Answers whether it was still open. */
export function closeOrderForm(form: ViewInfo): boolean {
  if (!form.hasOrdered || !Stage.views.isOpen(form.viewName)) return false;
  Stage.views.closeView(form);
  return true;
}
