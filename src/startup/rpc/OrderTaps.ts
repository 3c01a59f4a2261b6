import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import type { Touch } from "@/engine/touch/Touch";

/** Milliseconds that an answer may take for a tap shortly before it to count as one after it. */
const INSTANT = 400;

/**
 * What more taps on a button mean while its order is on its way: the second half of a double tap has meant one order, and
 * whoever taps on and on wants the next one, too.
 */
export class OrderTaps {
  /** The tap for the next order, if it has come too early. */
  private early: Touch | undefined;

  /** `first` is the tap that has asked for the order, or for what it follows. */
  constructor(readonly first: Touch | undefined) {}

  private get button() {
    return this.first?.target;
  }

  /** The tap at hand, if there is one, asks for the same order after so many milliseconds. */
  repeat(age: number): void {
    const { lifting } = engine.touches;
    // Only who has got a second order by tapping on is known to want a third: others may have lost patience.
    const isTappingOn = lifting && lifting.count > 2 && (this.first?.count ?? 0) > 1;
    if (isTappingOn && lifting.target === this.button && age < INSTANT) this.early = lifting;
  }

  /** The order waits no longer, and a finger may lie on its button: the second of a row, or one that has lost patience. */
  end(): void {
    for (const finger of engine.touches.down)
      if (finger.count <= 2 && finger.target === this.button) finger.isOutdated = true;
  }

  /** The order is done: the next one leaves, once all that has come with the answer is shown. */
  goOn(): void {
    const { early } = this;
    if (early)
      engine.life.later(() =>
        engine.touches.catchUp(early, () => early.target?.getComponent(Button)?.click()),
      );
  }
}
