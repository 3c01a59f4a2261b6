import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { ease, stopTweens, tween } from "@/engine/tween";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { FighterFace } from "../view/FighterFace";
import { lifePercent } from "./resultRules";

/** How a general has come out of a fight. */
export interface GeneralOutcome {
  gid: number;
  quality: number;
  /** 0 to 1. */
  hpPercent: number;
}

/** One of the player's generals on the result, with the life that he has left. */
export class BattleOverGeneralItem extends BaseComponent {
  @BindView(FighterFace) private face!: FighterFace;
  @BindView(ProgressBar) private barHp!: ProgressBar;
  @BindView(Label) private label!: Label;

  /** Shows him, turning in like a card. */
  showGeneralInfo({ gid, quality, hpPercent }: GeneralOutcome): void {
    this.face.showGeneral(gid, quality);
    this.face.isGone = hpPercent <= 0;
    this.barHp.progress = hpPercent;
    this.label.text = `${lifePercent(hpPercent)}%`;
    stopTweens(this.node);
    this.node.scaleX = 1;
    tween(this.node).to(0.5, { scaleX: 0 }, ease.quadIn).to(0.5, { scaleX: 1 }, ease.sineOut).start();
  }
}
