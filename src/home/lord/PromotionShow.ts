import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Node } from "@/engine/Node";
import { ease, tween } from "@/engine/tween";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GameForcePto } from "@/generals/GameForcePto";

/** Seconds after which the player's force strikes, and how much of the gate's strength is then left, in per cent. */
const STRIKES: [seconds: number, left: (before: number) => number][] = [
  [1, (before) => before - between(30, 39)],
  [2.16, (before) => before - between(30, 39)],
  [2.96, () => between(1, 10)],
];
/** Seconds after which the gate gives way, and those of the whole show. */
const FALL = 3.5;
const SECONDS = 4.2;

const between = (least: number, most: number) => least + Math.floor(Math.random() * (most - least + 1));

/** Celebrates a promotion: the player's force breaks the gate before the next rank. */
export class PromotionShow extends BaseComponent {
  @BindView() private gate!: Node;
  @BindView(ProgressBar) private strength!: ProgressBar;
  /** Where the numbers of the strikes rise. */
  @BindView() private numbers!: Node;

  /** The gate's strength in per cent. */
  private left = 100;

  /** Plays on the device's clock, as the result that follows. */
  play() {
    this.node.active = true;
    Object.assign(this.gate, { scaleY: 1, opacity: 255 });
    this.setLeft(100);
    const schedule = (seconds: number, step: () => void) =>
      GlobalSchedule.Instance.scheduleOnceByRealTime(() => this.isValid && step(), seconds, this);
    for (const [seconds, rest] of STRIKES) schedule(seconds, () => this.strike(rest(this.left)));
    schedule(FALL, () => tween(this.gate).to(0.4, { scaleY: 0.2, opacity: 0 }, ease.quadIn).start());
    schedule(SECONDS, () => {
      this.node.active = false;
    });
  }

  private strike(left: number) {
    const number = this.numbers.addChild(new Node("number"));
    number.addComponent(Label, {
      text: String(Math.floor(((this.left - left) / 100) * GameForcePto.total)),
      size: 44,
      bold: true,
      color: "#FFC24A",
      outline: 6,
    });
    number.scale = 0;
    tween(number)
      .to(0.1, { scale: 1 }, ease.backOut)
      .to(0.5, { y: 200 })
      .to(0.1, { scale: 0 })
      .call(() => number.destroy())
      .start();
    this.setLeft(left);
    playEffect("tx_ui_wj_shengji", this.numbers);
    const { x } = this.gate;
    tween(this.gate)
      .to(0.04, { x: x + 14 })
      .to(0.08, { x: x - 10 })
      .to(0.08, { x: x + 6 })
      .to(0.06, { x })
      .start();
  }

  private setLeft(left: number) {
    this.left = left;
    this.strength.progress = left / 100;
  }
}
