import { BaseStatus } from "./BaseStatus";

/** Stars that circle over a fighter who has stopped. */
export class Dizzy extends BaseStatus {
  override onAdd() {
    super.onAdd();
    this.owner.stopRun();
  }
}
