import { Component } from "@/engine/Component";
import { Label } from "@/engine/components/Label";
import { onInk } from "@/foundation/kit/colors";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { LAST_HOUR } from "@/foundation/widget/CountdownLabel";

/** Writes into the label on its node how long an activity still runs. */
export class TimeLeft extends Component {
  private endTime: (() => number) | undefined;
  private over: string | undefined;

  /** Counts down to a server time in seconds, which may move; `over` stands there once it has come. */
  countTo(endTime: () => number, over?: string) {
    this.endTime = endTime;
    this.over = over;
    this.write();
  }

  override onLoad() {
    this.schedule(() => this.write(), 1);
  }

  private write() {
    if (!this.endTime) return;
    const label = this.getComponent(Label)!;
    const left = Math.max(0, Math.ceil(this.endTime() - ServerTime.now()));
    label.text = !left && this.over ? this.over : `${TimeUtils.CD2Str(left)}后结束`;
    label.color = left < LAST_HOUR ? onInk.short : onInk.gain;
  }
}
