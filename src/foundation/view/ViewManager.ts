import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { stopTweens } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import {
  type MainType,
  VIEW_LAYER,
  ViewConfig,
  type ViewEntry,
  ViewHideAction,
  type ViewInfo,
  type ViewParams,
  ViewShowAction,
} from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import type { BaseView } from "./BaseView";
import { BoxVs } from "./BoxVs";
import { DialogMask } from "./DialogMask";
import { Managers } from "./Managers";
import { slideIn, slideOut } from "./slide";
import { ViewLayers } from "./ViewLayers";
import { isOnScreen, ViewStack, viewOf } from "./ViewStack";
import { buildView, loadLayout } from "./viewLayout";
import { addWayBack, removeWayBack } from "./wayBack";

/** Sweeps, one a second, that a closed view waits for its next opening. */
const SWEEPS = 5;

/**
 * A view is on its way, has come or goes, and with it the veil around it; a tip is meant to be tapped away in passing.
 */
function changeGround(layer?: VIEW_LAYER) {
  if (layer !== VIEW_LAYER.TIPS) engine.touches.ground.change();
}

const nameOf = (view: string | ViewInfo) => (typeof view === "string" ? view : view.viewName);

/** Opens and closes everything that the player sees: full screens, dialogs, tips and covers. */
export class ViewManager extends ViewStack {
  /** The one manager of the run. */
  static readonly Instance = new ViewManager();

  private mask!: DialogMask;
  private boxVs!: BoxVs;

  /** Views that exist, by name: shown, waiting for their end, or kept for good. */
  private viewCache = new Map<string, Node>();
  /** Closed views that may be opened again, with the sweeps that they have waited. */
  private scheduleView = new Map<string, { entry: ViewInfo; sweeps: number }>();
  /** Openings whose layout is on its way. */
  private opening = new Map<string, { entry: ViewInfo; wanted: boolean }>();
  /** Views that fill themselves now; true for those that are to close already. */
  private filling = new Map<string, boolean>();
  /** Views that slide out; the function ends it at once. */
  private leaving = new Map<string, () => void>();

  constructor() {
    super();
    Managers.views = this;
    EventManager.Instance.on(EventConfig.CLOSE_VIEW, this.closeView, this);
  }

  /** Lays the layers into the scene that runs now. */
  init() {
    this.layers = new ViewLayers();
    this.mask = new DialogMask(this.layers.dialog, (dialog) => this.tapBeside(dialog));
    this.boxVs = new BoxVs(this.layers.boxVs);
    for (const map of [this.viewCache, this.scheduleView, this.opening, this.leaving]) map.clear();
    GlobalSchedule.Instance.schedule(this.sweep, 1);
  }

  // ---- opening -----------------------------------------------------------------------------------------------------

  /** Shows the entry's view with these arguments; the promise ends when it stands, or fails when it is closed before. */
  showView<Entry extends ViewEntry>(entry: Entry, ...params: ViewParams<Entry>): Promise<Node> {
    const shown = this.open(entry, params[0]);
    // Most callers do not wait, and the log already tells what went wrong.
    shown.catch(() => {});
    return shown;
  }

  private async open(entry: ViewInfo, params: unknown): Promise<Node> {
    const { viewName, showLoading } = entry;
    // Its layout may take a moment, in which the button that has led to it is still there.
    changeGround(entry.layer);
    if (showLoading) this.showWaittingView();
    try {
      this.leaving.get(viewName)?.();
      this.scheduleView.delete(viewName);
      entry.closing = false;
      entry.isElsewhere = false;
      const node = this.viewCache.get(viewName) ?? (await this.create(entry));
      this.place(node, entry);
      this.fill(node, entry, params);
      console.log(`打开视图${viewName}`);
      return node;
    } finally {
      if (showLoading) this.closeWaittingView();
    }
  }

  private async create(entry: ViewInfo): Promise<Node> {
    const { viewName } = entry;
    const request = this.opening.get(viewName) ?? { entry, wanted: true };
    this.opening.set(viewName, request);
    const layout = await loadLayout(entry).finally(() => {
      if (request.wanted) this.opening.delete(viewName);
    });
    if (!request.wanted) throw new Error(`${viewName} was closed before it was there`);
    const node = this.viewCache.get(viewName) ?? buildView(entry, layout);
    this.viewCache.set(viewName, node);
    return node;
  }

  private place(node: Node, { layer, showEffect }: ViewInfo) {
    stopTweens(node);
    Object.assign(node, { x: 0, y: 0, scale: 1, opacity: 255, active: true });
    if (!node.parent) this.getLayer(layer).addChild(node);
    changeGround(layer);
    if (node.parent === this.layers.content) this.closeDialogs();
    if (node.parent !== this.layers.dialog) return;
    this.mask.update();
    if (showEffect !== ViewShowAction.BottomToTop) return;
    this.mask.touchMaskFlag = true;
    slideIn(node, () => {
      this.mask.touchMaskFlag = false;
    });
  }

