import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { isSelf } from "@/home/player/isSelf";
import { BoardRow } from "../cells/BoardRow";
import type { RankRow } from "../cells/rankValue";

/** A player's row with a level. */
export type GradedRow = RankRow & { grade?: number };

/** Base of the rows that serve one kind of board each: place, head, name and level; the kind adds its value. */
export abstract class RankKindItem<Row extends GradedRow = GradedRow> extends BoardRow {
  @BindView(SpriteExtends) private bgRank1!: SpriteExtends;
  @BindView() private bgRank2!: Node;
  @BindView(Label) private lblLv!: Label;

  /** Shows a row; `mine` makes it the player's own line below the list. */
  updateData(row: Row, mine = false) {
    const plate = mine ? "01" : isSelf(row.uid) ? "02" : "05";
    this.bgSp.loadSpriteFrame(`frame_blcb_plate${plate}`, UrlConfig.ACTIVITY_EXT_ATLAS);
    const rankOrder = this.rankOf(row);
    this.showHolder({ ...row, rankOrder });
    if (rankOrder === 0) this.showBareDisc();
    this.lblLv.text = `#${row.grade}`;
    this.showValue(row);
  }

  /** Shows the player's own line. */
  updateMine(row: Row) {
    this.updateData(row, true);
  }

  /** The place that the row shows. */
  protected rankOf(row: Row): number {
    return row.rankOrder;
  }

  /** Shows what the board ranks by. */
  protected abstract showValue(row: Row): void;

  /** What place 0 has in place of a badge. */
  private showBareDisc() {
    this.bgRank2.active = false;
    this.bgRank1.node.active = true;
    this.bgRank1.loadSpriteFrame(UrlConfig.getRankBg(0), UrlConfig.COMMON_ATLAS);
  }
}
