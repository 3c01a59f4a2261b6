import { Component } from "@/engine/Component";
import { Label } from "@/engine/components/Label";
import { ServerTime } from "@/foundation/service/ServerTime";
import { getTimeDesc, TimeType } from "@/foundation/text/DurationText";

/** Seconds before the end from which the time is shown in red. */
export const LAST_HOUR = 3600;

/** Writes into the label on its node how long it is until a server time. */
export class CountdownLabel extends Component {
  /** How the time is written. */
  style = TimeType.TIME_2;
  /** Words before and after the time. */
  before = "";
  after = "";
  /** Colour of the time, and of its last hour. */
  color = "#90FF5F";
  lastColor = "#FF4D37";

  private end = 0;
  private onEnd: (() => void) | undefined;

  /** Seconds left. */
  get left() {
    return Math.max(0, this.end - ServerTime.now());
  }

  /** Counts down to this server time in seconds; `onEnd` is called once when it has come. */
  countTo(end: number, onEnd?: () => void) {
    this.end = end;
    this.onEnd = onEnd;
    this.write();
  }

  /** Leaves the time as it stands. */
  stop() {
    this.end = 0;
    this.onEnd = undefined;
  }

  override onEnable() {
    if (this.end) this.write();
    this.schedule(this.tick, 0.25);
  }

  override onDisable() {
    this.unschedule(this.tick);
  }

  private tick = () => {
    if (!this.end) return;
    this.write();
    if (this.left > 0) return;
    const { onEnd } = this;
    this.stop();
    onEnd?.();
  };

  private write() {
    const label = this.getComponent(Label);
    if (!label) return;
    label.text = this.before + getTimeDesc(this.left, this.style) + this.after;
    label.color = this.left < LAST_HOUR ? this.lastColor : this.color;
    // Words in another colour follow the time, however long it is.
    const after = this.node.find("after");
    if (after) after.x = (1 - this.node.anchorX) * label.textWidth + 6;
  }
}
