import { BaseStatus } from "./BaseStatus";

/** An attribute that is raised or lowered; statuses that look alike are shown once. */
export class AttrBuff extends BaseStatus {
  override get uniqueId() {
    return this.effect ?? super.uniqueId;
  }
}
