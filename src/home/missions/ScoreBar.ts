import { Label } from "@/engine/components/Label";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ScoreTrack } from "@/foundation/widget/items/ScoreTrack";
import { ScoreBoxItem } from "./cells/ScoreBoxItem";
import type { MissionScore } from "./protocol";
import { scoreBoxes } from "./scoreBoxes";

/** The activity score of a kind of missions, and along it the boxes that it opens. */
export class ScoreBar extends BaseComponent {
  @BindView(Label) private lblDone!: Label;
  @BindView(ScoreTrack) private track!: ScoreTrack;

  /** Shows a score; without one the bar is empty. */
  show(score: MissionScore | undefined) {
    const value = score?.value ?? 0;
    this.lblDone.text = String(value);
    this.track.show(value, score ? scoreBoxes(score) : [], (cell, box) => {
      if (score) cell.getComponent(ScoreBoxItem)?.updateData(score.type, box);
    });
  }
}
