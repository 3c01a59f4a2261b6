import type { BaseView } from "@/foundation/view/BaseView";
import { showTips } from "@/foundation/view/habits";
import { whenDone } from "./whenDone";

/**
 * Closes a dialog, with these words if there are any, once the server has done what it asks for:
 * `closeWhenDone(this, ItemPto.rpc_server_item_use(itemId, amount, ""))`. While another request waits, and after a refusal, it
 * stays; so does one that has been opened anew meanwhile.
 */
export function closeWhenDone(dialog: BaseView, isSent: boolean, success = ""): void {
  whenDone(dialog, isSent, () => {
    if (success) showTips(success);
    dialog.closeView();
  });
}
