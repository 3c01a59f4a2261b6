/*
 * Steps a label's text on a timer while the component is enabled, building it each time from the
 * words read at load, so that dots never pile up.
 */
import { Component } from "@/engine/Component";
import { Label } from "@/engine/components/Label";

/** Moves the dots behind a label's words while it shows. */
export class ConnectingDots extends Component {
  private words = "";
  private count = 0;

  override onLoad() {
    this.words = this.label.text;
  }

  override onEnable() {
    this.schedule(this.move, 0.5);
  }

  override onDisable() {
    this.unschedule(this.move);
  }

  private get label() {
    return this.getComponent(Label)!;
  }

  private readonly move = () => {
    // Runs 1, 2, 3, 0: after three dots the bare words show again.
    this.count = (this.count + 1) % 4;
    this.label.text = this.words + ".".repeat(this.count);
  };
}
