/*
 * Adds the progress label to the common row, worded by `rankValue` for the chapter road; place,
 * head, name and level come from the base.
 */
import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { rankValue } from "../cells/rankValue";
import { Rank_Type } from "../Rank_Type";
import { type GradedRow, RankKindItem } from "./RankKindItem";

/** A row of the board of the chapter road. */
export class RankPveItem extends RankKindItem {
  @BindView(Label) private lblProgress!: Label;

  protected showValue(row: GradedRow) {
    this.lblProgress.text = rankValue(row, Rank_Type.PVE);
  }
}
