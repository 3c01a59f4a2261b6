import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { BaseView } from "@/foundation/view/BaseView";
import { ViewManager } from "@/foundation/view/ViewManager";

/** The view of an entry, known by a member, so that its class need not be loaded; nothing for the plain page in its place. */
export function viewWith<View extends BaseView>(entry: ViewInfo, member: keyof View): View | undefined {
  const view = ViewManager.Instance.getView(entry);
  return view && member in view ? (view as View) : undefined;
}
