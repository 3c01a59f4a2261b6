import { Component } from "../Component";

/** Keeps all touches on its node's box from what lies below, as long as it is enabled. */
export class InputBlocker extends Component {
  override onEnable() {
    // Hearing a touch is enough to take it.
    this.node.touch.on("start", () => {}, this);
  }

  override onDisable() {
    this.node.touch.offOwner(this);
  }
}
