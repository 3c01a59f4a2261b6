/*
 * Fills one list row from a `RankRow`: the ground tells the player's own row from others,
 * `showHolder` of the base sets place, head and name, and `rankValue` words the value by the
 * board's kind.
 */
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { isSelf } from "@/home/player/isSelf";
import { Rank_Type } from "../Rank_Type";
import { BoardRow } from "./BoardRow";
import { lordTitle, type RankRow, rankValue } from "./rankValue";

/** A row of a board below its podium. */
export class RankItem extends BoardRow {
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblProgress!: Label;
  @BindView(SpriteExtends) private img!: SpriteExtends;

  /** Shows a row of a board of this kind. */
  updateData(row: RankRow, type: Rank_Type) {
    this.bgSp.loadSpriteFrame(
      isSelf(row.uid) ? "bg_adventure_02" : "bg_adventure_01",
      UrlConfig.ADVENTURE_RANK,
    );
    this.showHolder(row);
    this.lblTitle.text = lordTitle(row);
    // Mirrors the title about the row's middle: in `rankRow` the title lies at −17, so the name
    // goes to 17; without a title the name is centred at 0.
    this.lblName.node.y = this.lblTitle.text ? -this.lblTitle.node.y : 0;
    this.lblProgress.text = rankValue(row, type);
    this.img.node.active = type === Rank_Type.MANEUVER;
    if (this.img.node.active) this.img.loadSpriteFrame("btn_Practicing_challenge01", UrlConfig.PRACTICING);
  }
}
