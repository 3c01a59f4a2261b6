import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { isSelf } from "@/home/player/isSelf";
import { BoardRow } from "@/pvp/cells/BoardRow";
import { lordTitle, type RankRow } from "@/pvp/cells/rankValue";
import { dressCard } from "./habits";

/** Base of the rows that show a player's place, title and one value. */
export abstract class RankedPlayerItem extends BoardRow {
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblProgress!: Label;

  /** Shows a row with this value. */
  protected show(row: RankRow, value: string) {
    dressCard(this.bgSp, isSelf(row.uid));
    this.showHolder(row);
    this.lblTitle.text = lordTitle(row) + (row.host ? `【${row.host.name}】` : "");
    this.lblProgress.text = value;
  }
}
