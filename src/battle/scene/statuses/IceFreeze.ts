import { BaseStatus } from "./BaseStatus";

/** A block of ice, in which the fighter stands still and turns blue. */
export class IceFreeze extends BaseStatus {
  override onAdd() {
    super.onAdd();
    this.owner.stopRun();
    this.tintHead(0xb8e2ff);
  }

  override reset() {
    this.tintHead(0xffffff);
  }

  private tintHead(tint: number) {
    const head = this.owner.actionNode.find("headMask");
    if (head) head.tint = tint;
  }
}
