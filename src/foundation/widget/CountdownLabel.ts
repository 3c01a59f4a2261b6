import { Component } from "@/engine/Component";
import { Label } from "@/engine/components/Label";
import { onInk } from "@/foundation/kit/colors";
import { ServerTime } from "@/foundation/service/ServerTime";
import { getTimeDesc, TimeType } from "@/foundation/text/DurationText";

/** Seconds before the end from which the time is shown in red. */
const LAST_HOUR = 3600;

/** Writes into the label on its node how long it is until a server time. */
export class CountdownLabel extends Component {
  /** How the time is written: in one of the usual styles, or by a function of the seconds. */
  style: TimeType | ((seconds: number) => string) = TimeType.TIME_2;
  /** Words before and after the time. */
  before = "";
  after = "";
  /** Colour of the time, and of its last hour. */
  color = onInk.gain;
  lastColor = onInk.short;

  private end = () => 0;
  private over = "";
  private onEnd: (() => void) | undefined;

  /** Seconds left. */
  get left() {
    return Math.max(0, Math.ceil(this.end() - ServerTime.now()));
  }

  /** Counts down to this server time in seconds; `onEnd` is called once when it has come. */
  countTo(end: number, onEnd?: () => void) {
    this.follow(() => end);
    this.onEnd = onEnd;
  }

  /** Counts down to a server time that may move; the words `over` stand there once it has come. */
  follow(end: () => number, over = "") {
    this.end = end;
    this.over = over;
    this.onEnd = undefined;
    this.write();
  }

  /** Leaves the time as it stands. */
  stop() {
    this.end = () => 0;
    this.onEnd = undefined;
  }

  override onEnable() {
    if (this.end()) this.write();
    this.schedule(this.tick, 0.25);
  }

  override onDisable() {
    this.unschedule(this.tick);
  }

  private tick = () => {
    if (!this.end()) return;
    this.write();
    if (this.left > 0) return;
    const { onEnd } = this;
    this.onEnd = undefined;
    onEnd?.();
  };

  private write() {
    const label = this.getComponent(Label);
    if (!label) return;
    const { left, style, over } = this;
    const time = typeof style === "function" ? style(left) : getTimeDesc(left, style);
    label.text = !left && over ? over : this.before + time + this.after;
    label.color = left < LAST_HOUR ? this.lastColor : this.color;
    // Words in another colour follow the time, however long it is.
    const after = this.node.find("after");
    if (after) after.x = (1 - this.node.anchorX) * label.textWidth + 6;
  }
}
