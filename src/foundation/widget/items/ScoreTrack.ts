import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";

/** A bar that a score fills, and along it the boxes that the score opens. */
export class ScoreTrack extends BaseComponent {
  @BindView(ProgressBar) private barReward!: ProgressBar;
  @BindView(CellRack) private boxNode!: CellRack;

  /** Puts a box at the `score` of each, the highest at the bar's end, and lets `fill` draw it. */
  show<T extends { score: number }>(score: number, boxes: readonly T[], fill: (cell: Node, box: T) => void) {
    const highest = Math.max(1, ...boxes.map((box) => box.score));
    this.barReward.progress = boxes.length ? score / highest : 0;
    this.boxNode.show(knownBy(boxes, "score"), (cell, box) => {
      cell.x = (box.score / highest) * this.boxNode.node.width;
      fill(cell, box);
    });
  }
}
