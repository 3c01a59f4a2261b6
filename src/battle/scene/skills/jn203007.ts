import { FrontSkill } from "./FrontSkill";

/** 万箭齐发: three curtains of arrows, fanned out. */
export class jn203007 extends FrontSkill {
  private curtain = 0;

  protected override handleHitInterval() {
    super.handleHitInterval();
    this.curtain++;
  }

  protected override getEffectAngle() {
    return super.getEffectAngle() + [0, 12, -12][this.curtain % 3];
  }
}