  /** A view that fails to fill itself still stands there, with its way back. */
  private fill(node: Node, entry: ViewInfo, params: unknown) {
    const { viewName } = entry;
    const view = viewOf(node);
    removeWayBack(node);
    this.filling.set(viewName, false);
    try {
      if (view) view.viewInfo = entry;
      view?.initView(entry, params);
      view?.createRedEvent(entry);
    } catch (error) {
      console.error(`${entry.tsScript}.initView failed`, error);
      // Behind the home screen there is nothing.
      if (viewName !== ViewConfig.MAIN.viewName) addWayBack(node, () => this.closeView(entry));
    }
    const isOver = this.filling.get(viewName);
    this.filling.delete(viewName);
    if (isOver) this.closeView(entry);
  }

  /** A new full screen leaves no dialog over it but those that may stay. */
  private closeDialogs() {
    for (const node of this.layers.dialog.children.toReversed()) {
      const entry = viewOf(node)?.viewInfo;
      if (entry && !entry.remainedOpen) this.closeView(entry);
    }
  }

  /** Builds the views that must be there at once when the connection is lost. */
  async preCreateView() {
    const { WAITING_VIEW, SURE_TIP, RECONNECT_VIEW } = ViewConfig;
    await Promise.all(
      [WAITING_VIEW, SURE_TIP, RECONNECT_VIEW]
        .filter(({ viewName }) => !this.viewCache.has(viewName))
        .map((entry) => this.create(entry).catch(() => {})),
    );
  }

  /** Covers the screen while something is on its way. */
  showWaittingView() {
    this.showView(ViewConfig.WAITING_VIEW);
  }

  /** Ends `showWaittingView`. */
  closeWaittingView() {
    this.closeView(ViewConfig.WAITING_VIEW);
  }

  // ---- closing -----------------------------------------------------------------------------------------------------

  /** Closes the entry's view, if it agrees; one that is still on its way will not appear. */
  closeView(entry: ViewInfo) {
    const { viewName } = entry;
    const wasComing = this.cancel(viewName);
    const node = this.viewCache.get(viewName);
    if (!node) {
      if (this.getBoxVs(entry)) this.closeBoxVsView(entry);
      else if (!wasComing) console.warn(`--- ${viewName} is not view ----`);
      return;
    }
    if (!node.parent || this.leaving.has(viewName) || viewOf(node)?.checkClose() === false) return;
    if (this.filling.has(viewName)) {
      // What it is for is over; but it builds on until it is done, and all of that has to end with it.
      this.filling.set(viewName, true);
      return;
    }
    console.log(`--- 关闭页面${viewName} ----`);
    changeGround(entry.layer);
    if (entry.hideEffect !== ViewHideAction.TopToBottom) {
      this.doCloseView(entry, node);
      return;
    }
    const stood = node.worldBox;
    const finish = () => {
      stopTweens(node);
      engine.touches.ground.change(stood);
      this.leaving.delete(viewName);
      entry.closing = false;
      this.doCloseView(entry, node);
    };
    entry.closing = true;
    this.leaving.set(viewName, finish);
    stopTweens(node);
    slideOut(node, finish);
    if (node.parent === this.layers.dialog) this.mask.update();
  }

  /** Brings this view into sight, if it is open: whatever lies over it on its layer closes, whoever has opened it. */
  uncover({ viewName }: ViewInfo) {
    const node = this.viewCache.get(viewName);
    if (!node?.parent || this.leaving.has(viewName)) return;
    for (const above of node.parent.children.slice(node.siblingIndex + 1).reverse()) {
      const entry = viewOf(above)?.viewInfo;
      if (entry && !entry.remainedOpen) this.closeView(entry);
    }
  }

  /** What the view was opened for is over: it closes with all that was opened over it. */
  endView(entry: ViewInfo) {
    // The message that ends the whole game stays.
    if (entry.remainedOpen) return;
    this.closeDependents(entry);
    this.closeView(entry);
  }

  /** Closes what was opened over the view for its sake: not the news of a result, nor the place where a jump has led. */
  closeDependents({ viewName }: ViewInfo) {
    const node = this.viewCache.get(viewName);
    const { content, dialog } = this.layers;
    const isDialog = node?.parent === dialog;
    // All dialogs are those of the full screen in front.
    if (!node || (!isDialog && node !== content.children.at(-1))) return;
    const isOwn = ({ layer, remainedOpen, isResult }: ViewInfo) =>
      layer === VIEW_LAYER.DIALOG && !remainedOpen && !isResult;
    const coming = [...this.opening.values()].map(({ entry }) => entry);
    const above = dialog.children.slice(isDialog ? node.siblingIndex + 1 : 0);
    const over = [...above.flatMap((one) => viewOf(one)?.viewInfo ?? []), ...coming];
    const elsewhere = over.findIndex((entry) => entry.isElsewhere);
    for (const entry of over.slice(0, elsewhere < 0 ? over.length : elsewhere).reverse())
      if (isOwn(entry)) this.closeView(entry);
  }

