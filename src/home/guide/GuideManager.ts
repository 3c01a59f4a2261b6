import type { Prefab } from "@/engine/layout";
import { persist } from "@/engine/persist";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ResLoader } from "@/foundation/service/ResLoader";
import { tableRow } from "@/foundation/service/tables";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { ViewManager } from "@/foundation/view/ViewManager";
import { BasicPto, setType } from "@/home/player/BasicPto";
import { GameConst } from "@/startup/config/GameConst";
import { GuideActionType, GuideType } from "./GuideConfig";
import { GuidePto } from "./GuidePto";
import type { GuideRow } from "./rows";
import { isAtHand } from "./steps/findTarget";
import { GuideStep } from "./steps/GuideStep";
import { PAUSES } from "./steps/Patience";
import type { StepEntry } from "./steps/StepEntry";

/** What a step shows, by what it asks for. */
const LAYOUTS = {
  [GuideActionType.ClickButton]: "guide/guide_finger_view",
  [GuideActionType.ShowDialog]: "guide/guide_dialog_view",
};

/** Steps that lead on from the results of the first fights. */
const FIRST_FIGHT_GUIDE = 44;
const NEXT_FIGHT_GUIDE = 70;

const rowOf = ({ guide }: StepEntry) => tableRow<GuideRow>(TableConfig.INFO_GUIDE, guide);
const nodeName = ({ path }: ViewInfo) => path.slice(path.lastIndexOf("/") + 1);

/** Leads the player through one guide at a time, step by step. */
export class GuideManager {
  /** The one manager of the run. */
  static readonly ins = new GuideManager();

  private readonly layouts = new Map<GuideActionType, Prefab>();
  /** Nothing while no guide runs. */
  private type: GuideType | undefined;
  private steps: StepEntry[] = [];
  private index = 0;
  private step: GuideStep | undefined;

  /** Whether a guide runs. */
  get guiding() {
    return this.type !== undefined;
  }

  /** Gets finger and speaker ready and begins to follow the guides' steps. */
  init() {
    FeatureLinks.guide = this;
    const events = EventManager.Instance;
    events.on(EventConfig.GUIDE_STEP_FINISH, this.onStepFinish, this);
    events.on(EventConfig.GUIDE_INTERRUPT, this.onInterrupt, this);
    events.on(EventConfig.GUIDE_CANCEL, this.stopGuide, this);
    events.on(EventConfig.ON_VIEW_SHOW, this.onViewShow, this);
    events.on(EventConfig.ON_VIEW_CLOSE, this.onViewClose, this);
    for (const action of [GuideActionType.ClickButton, GuideActionType.ShowDialog])
      persist(() => ResLoader.fetch(null, LAYOUTS[action], "prefab")).then((layout) =>
        this.layouts.set(action, layout),
      );
  }

  // ---- starting and stopping ---------------------------------------------------------------------------------------

  /** Shows the way through these steps, rows of `info_guide`, unless a guide runs. */
  startTaskGuide(guides: number[]) {
    this.startGuide(
      GuideType.Mission,
      guides.map((guide) => ({ guide })),
    );
  }

  /** Introduces a feature; a task's guide gives way to it. */
  startSysOpenGuide(steps: StepEntry[]) {
    if (this.type === GuideType.Mission) this.reset();
    this.startGuide(GuideType.SysOpen, steps);
  }

  /** Ends the guide that runs, without a word. */
  stopGuide() {
    if (this.guiding) this.reset();
  }

  /** Takes the step's finger away, or the one who speaks. */
  hideGuide() {
    this.step?.hideGuideShow();
  }

  private startGuide(type: GuideType, steps: StepEntry[]) {
    if (this.guiding || !steps.length) return;
    this.type = type;
    GameConst.IS_SYS_GUIDING = type === GuideType.SysOpen;
    this.steps = steps;
    this.startStep();
  }

  private startStep() {
    const entry = this.steps[this.index];
    const row = rowOf(entry);
    const layout = row && this.layouts.get(row.action);
    if (!layout) {
      this.onInterrupt(`guide ${entry.guide} cannot be shown`);
      return;
    }
    this.step = new GuideStep(this.type!, layout, entry, this.stepsBeside(row));
    this.step.start();
  }

  /** The steps that follow in the same view, whatever is said between them. */
  private stepsBeside({ actionView }: GuideRow): GuideRow[] {
    const rows = this.steps.slice(this.index + 1).flatMap((entry) => rowOf(entry) ?? []);
    const later = rows.filter(({ action }) => action === GuideActionType.ClickButton);
    const end = later.findIndex((row) => row.actionView !== actionView);
    return end < 0 ? later : later.slice(0, end);
  }

