import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { host } from "@/startup/hosts/current";
import { SDK } from "@/startup/sdk/SDK";

/** Tells the player why the game cannot go on. Confirming it begins the game anew. */
export function showFatalError(title: string, text: string): void {
  const views = ViewManager.Instance;
  views.closeView(ViewConfig.RECONNECT_VIEW);
  // The host's own login control lies above everything that the game draws.
  SDK.hideLogin();
  // What covers the dialogs may be waiting for the server, and would never go.
  openView(views.coversDialogs ? ViewConfig.SURE_TIP_NET_CLOSE : ViewConfig.SURE_TIP, {
    title,
    text,
    btnCount: 1,
    hideCloseBtn: true,
    showMask: true,
    sureFun: host.restart,
  });
  // The home screen may open at this very moment and would close an ordinary dialog. Only now: a question that was
  // still sliding out has ended above, and takes the mark away as it goes.
  ViewConfig.SURE_TIP.remainedOpen = true;
}
