import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { type GradedRow, RankKindItem } from "./RankKindItem";

/** A row of a board of points won in the pavilion. */
export class RankPavilionScoreItem extends RankKindItem {
  @BindView(Label) private fightNum!: Label;

  protected showValue(row: GradedRow) {
    this.fightNum.text = `${row.score}分`;
  }
}
