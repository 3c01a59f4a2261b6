import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { BasicPto } from "@/home/player/BasicPto";
import { profileOf, type RankRow } from "../cells/rankValue";

/** A player's row with a level. */
export type GradedRow = RankRow & { grade?: number };

/** Base of the rows that serve one kind of board each: place, head, name and level; the kind adds its value. */
export abstract class RankKindItem<Row extends GradedRow = GradedRow> extends ListItem {
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(SpriteExtends) private bgRank1!: SpriteExtends;
  @BindView() private bgRank2!: Node;
  @BindView(PlayerHead) private headImg!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLv!: Label;

  /** Shows a row; `mine` makes it the player's own line below the list. */
  updateData(row: Row, mine = false) {
    const plate = mine ? "01" : row.uid === BasicPto.playerInfo?.uid ? "02" : "05";
    this.bgSp.loadSpriteFrame(`frame_blcb_plate${plate}`, UrlConfig.ACTIVITY_EXT_ATLAS);
    this.showPlace(this.rankOf(row));
    this.headImg.updateData(row.avatar ?? "", profileOf(row));
    this.lblName.text = row.name;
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

  /** Place 0 has a bare disc. */
  private showPlace(rank: number) {
    this.place.show(rank);
    if (rank !== 0) return;
    this.bgRank2.active = false;
    this.bgRank1.node.active = true;
    this.bgRank1.loadSpriteFrame(UrlConfig.getRankBg(rank), UrlConfig.COMMON_ATLAS);
  }
}
