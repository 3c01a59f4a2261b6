import { guarded } from "@/engine/guarded";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import type { LockRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { hear } from "@/foundation/view/habits";
import { FeatureLinks } from "./FeatureLinks";
import { ShowQueue } from "./ShowQueue";

type Step = (unlockId: string) => void;

const ANY = "";

/** Brings a feature to life when it opens, and shows it to the player. */
export class FuncOpenManager {
  /** The one manager of the run. */
  static readonly ins = new FuncOpenManager();

  private steps = new Map<string, Step[]>();

  /** Begins to listen for features that open. */
  init() {
    hear(this, this.onFuncOpenHandler, EventConfig.FUNC_OPEN);
  }

  /** Adds what is to be done when the feature with this unlock id opens. */
  whenOpened(unlockId: string, step: Step) {
    this.steps.set(unlockId, [...(this.steps.get(unlockId) ?? []), step]);
  }

  /** Adds what is to be done when any feature opens, after its own steps. */
  whenAnyOpened(step: Step) {
    this.whenOpened(ANY, step);
  }

  /** Runs the feature's steps, then opens or announces it or starts its guide, each when its turn has come. */
  onFuncOpenHandler(unlockId: string) {
    for (const step of [...(this.steps.get(unlockId) ?? []), ...(this.steps.get(ANY) ?? [])])
      guarded(`a step at the opening of ${unlockId}`, () => step(unlockId));
    const row = tableRow<LockRow>(TableConfig.INFO_LOCK_LV, unlockId);
    if (row?.showView) ShowQueue.offer(row.showView);
    if (row?.preViewDesc) ShowQueue.tell(ViewConfig.FUNC_OPEN_TIPS, unlockId);
    else if (row?.guide) FeatureLinks.startGuide(row.guide);
  }
}