  private reset() {
    const wasIntroduction = this.type === GuideType.SysOpen;
    this.step?.doDestroy();
    this.step = undefined;
    this.steps = [];
    this.index = 0;
    this.type = undefined;
    GameConst.IS_SYS_GUIDING = false;
    if (wasIntroduction) EventManager.Instance.emit(EventConfig.GUIDE_SYS_OVER);
  }

  // ---- how the steps end -------------------------------------------------------------------------------------------

  private onStepFinish() {
    if (!this.step) return;
    this.step.doDestroy();
    const { sysGuide = 0, sysStep = 0 } = this.steps[this.index];
    if (this.type === GuideType.SysOpen)
      EventManager.Instance.emit(EventConfig.GUIDE_SYS_OPEN_FINISH, sysGuide, sysStep);
    this.index++;
    if (this.index < this.steps.length) this.startStep();
    else this.reset();
  }

  private onInterrupt(reason: string, isMissed = false) {
    if (isMissed && this.passOver()) return;
    if (this.type === GuideType.SysOpen)
      report(`${this.steps[0].sysGuide}_${this.steps[this.index].sysStep}_${reason}`);
    this.reset();
  }

  /** A step that is done already, or that the game refuses, holds nobody: the guide goes on where the player can. */
  private passOver(): boolean {
    const next = this.steps.findIndex((entry, i) => i > this.index && isAtHand(rowOf(entry)));
    if (next < 0) return false;
    this.index = next;
    this.startStep();
    return true;
  }

  // ---- covers under which it waits ---------------------------------------------------------------------------------

  private onViewShow(_: ViewInfo, name: string) {
    if (PAUSES.some((cover) => nodeName(cover) === name)) this.step?.setFingerVisible(false);
  }

  private onViewClose(_: ViewInfo, name: string) {
    const isOver = PAUSES.some((cover) => nodeName(cover) === name);
    if (!isOver || PAUSES.some((cover) => ViewManager.Instance.isOpen(cover))) return;
    if (this.step?.hasStarted) this.step.setFingerVisible(true);
    else this.step?.start();
    // The views have still to show what the server knows.
    if (name === nodeName(ViewConfig.RECONNECT_VIEW)) GlobalSchedule.Instance.scheduleOnce(this.askAgain, 0);
  }

  /** A press may have gone with the connection: the finger asks for it once more, unless only its answer was lost. */
  private readonly askAgain = () => {
    if (this.step?.isDone) {
      this.onStepFinish();
      return;
    }
    const index = this.unansweredStep();
    if (index === undefined) return;
    this.step?.doDestroy();
    this.index = index;
    this.startStep();
  };

  /** The place of the step whose press has had no effect so far: this one, or the one that was to bring its button. */
  private unansweredStep() {
    const { step, steps, index } = this;
    if (step?.isWaiting) return index;
    if (!step?.lacksButton || !index) return undefined;
    const before = rowOf(steps[index - 1]);
    return before?.actionView === rowOf(steps[index])?.actionView ? index - 1 : undefined;
  }

  // ---- the first fights --------------------------------------------------------------------------------------------

  /** The result of a fight shows: the first one of an account leads on. */
  firstFightExit() {
    if (BasicPto.fightGuide) return;
    this.stopGuide();
    this.startTaskGuide([FIRST_FIGHT_GUIDE]);
    BasicPto.setUp(setType.FIGHT_GUIDE, "true");
  }

  /** The player has won the chapter fight after which the result offers the next one. */
  firstFightNext() {
    this.stopGuide();
    this.startTaskGuide([NEXT_FIGHT_GUIDE]);
  }

  // Fight and chapter road tell of these moments, to which no guide belongs yet.

  /** A fight begins. */
  firstFight() {}
  /** The chapter road opens. */
  firstPve() {}
  /** The player is back from a fight. */
  firstAfterFightExit() {}
}

/** Lets the developers know where players leave the way. */
function report(key: string) {
  console.log("-------onGuideInterrupt-", key);
  if (GameConst.INTERNAL_DEBUG) DeviceStore.set(`guide_${BasicPto.playerInfo?.uid}_Interrupt`, key);
  else GuidePto.rpc_server_guide_debug(`Interrupt${key}`);
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.GUIDE_SYS_OPEN_FINISH]: [guide: number, step: number];
    [EventConfig.GUIDE_SYS_OPEN_STEP_FINISH]: [guide: number, step: number];
  }
}
