/*
 * Adds the one label that this board has of its own, worded by `rankValue`; the base class fills
 * the rest and calls `showValue` last.
 */
import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { rankValue } from "../cells/rankValue";
import { Rank_Type } from "../Rank_Type";
import { type GradedRow, RankKindItem } from "./RankKindItem";

/** A row of the board of the maneuver. */
export class RankManeuverItem extends RankKindItem {
  @BindView(Label) private lblPower!: Label;

  protected showValue(row: GradedRow) {
    this.lblPower.text = rankValue(row, Rank_Type.MANEUVER);
  }
}
