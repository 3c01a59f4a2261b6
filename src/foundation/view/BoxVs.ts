import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import type { ViewNews } from "./BaseView";
import { buildView, loadLayout } from "./viewLayout";

/** Where the view waits, well beside the screen. */
const PARKED = { x: -2000, y: 0 };

/** The forge's compare view: built once, then only moved onto the screen and off it, so that it opens at once. */
export class BoxVs {
  constructor(private layer: Node) {}

  /** Builds the view beside the screen. */
  async create(entry: ViewInfo): Promise<Node> {
    const node = buildView(entry, await loadLayout(entry, "boxvs"));
    node.position = PARKED;
    node.resize(this.layer.width, this.layer.height);
    node.name = entry.viewName;
    return this.layer.addChild(node);
  }

  /** The view's node, once it has been built. */
  get(entry: ViewInfo): Node | undefined {
    return this.layer.find(entry.viewName);
  }

  /** Moves the view onto the screen, where it comes out of what was there. */
  open(entry: ViewInfo) {
    const node = this.get(entry);
    if (node?.x === PARKED.x) {
      node.opacity = 0;
      tween(node).to(0.15, { opacity: 255 }).start();
    }
    this.move(entry, { x: 0, y: 0 }, EventConfig.ON_VIEW_SHOW);
  }

  /** Moves the view off the screen; a guide must not hear of the closing of one that was not there. */
  close(entry: ViewInfo) {
    if (this.get(entry)?.x !== PARKED.x) this.move(entry, PARKED, EventConfig.ON_VIEW_CLOSE);
  }

  private move(entry: ViewInfo, position: typeof PARKED, event: EventWith<ViewNews>) {
    const node = this.get(entry);
    if (!node) return;
    node.position = position;
    engine.touches.ground.change();
    EventManager.Instance.emit(event, entry, node.name);
  }
}
