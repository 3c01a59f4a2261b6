import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager, type EventWith } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { tableRow } from "@/foundation/service/tables";
import { hear, showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { viewOf } from "@/foundation/view/ViewStack";
import { Triumph } from "@/foundation/widget/frames/Triumph";
import { Arrival, LIT } from "@/home/main/Arrival";
import { allowCompareViews, banCompareViews } from "../compareBans";
import { GuideActionType, GuideType } from "../GuideConfig";
import { reveal } from "../reveal";
import type { GuideRow } from "../rows";
import { GuideCover } from "../views/GuideCover";
import { GuideDialogView } from "../views/GuideDialogView";
import { GuideFingerView } from "../views/GuideFingerView";
import { countOf } from "./deeds";
import { findButton, findHolder, findView, isAtHand } from "./findTarget";
import { obstacleOf } from "./obstacles";
import { PAUSES, Patience } from "./Patience";
import { Presses } from "./Presses";
import { ScrollLock } from "./ScrollLock";
import type { StepEntry } from "./StepEntry";
import { stepChecks } from "./stepChecks";
import { onClosed, onOpened, onPageTurned, type StepEnd } from "./viewNews";

/** Seconds before the finger shows, in which a view takes its place. */
const SETTLING = 0.1;

/**
 * One step of a guide: a finger leads the player to a button, or somebody says something. It ends itself with
 * `GUIDE_STEP_FINISH` or, when the player went another way or there is nothing to do, with `GUIDE_INTERRUPT` and the
 * reason.
 */
export class GuideStep {
  private readonly row: GuideRow;
  private readonly cover = new GuideCover();
  private readonly patience = new Patience(
    () => obstacleOf(this.row) !== "" || this.next.some((row) => isAtHand(row)),
    () => this.giveUp(),
  );
  private readonly lists = new ScrollLock();
  private readonly presses = new Presses((node) => this.onPress(node));

  private _hasStarted = false;
  private isPressed = false;
  /** How its deed was counted when the button was pressed. */
  private countBefore: number | undefined;
  private focusView!: Node;
  private button!: Node;
  /** The finger, or the one who speaks. */
  private shown: Node | undefined;

  /** `layout` is that of the finger, or of the one who speaks; `next` are the steps that follow in the same view. */
  constructor(
    private readonly type: GuideType,
    private readonly layout: Prefab,
    private readonly entry: StepEntry,
    private readonly next: GuideRow[] = [],
  ) {
    this.row = tableRow<GuideRow>(TableConfig.INFO_GUIDE, entry.guide)!;
    const { actionView, finishParams } = this.row;
    if (this.isStrict)
      banCompareViews(`${entry.sysGuide}_${entry.sysStep}`, actionView, finishParams?.viewName);
  }

  /** Whether it has begun. */
  get hasStarted() {
    return this._hasStarted;
  }

  /** Whether its button was pressed, and the effect has still to come; a view that slides out shows it already. */
  get isWaiting() {
    return this.isPressed && !viewOf(this.focusView)?.viewInfo?.closing;
  }

  /** Whether its button was pressed and the server has done what it is for, even if no answer tells so. */
  get isDone() {
    return this.isPressed && Math.floor(countOf(this.row) ?? 0) !== Math.floor(this.countBefore ?? 0);
  }

  /** Whether its button is there, but has still to show. */
  get lacksButton() {
    return this.button?.active === false;
  }

  /** Begins, unless a notice lies over everything. */
  start() {
    if (ViewManager.Instance.isOpen(ViewConfig.NOTICE)) return;
    this._hasStarted = true;
    if (this.row.action === GuideActionType.ShowDialog) this.speak();
    else this.lead();
  }

  /** Takes the finger away, or the one who speaks. */
  hideGuideShow() {
    this.shown?.destroy();
    this.shown = undefined;
  }

  /** Hides the finger, or the one who speaks, for a while. */
  setFingerVisible(visible: boolean) {
    if (this.shown) this.shown.active = visible;
  }

  /** Ends the step without a word. */
  doDestroy() {
    allowCompareViews();
    this.patience.end();
    this.hideGuideShow();
    this.lists.release();
    this.presses.end();
    EventManager.Instance.removeAll(this);
    GlobalSchedule.Instance.unschedule(this.point);
  }

  /** Whether the player can do nothing but what the step asks for. */
  private get isStrict() {
    return this.type === GuideType.SysOpen;
  }

  private finish() {
    this.doDestroy();
    EventManager.Instance.emit(EventConfig.GUIDE_STEP_FINISH);
  }

  private fail(reason: string, isMissed = false) {
    this.doDestroy();
    EventManager.Instance.emit(EventConfig.GUIDE_INTERRUPT, reason, isMissed);
  }

  /** There is no such button now, or its press has done nothing: the step is over, or cannot be taken. */
  private miss(reason: string) {
    this.fail(reason, true);
  }

  private giveUp() {
    if (this.isPressed && !this.row.finishCond) return this.goOn();
    if (this.isPressed) return this.miss("refused");
    const obstacle = obstacleOf(this.row);
    if (obstacle) showTips(obstacle);
    this.miss("timeout");
  }

  /** The press has had its answer, and the deed may take several. */
  private goOn() {
    if (this.isDone) this.finish();
    else if (countOf(this.row) === this.countBefore) this.miss("refused");
    else {
      this.isPressed = false;
      this.wait();
      this.offer();
    }
  }

  private speak() {
    this.shown = ViewManager.Instance.guideNode.addChild(this.layout.create());
    this.shown.getComponent(GuideDialogView)?.initView(this.entry);
  }

  // ---- the way to the button ---------------------------------------------------------------------------------------

  private lead() {
    const view = findView(this.row.actionView, ViewManager.Instance.getTopView()?.node);
    if (!view) {
      this.miss("");
      return;
    }
    this.focusView = view;
    this.wait();
    const events = EventManager.Instance;
    events.on(EventConfig.ON_VIEW_CLOSE, this.onViewClose, this);
    events.on(EventConfig.ON_VIEW_SHOW, this.onViewShow, this);
    events.on(EventConfig.ON_SUB_VIEW_CHANGE, this.onSubViewChange, this);
    this.seekHolder();
  }

  private seekHolder() {
    const { row } = this;
    const holder = findHolder(row, this.focusView);
    if (typeof holder === "string") this.miss(holder);
    else if (holder) this.seekButton(holder);
    else
      this.whenTold(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, row.focusNode?.split("/", 1) ?? [], () =>
        this.seekHolder(),
      );
  }

  private seekButton(holder: Node) {
    const button = findButton(this.row, holder);
    if (typeof button === "string") {
      this.miss(button);
      return;
    }
    this.button = button;
    // Another of the row's buttons may take its place, as a waiting magical takes the drum's.
    const names = this.row.btnName?.split("/") ?? [button.name];
    const awaited = names.filter((name) => !button.active || name !== button.name);
    this.whenTold(EventConfig.VIEW_NODE_VISIBLE_UPDATE, awaited, () => {
      if (this.isPressed) return;
      this.hideGuideShow();
      this.wait();
      this.seekButton(holder);
    });
    if (button.active) this.offer();
  }

  /** Goes on once the event tells of a node with one of these names. */
  private whenTold(event: EventWith<[node: Node]>, names: string[], goOn: () => void) {
    const listen = (node: Node) => {
      if (!names.includes(node.name)) return;
      EventManager.Instance.off(event, listen, this);
      goOn();
    };
    hear(this, listen, event);
  }

  /** The button is there: lets the player press it. */
  private offer() {
    const { button, row } = this;
    this.presses.watch(button.parent ?? button);
    if (stepChecks.get(row.stepCheckFun ?? "")?.()) {
      this.finish();
      return;
    }
    if (this.isStrict) this.lists.lock(button, row.actionView.split("/"));
    GlobalSchedule.Instance.scheduleOnce(this.point, Arrival.isAwaited ? LIT : SETTLING);
  }

  private readonly point = () => {
    // What is on its way may clear it away; otherwise the patience ends.
    if (obstacleOf(this.row)) {
      GlobalSchedule.Instance.scheduleOnce(this.point, SETTLING);
      return;
    }
    this.patience.end();
    reveal(this.button);
    this.shown = ViewManager.Instance.guideNode.addChild(this.layout.create());
    const finger = this.shown.getComponent(GuideFingerView);
    if (finger) {
      finger.onLost = () => this.fail("checkNodePosUpdate");
      finger.onDeaf = () => this.fail("unreachable");
      finger.onHide = (hidden) => (hidden ? this.wait() : this.patience.end());
    }
    // A task's finger darkens nothing: it leaves a triumph alone only where it would lie on it.
    const isTriumph = this.isStrict ? Triumph.isOn(this.focusView) : Triumph.holds(this.button);
    finger?.showFinger(this.button, this.row, this.type, isTriumph);
    this.setFingerVisible(!PAUSES.some((cover) => ViewManager.Instance.isOpen(cover)));
  };

  // ---- what the player does ----------------------------------------------------------------------------------------

  private onPress({ name }: Node) {
    if (name !== this.button.name) {
      this.fail(`点击节点不对${name}_${this.button.name}`);
      return;
    }
    GlobalSchedule.Instance.unschedule(this.point);
    this.hideGuideShow();
    if (!this.row.finishCond && !this.row.deed) {
      this.finish();
      return;
    }
    this.isPressed = true;
    this.countBefore = countOf(this.row);
    this.wait();
    const { sysGuide: guide = 0, sysStep: step = 0 } = this.entry;
    if (this.isStrict) EventManager.Instance.emit(EventConfig.GUIDE_SYS_CHECK_STEP, { guide, step });
  }

  /** For now there is nothing to press. */
  private wait() {
    this.patience.begin(this.isPressed, this.isStrict ? this.cover : undefined);
  }

  private onViewShow({ viewName }: ViewInfo, name: string) {
    console.log(`guideStep onViewShow: ${name}`);
    this.follow(onOpened(this.row, this.isPressed, name, viewName));
  }

  private onViewClose(_: ViewInfo, name: string) {
    console.log(`guideStep onViewClose: ${name}`);
    this.follow(onClosed(this.row, this.focusView.name, name));
  }

  private onSubViewChange() {
    this.follow(onPageTurned(this.row, this.isPressed));
  }

  private follow(end: StepEnd) {
    if (end === true) this.finish();
    else if (end) this.fail(end);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    /** `isMissed`: the player has gone no other way, but the step cannot be taken. */
    [EventConfig.GUIDE_INTERRUPT]: [reason: string, isMissed?: boolean];
    [EventConfig.GUIDE_SYS_CHECK_STEP]: [place: { guide: number; step: number }];
  }
}
