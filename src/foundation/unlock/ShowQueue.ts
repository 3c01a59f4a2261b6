import { EditBox } from "@/engine/components/EditBox";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewEntry, type ViewInfo, type ViewParams } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { openView } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { FeatureLinks } from "./FeatureLinks";
import { JumpViewUtils } from "./JumpViewUtils";
import { type Moment, nextTurn, Place, placeAfter, type Turn, Urgency } from "./turns";

/** Something that is to open by itself. */
export interface Waiting extends Turn {
  /** False when nothing has opened; a promise fails when the view is cleared away before it is there. */
  open(): unknown;
  /** The view that opens, where one is known: if a fight clears it away, it waits for another turn. */
  view?: ViewInfo;
  /** Of those with the same name only one waits. */
  name?: string;
  /** Whether it is still worth showing; else it is dropped. */
  isDue?(): boolean;
}

/** All that opens by itself waits here for its turn; `turns` says when that is. */
export class ShowQueue {
  private static waiting: Waiting[] = [];
  /** What has opened and has not been closed, by the names of the views. */
  private static readonly shown = new Map<string, Waiting>();

  /** Shows what the player's own deed has brought. */
  static show<Entry extends ViewEntry>(view: Entry, ...params: ViewParams<Entry>) {
    const open = () => openView(view, ...params);
    ShowQueue.add({ urgency: Urgency.RESULT, place: Place.ANYWHERE, view, open });
  }

  /** Tells the player what is new in his game. */
  static tell<Entry extends ViewEntry>(view: Entry, ...params: ViewParams<Entry>) {
    const open = () => openView(view, ...params);
    ShowQueue.add({ urgency: Urgency.NEWS, place: Place.ANYWHERE, view, open });
  }

  /**
   * Takes the player to something for sale, if it still is by then, and unless he is looking at it already: at once, or
   * when he rests at home if he is busy.
   */
  static offer(jumpId: number, place = Place.HOME, isOn = () => true) {
    const view = JumpViewUtils.destinationOf(jumpId);
    const isSeen = () => view !== undefined && ViewManager.Instance.isOpen(view);
    ShowQueue.add({
      urgency: Urgency.OFFER,
      place,
      view,
      name: `jump ${jumpId}`,
      isDue: () => isOn() && !isSeen(),
      open: () => JumpViewUtils.gotoView(jumpId),
    });
  }

  /** Adds something that opens in its own way: on the next frame, or when its turn has come. */
  static add(thing: Waiting) {
    if (thing.name !== undefined && ShowQueue.waiting.some(({ name }) => name === thing.name)) return;
    ShowQueue.waiting.push(thing);
    // It comes with the next frame: the button of a draw that is over would still count until then.
    if (thing.urgency === Urgency.RESULT && !FeatureLinks.isInBattle()) engine.touches.ground.change();
    GlobalSchedule.Instance.schedule(ShowQueue.look);
  }

  /** Takes back what waits for this view. */
  static withdraw({ viewName }: ViewInfo) {
    ShowQueue.waiting = ShowQueue.waiting.filter(({ view }) => view?.viewName !== viewName);
  }

  /** Looks on each frame while anything waits: so it misses the end of nothing that was in the way. */
  private static readonly look = () => {
    for (let thing = ShowQueue.take(); thing; thing = ShowQueue.take()) ShowQueue.open(thing);
    const { moment } = ShowQueue;
    for (const thing of ShowQueue.waiting) thing.place = placeAfter(thing, moment);
    if (!ShowQueue.waiting.length) GlobalSchedule.Instance.unschedule(ShowQueue.look);
  };

  private static async open(thing: Waiting) {
    const opened = thing.open();
    const { view } = thing;
    if (!view || opened === false) return;
    // Only now: it may have taken the place of the one before, whose end clears this entry.
    ShowQueue.shown.set(view.viewName, thing);
    try {
      await opened;
    } catch {
      ShowQueue.onClose(view);
    }
  }

  private static take() {
    const waiting = ShowQueue.waiting.filter(({ isDue }) => isDue?.() ?? true);
    const next = nextTurn(waiting, ShowQueue.moment);
    ShowQueue.waiting = waiting.filter((thing) => thing !== next);
    return next;
  }

  /** What has opened and is still there. */
  private static get standing() {
    return [...ShowQueue.shown.values()].filter(({ view }) => view && ViewManager.Instance.isOpen(view));
  }

  private static get moment(): Moment {
    const views = ViewManager.Instance;
    return {
      isAway: FeatureLinks.isInBattle() || FeatureLinks.isUpdating() || views.isCovered,
      isOpening: views.isOpening,
      isTaken: ShowQueue.standing.length > 0,
      isBusy: ShowQueue.isPlayerBusy,
      isIntroducing: FeatureLinks.isIntroducing(),
      isHome: views.checkIsInGeneralView(),
      isHomeBare: views.checkViewIsTop(ViewConfig.MAIN),
    };
  }

  private static get isPlayerBusy() {
    const isWatching = FeatureLinks.watchesDraw.some((watches) => watches());
    return !engine.touches.isAtRest || EditBox.written !== undefined || isWatching;
  }

  /** Nobody closes anything in a fight: what goes then has been cleared away. */
  private static onClose({ viewName }: ViewInfo) {
    const thing = ShowQueue.shown.get(viewName);
    ShowQueue.shown.delete(viewName);
    if (!thing || !FeatureLinks.isInBattle()) return;
    ShowQueue.waiting.unshift(thing);
    GlobalSchedule.Instance.schedule(ShowQueue.look);
  }

  static {
    EventManager.Instance.on(EventConfig.ON_VIEW_CLOSE, ShowQueue.onClose, ShowQueue);
  }
}
