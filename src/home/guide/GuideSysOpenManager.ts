import { ForgeSettingPto } from "@/forge/drum/ForgeSettingPto";
import { MagicBoxPto } from "@/forge/drum/MagicBoxPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import type { LockRow } from "@/foundation/service/rows";
import { wholeTable } from "@/foundation/service/tables";
import { Tools } from "@/foundation/text/Tools";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { ViewManager } from "@/foundation/view/ViewManager";
import { BasicPto } from "@/home/player/BasicPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { buildChains, type Chain, isFinished, lastStep, stepsAfterLogin } from "./chains";
import { GuideManager } from "./GuideManager";
import { GuidePto } from "./GuidePto";
import type { ChainRow } from "./rows";
import { isUnderway } from "./steps/isUnderway";
import type { StepEntry } from "./steps/StepEntry";

/** Type of the steps in which somebody speaks, and their common row of `info_guide`. */
const SPOKEN = 2;
const DIALOG = 10000;
/** Seconds between a chain and the one that follows. */
const PAUSE = 0.05;

const deviceKey = (rest: string | number) => `guide_${BasicPto.playerInfo?.uid}_${rest}`;

/** Introduces features as they open, each by a chain of steps, and remembers how far the player has come. */
export class GuideSysOpenManager {
  /** The one manager of the run. */
  static readonly ins = new GuideSysOpenManager();

  private chains = new Map<number, Chain>();
  /** What may have to happen when a step's button has been pressed, by the names that the table uses. */
  private readonly clickChecks = new Map([
    ["checkMagicBoxStep", (chain: number) => this.checkMagicBoxStep(chain)],
  ]);

  /** Whether the chain that follows has still to begin. */
  private isLinking = false;
  /** The chain that has begun last because its feature had opened. */
  private newest = 0;
  /** Whether the last press has still to bring something, like a fight or a reward. */
  private isSettling = false;

  /** Whether a chain runs, or the next one is about to, or the last one has still to bring something. */
  get isBusy() {
    return GameConst.IS_SYS_GUIDING || this.isLinking || this.isSettling;
  }

  /** Begins to follow the chains; a new player goes on where the last visit ended. */
  init() {
    const events = EventManager.Instance;
    events.on(EventConfig.GUIDE_SYS_OPEN_STEP_FINISH, this.save, this);
    events.on(EventConfig.GUIDE_SYS_OPEN_FINISH, this.onStepFinish, this);
    events.on(EventConfig.GUIDE_SYS_CHECK_STEP, this.onPress, this);
    events.on(EventConfig.BATTLE_SHOW_LOADING, this.onFight, this);
    events.on(EventConfig.GUIDE_SYS_OVER, this.onEnd, this);
    const rows = wholeTable<ChainRow>(TableConfig.INFO_SYS_GUIDE);
    this.chains = buildChains(Object.values(rows));
    if (BasicPto.playerInfo?.firstLoginFlag === 1) this.loginGame();
  }

  /** Starts a chain because its feature has opened, or because it follows another one. */
  sysOpen(id: number, closesViews = true) {
    const chain = this.chains.get(id);
    if (chain?.door && !isDue(chain)) return;
    this.newest = closesViews ? id : 0;
    if (GameConst.INTERNAL_DEBUG && ForgeSettingPto.isRepeat)
      DeviceStore.set(deviceKey("关闭自动开箱"), String(id));
    if (closesViews) ViewManager.Instance.closeAllViewExceptMain();
    const steps = chain?.stepList ?? [];
    this.start(steps.filter(({ reLoginFlag }) => reLoginFlag !== 1));
  }

  private start(steps: ChainRow[]) {
    if (ClientConfig.isVerify || isSwitchedOff()) return;
    GuideManager.ins.startSysOpenGuide(steps.map(entryOf));
  }

  /** Goes on with the first chain of an open feature that the player has not finished. */
  private loginGame() {
    const chain = openChains()
      .map((id) => this.unfinished(id))
      .find((found) => found && !isBarred(found));
    if (chain) this.reloginStart(chain);
  }

  private reloginStart(chain: Chain) {
    this.start(stepsAfterLogin(chain, stepIn(chain)));
  }

