import type { BaseView } from "@/foundation/view/BaseView";
import { PendingCall } from "./PendingCall";

/**
 * Does what follows in a view once the server has done what it has just asked for, or nothing when the request could not leave,
 * is refused or passed over, or when the view has closed or been opened anew meanwhile.
 */
export function whenDone(view: BaseView, isSent: boolean, follow: () => void): void {
  if (!isSent) return;
  const { showing } = view;
  PendingCall.afterLast(() => {
    if (view.showing === showing && view.node.activeInHierarchy) follow();
  });
}
