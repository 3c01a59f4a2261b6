import { EventManager } from "@/foundation/service/EventManager";
import { LoginRecords } from "@/foundation/service/LoginRecords";
import { hear } from "@/foundation/view/habits";
import { MISSION_PROGRESS_TYPE } from "./MissionConst";
import type { MissionRow } from "./missionRow";
import { progressTypeOf, type Template, templates } from "./templates";

/** Counts the progress of one mission between two records of the server. */
export class TemplateBase {
  /** How far the player is. */
  progress = 0;

  private readonly template: Template | undefined;

  /** `onStep` is told of every step. */
  constructor(
    private readonly row: MissionRow,
    private readonly onStep: () => void,
  ) {
    this.template = templates[row.template ?? ""];
    if (this.template) hear(this, this.eventHandler, this.template.eventType);
  }

  /** Whether the goal is reached. */
  get isReached(): boolean {
    const { progress, row } = this;
    const { amount } = row.extraData;
    const isPlace = progressTypeOf(row.template) === MISSION_PROGRESS_TYPE.LESS_THEN;
    return isPlace ? progress > 0 && progress <= amount : progress >= amount;
  }

  /** Counts steps; what was reached once stays reached. */
  hookerAdd(steps = 1): void {
    if (this.isReached || !this.template) return;
    this.progress = this.template.accumulateMission ? this.progress + steps : steps;
    this.onStep();
  }

  /** Ends the counting. */
  destroy(): void {
    EventManager.Instance.removeAll(this);
  }

  private eventHandler(...args: unknown[]) {
    // A login tells again of what is already counted.
    if (this.template?.accumulateMission && LoginRecords.areArriving) return;
    const steps = this.template?.steps(this.row.extraData, ...args);
    if (steps) this.hookerAdd(steps);
  }
}
