import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { MissionScore } from "./protocol";
import { ScoreBoxItem } from "./ScoreBoxItem";
import { scoreBoxes } from "./scoreBoxes";

/** The activity score of a kind of missions, and along it the boxes that it opens. */
export class ScoreBar extends BaseComponent {
  @BindView(Label) private lblDone!: Label;
  @BindView(ProgressBar) private bar!: ProgressBar;
  @BindView() private boxes!: Node;

  /** Shows a score; without one the bar is empty. */
  show(score: MissionScore | undefined) {
    const boxes = score ? scoreBoxes(score) : [];
    const last = boxes.at(-1)?.score ?? 1;
    this.lblDone.text = String(score?.value ?? 0);
    this.bar.progress = (score?.value ?? 0) / last;
    this.boxes.children.forEach((node, i) => {
      const box = boxes[i];
      node.active = box !== undefined;
      if (!score || !box) return;
      node.x = (box.score / last - 0.5) * this.boxes.width;
      node.getComponent(ScoreBoxItem)?.updateData(score.type, box);
    });
  }
}
