/*
 * Adds force and the change of rank to the common row. Force is asked for by name, because
 * `rankValue` gives an empty text for the ladder itself.
 */
import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RankChange } from "../cells/RankChange";
import { rankValue } from "../cells/rankValue";
import type { MatchRankRow } from "../protocol";
import { Rank_Type } from "../Rank_Type";
import { RankKindItem } from "./RankKindItem";

/** A row of the ladder of matched fights. */
export class RankMatchItem extends RankKindItem<MatchRankRow> {
  @BindView(Label) private lblPower!: Label;
  @BindView(RankChange) private change!: RankChange;

  protected showValue(row: MatchRankRow) {
    this.lblPower.text = rankValue(row, Rank_Type.FORCE);
    this.change.show(row.rankChange);
  }

  /**
   * Rows of the ladder carry their place in `rank`; the base would read `rankOrder`.
   */
  protected override rankOf({ rank }: MatchRankRow) {
    return rank;
  }
}
