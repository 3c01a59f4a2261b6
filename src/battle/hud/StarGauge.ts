import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { ease, stopTweens, tween } from "@/engine/tween";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** The stars won so far, and how much of the defence is destroyed. It begins anew whenever it appears. */
export class StarGauge extends BaseComponent {
  @BindView(Label) private lblPercent!: Label;
  @BindView(ProgressBar) private barPercent!: ProgressBar;

  /** Stars that show. */
  private curSheild = 0;

  private get stars() {
    return [1, 2, 3].flatMap((number) => this.node.find(`sheild${number}`) ?? []);
  }

  override onEnable() {
    stopTweens(this.barPercent, ...this.stars);
    for (const star of this.stars) Object.assign(star, { active: false, scale: 1 });
    this.curSheild = 0;
    this.lblPercent.text = "0%";
    this.barPercent.progress = 0;
  }

  /** Shows how the fight stands; a star that has appeared stays. */
  show(percent: number, starCount: number): void {
    this.lblPercent.text = `${Math.floor(percent)}%`;
    stopTweens(this.barPercent);
    tween(this.barPercent)
      .to(0.4, { progress: percent / 100 }, ease.cubicOut)
      .start();
    for (const star of this.stars.slice(this.curSheild, starCount)) {
      star.active = true;
      tween(star).to(0.5, { scale: 2 }, ease.cubicOut).to(0.5, { scale: 1 }, ease.quadIn).start();
    }
    this.curSheild = Math.max(this.curSheild, starCount);
  }
}