  private cancel(viewName: string) {
    const request = this.opening.get(viewName);
    if (request) request.wanted = false;
    return this.opening.delete(viewName);
  }

  private doCloseView(entry: ViewInfo, node: Node) {
    if (entry.delayDestroy) {
      this.scheduleView.set(entry.viewName, { entry, sweeps: 0 });
      // Out of its layer first: whoever hears that it closed looks at what is on top now.
      node.detach();
      node.active = false;
    } else this.destroyView(entry, node);
    this.mask.touchMaskFlag = false;
    this.mask.update();
  }

  private destroyView(entry: ViewInfo, node: Node) {
    viewOf(node)?.cleanRedEvent(entry);
    // First of all: whoever hears of the end may open the same view anew.
    if (!entry.keepViewNode) this.viewCache.delete(entry.viewName);
    node.detach();
    console.log(`destroyView:----${entry.viewName}`);
    if (!entry.keepViewNode) node.destroy();
  }

  private sweep = () => {
    for (const [viewName, waiting] of this.scheduleView) {
      if (++waiting.sweeps <= SWEEPS) continue;
      this.scheduleView.delete(viewName);
      const node = this.viewCache.get(viewName);
      if (node) this.destroyView(waiting.entry, node);
    }
  };

  private tapBeside(dialog: Node) {
    const entry = viewOf(dialog)?.viewInfo;
    if (entry && !entry.disTouchOutClose) this.closeView(entry);
  }

  // ---- what is open ------------------------------------------------------------------------------------------------

  /** Whether the view is shown now. */
  isOpen(view: string | ViewInfo) {
    const node = this.viewCache.get(nameOf(view));
    return node?.parent !== undefined && node.active;
  }

  /** Whether a view is on its way: it shows as soon as its layout is there. */
  get isOpening() {
    return this.opening.size > 0;
  }

  /** A view that is still on its way would come to lie below the forge's compare view, where nobody sees it. */
  override get canShowVsView() {
    return !this.isOpening && super.canShowVsView;
  }

  /** Whether a view slides out. */
  get isLeaving() {
    return this.leaving.size > 0;
  }

  /** The view, also when it is closed and kept. */
  getView(view: string | ViewInfo): BaseView | undefined {
    return viewOf(this.viewCache.get(nameOf(view)));
  }

  // ---- the forge's compare view ------------------------------------------------------------------------------------

  /** Builds the compare view beside the screen. */
  createBoxVs(entry: ViewInfo) {
    return this.boxVs.create(entry);
  }
  /** Moves it onto the screen. */
  openBoxVsView(entry: ViewInfo) {
    this.boxVs.open(entry);
  }
  /** Moves it off the screen again. */
  closeBoxVsView(entry: ViewInfo) {
    this.boxVs.close(entry);
  }
  /** Its node, once it has been built. */
  getBoxVs(entry: ViewInfo) {
    return this.boxVs.get(entry);
  }

  // ---- the whole screen at once ------------------------------------------------------------------------------------

  /** Puts the login screen above everything, until the home screen has drawn. */
  moveLoginView() {
    const login = this.layers.canvas.find("login_view");
    if (login) this.layers.force.addChild(login);
  }

  /** Clears the screen for a fight; that of a chain keeps its own. */
  enterBattle() {
    const home = this.viewCache.get(ViewConfig.MAIN.viewName);
    if (home) home.active = false;
    this.closeAllViewExceptMain([this.getView(ViewConfig.BATTLE)?.node.name ?? ""]);
  }

  /** Shows the home screen again after a fight; it refreshes itself unless the connection is gone. */
  exitBattle(networkClosed: boolean, _page?: MainType) {
    const home = this.viewCache.get(ViewConfig.MAIN.viewName);
    if (home) home.active = true;
    if (!networkClosed) viewOf(home)?.onExitBattle?.();
  }

  /** Leaves only the home screen, loading covers and the views whose nodes bear these names. */
  closeAllViewExceptMain(keep: string[] = []) {
    const stays = ({ viewName, layer }: ViewInfo) =>
      viewName === ViewConfig.MAIN.viewName || layer === VIEW_LAYER.LOADING;
    for (const [viewName, { entry }] of this.opening) if (!stays(entry)) this.cancel(viewName);
    for (const node of [...this.viewCache.values(), ...this.layers.boxVs.children.filter(isOnScreen)]) {
      const entry = viewOf(node)?.viewInfo;
      if (entry && node.parent && !stays(entry) && !keep.includes(node.name)) this.closeView(entry);
    }
    this.mask.hide();
  }

  /** The phone's back key does nothing. */
  onAppBackPress() {}
}