  /** This chain, or the first of those that follow it which the player has not finished. */
  private unfinished(id: number): Chain | undefined {
    const chain = this.chains.get(id);
    return chain && isFinished(chain, stepIn(chain)) ? this.unfinished(chain.nextGuide) : chain;
  }

  // ---- while a chain runs ------------------------------------------------------------------------------------------

  private onStepFinish(id: number, step: number) {
    this.save(id, step);
    const chain = this.chains.get(id);
    if (!chain || step < lastStep(chain)) return;
    this.catchUp();
    const next = this.chains.get(chain.nextGuide);
    if (!next || isFinished(next, stepIn(next))) return;
    this.isLinking = true;
    GlobalSchedule.Instance.scheduleOnce(() => {
      this.isLinking = false;
      this.sysOpen(chain.nextGuide, false);
    }, PAUSE);
  }

  private onEnd() {
    this.isSettling = true;
    GlobalSchedule.Instance.schedule(this.settle);
  }

  private readonly settle = () => {
    if (isUnderway()) return;
    this.isSettling = false;
    GlobalSchedule.Instance.unschedule(this.settle);
  };

  /** A chain that has waited at a locked door comes after the introduction of that door's feature. */
  private catchUp() {
    for (const id of openChains()) {
      const chain = this.chains.get(id);
      if (chain?.door && isDue(chain)) FeatureLinks.startGuide(id);
    }
  }

  /** No chain begins with a fight: this one was on its way before, and the introduction waits for its end. */
  private onFight() {
    const chain = this.chains.get(this.newest);
    if (!GameConst.IS_SYS_GUIDING || !chain || stepIn(chain)) return;
    EventManager.Instance.emit(EventConfig.GUIDE_CANCEL);
    FeatureLinks.startGuide(this.newest);
  }

  /** The player never falls back behind a step that was finished once. */
  private save(id: number, step: number) {
    if (step <= (GuidePto.getGuide(id)?.step ?? 0)) return;
    GuidePto.insertGuideStep(id, step);
    GuidePto.rpc_server_guide_finish(id, step);
    console.log("-------guide----setLocalStorage-", id, step);
    if (GameConst.INTERNAL_DEBUG) DeviceStore.set(deviceKey(`${id}_${step}`), "1");
  }

  private onPress({ guide, step }: { guide: number; step: number }) {
    const row = this.chains.get(guide)?.stepList.find((one) => one.step === step);
    this.clickChecks.get(row?.clickCheck ?? "")?.(guide);
  }

  /** What the forge has made goes before its automatic work. */
  private checkMagicBoxStep(id: number) {
    const chain = this.chains.get(id);
    if (!chain || !MagicBoxPto.getBoxId()) return;
    this.save(id, lastStep(chain));
    EventManager.Instance.emit(EventConfig.GUIDE_CANCEL);
  }
}

/** The last step of the chain that the player has finished. */
const stepIn = ({ stepList }: Chain) => GuidePto.getGuide(stepList[0].guide)?.step;

/** Whether the chain would lead to a door that is still locked. */
const isBarred = ({ door }: Chain) => !!door && !!Tools.openLock(door);

/** Whether the chain has not begun yet, and nothing is in its way. */
const isDue = (chain: Chain) => !stepIn(chain) && !isBarred(chain);

/** The chains of the features that are open, in the features' order. */
const openChains = () =>
  Object.entries(wholeTable<LockRow>(TableConfig.INFO_LOCK_LV))
    .filter(([id]) => !Tools.openLock(id))
    .sort(([, a], [, b]) => a.id - b.id)
    .map(([, { guide = 0 }]) => guide);

const entryOf = ({ guide, step, type, stepId }: ChainRow): StepEntry =>
  type === SPOKEN
    ? { guide: DIALOG, sysGuide: guide, sysStep: step, params: { npcId: stepId } }
    : { guide: stepId, sysGuide: guide, sysStep: step };

/** Developers may be left alone: `?guide=0` in the page's address. */
const isSwitchedOff = () =>
  GameConst.INTERNAL_DEBUG && Tools.getUrlParam(globalThis.location?.href ?? "", "guide") === "0";
