import { heldPictures } from "@/engine/assets/frames";
import { engine } from "@/engine/Engine";
import { stats, textsOf, visibleNodes } from "@/engine/inspection/inspect";
import { EventConfig } from "@/foundation/config/EventConfig";
import { VIEW_LAYER, ViewConfig, type ViewEntry, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { openView } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { isOnScreen, viewOf } from "@/foundation/view/ViewStack";
import { server } from "@/startup/rpc/RPCDecotator";

/** The name of an entry in the view registry. */
type ViewKey = keyof typeof ViewConfig;

const KEYS = new Map<ViewInfo | undefined, ViewKey>(
  Object.entries(ViewConfig).map(([key, entry]) => [entry, key as ViewKey]),
);
const { TIPS, LOADING, BOX_VS, DIALOG, CONTENT } = VIEW_LAYER;

declare global {
  interface Window {
    /** The running client, for tests, tools and people in the browser's console; absent in release builds. */
    game?: GameHandle;
    /** Texts that do not fit or collide, for the pictures of all screens; absent in release builds. */
    textFaults?: typeof import("@/engine/inspection/textFaults");
  }
}

/** What `window.game` offers. */
export class GameHandle {
  /** What a player can see now, in draw order. */
  readonly nodes = visibleNodes;

  /** How much there is of everything that costs. */
  stats() {
    return {
      ...stats(),
      subscriptions: EventManager.Instance.size,
      globalTimers: GlobalSchedule.Instance.size,
    };
  }

  /** The paths of the pictures that something shows, or keeps to show it again. */
  readonly pictures = heldPictures;

  /** Shows a view as any feature would; resolves when it is shown. */
  async open(key: ViewKey, params?: unknown): Promise<void> {
    const entry: ViewEntry = ViewConfig[key];
    await openView(entry, params);
  }

  /** What is written on a view, also where others cover it; nothing while it is closed. */
  texts(key: ViewKey): string[] {
    const view = ViewManager.Instance.getView(ViewConfig[key]);
    return view?.node.parent ? textsOf(view.node) : [];
  }

  /** Closes a view. */
  close(key: ViewKey): void {
    ViewManager.Instance.closeView(ViewConfig[key]);
  }

  /**
   * Runs a command of the developer console on the server, with or without its "$". Resolves with the server's word when
   * it is done, and with it all that was asked before is answered; with nothing when the connection is lost before.
   */
  execute(command: string): Promise<string> {
    const line = command.replace(/^\$/, "");
    const listener = {};
    return new Promise((resolve) => {
      const end = (result: string) => {
        EventManager.Instance.removeAll(listener);
        resolve(result);
      };
      const hear = (done: string, result: string) => done === line && end(result);
      EventManager.Instance.on("rpc_client_execute_result", hear, listener);
      EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, () => end(""), listener);
      server.rpc_server_execute(line);
    });
  }

  /** The views now open, topmost first. */
  views(): ViewKey[] {
    // The launch screen has no views.
    if (!engine.scene.find("Canvas")) return [];
    const manager = ViewManager.Instance;
    return [TIPS, LOADING, BOX_VS, DIALOG, CONTENT]
      .flatMap((layer) => manager.getLayer(layer).children.toReversed())
      .filter((node) => node.parent !== manager.getLayer(BOX_VS) || isOnScreen(node))
      .map((node) => KEYS.get(viewOf(node)?.viewInfo))
      .filter((key) => key !== undefined);
  }
}
