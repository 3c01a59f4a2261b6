import { Edges } from "@/engine/components/Edges";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager, type EventName } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { BaseComponent } from "./BaseComponent";
import { Managers } from "./Managers";
import { marginsOn } from "./margins";

/** What is told of a view that comes or goes: its entry, and the name of its node. */
export type ViewNews = [entry: ViewInfo, nodeName: string];

/** Base of every screen, dialog and tip. Subscribes to events in `onEnable`; hiding it ends all of them. */
export abstract class BaseView extends BaseComponent {
  /** The registry's entry that it was last shown with. */
  viewInfo: ViewInfo | undefined;
  /** What it was last shown with, as the caller gave it. */
  viewParams: unknown;
  /** How often it was shown: what one showing has begun is not for the next. */
  showing = 0;

  /** Margins of the content on a screen of the design's height. */
  private lastTop: number | undefined;
  private lastBottom: number | undefined;
  private freshRequest: (() => void) | undefined;
  private isOn = () => true;

  /** Another name of `viewInfo`. */
  get viewConfInfo() {
    return this.viewInfo;
  }

  /** Whoever overrides it calls this one. */
  override onLoad() {
    this.keepClear();
  }

  /** A phone is turned or unfolded, and home stays open all the while. */
  override onResize() {
    this.keepClear();
  }

  /** Fits the node "viewNode" to tall screens. */
  private keepClear() {
    const content = this.node.children.find((child) => child.name === "viewNode")?.getComponent(Edges);
    if (!content) return;
    const { top, bottom } = marginsOn(engine.screen.size.height);
    this.lastTop ??= content.top ?? 0;
    this.lastBottom ??= content.bottom ?? 0;
    content.top = this.lastTop + top;
    content.bottom = this.lastBottom + bottom;
  }

  /** Runs at every showing, after `onEnable`. Views call this one first and then fill themselves. */
  initView(entry?: ViewInfo, params?: unknown) {
    this.viewInfo = entry;
    this.viewParams = params;
    this.showing++;
    if (entry?.closesAfterOutage) EventManager.Instance.on(EventConfig.GAME_RECONNECT, this.closeView, this);
    // The compare view is announced when it moves onto the screen.
    if (!entry || entry.viewName === ViewConfig.BOX_VS.viewName) return;
    EventManager.Instance.emit(EventConfig.ON_VIEW_SHOW, entry, this.node.name);
  }

  /**
   * Asks the server for what the view shows: now, and while it is shown again after each reconnection, when an answer may
   * have been lost, on each new day, and after these events. A second request takes the place of the first.
   */
  protected keepFresh(request: () => void, ...changes: EventName[]) {
    this.freshRequest = request;
    for (const event of [EventConfig.GAME_RECONNECT, EventConfig.CROSS_DAY, ...changes])
      EventManager.Instance.on(event, this.askAgain, this);
    request();
  }

  private askAgain() {
    this.freshRequest?.();
  }

  /** Closes the view; one that was never shown has nothing to close. */
  closeView() {
    if (this.viewInfo) EventManager.Instance.emit(EventConfig.CLOSE_VIEW, this.viewInfo);
  }

  /**
   * The view is for something that ends, like a season or an activity: it goes with that. For `initView`; `events` tell
   * when to look.
   */
  protected lastsWhile(isOn: () => boolean, ...events: EventName[]) {
    this.isOn = isOn;
    for (const event of events) EventManager.Instance.on(event, this.endIfOver, this);
    this.endIfOver();
  }

  private endIfOver() {
    if (!this.isOn()) this.end();
  }

  /** What the view is for is over: it closes with all that was opened over it. */
  protected end() {
    if (this.viewInfo) Managers.views.endView(this.viewInfo);
  }

  /** What the view shows now is another thing: what was opened over it for the one before closes. */
  protected closeDependents() {
    if (this.viewInfo) Managers.views.closeDependents(this.viewInfo);
  }

  /** Runs when the player is back from a fight; the home screen alone has it. */
  onExitBattle?(): void;

  /** Whether it may close now. */
  checkClose() {
    return true;
  }

  /** Tells a running guide that another inner page shows. */
  notifyChangeSubView() {
    EventManager.Instance.emit(EventConfig.ON_SUB_VIEW_CHANGE);
  }

  override onDisable() {
    if (this.viewInfo) EventManager.Instance.emit(EventConfig.ON_VIEW_CLOSE, this.viewInfo, this.node.name);
    super.onDisable();
  }

  /** Hears that the red dot of this path may have changed, for the paths of the view's entry. */
  updateARedPointNum(_path: string) {}

  /** Paints the red dots of these paths as they are now. */
  initRedInfo(paths?: string[]) {
    for (const path of paths ?? []) this.updateARedPointNum(path);
  }

  /** Lets `updateARedPointNum` hear of the entry's paths. */
  createRedEvent(entry: ViewInfo) {
    for (const path of entry.redDot ?? [])
      RedDotManager.Instance.setCb(path, entry.viewName + path, this.updateARedPointNum, this);
  }

  /** Takes back `createRedEvent`. */
  cleanRedEvent(entry: ViewInfo) {
    for (const path of entry.redDot ?? []) RedDotManager.Instance.deleteCb(path, entry.viewName + path);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.CLOSE_VIEW]: [entry: ViewInfo];
    [EventConfig.ON_VIEW_SHOW]: ViewNews;
    [EventConfig.ON_VIEW_CLOSE]: ViewNews;
  }
}
