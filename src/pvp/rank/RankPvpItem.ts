/*
 * Adds the score of sieges and the icon of the item it is counted in.
 */
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemId } from "@/home/items/ItemId";
import { rankValue } from "../cells/rankValue";
import { Rank_Type } from "../Rank_Type";
import { type GradedRow, RankKindItem } from "./RankKindItem";

/** A row of the board of sieges. */
export class RankPvpItem extends RankKindItem {
  @BindView(Label) private lblScore!: Label;
  @BindView(SpriteExtends) private img!: SpriteExtends;

  protected showValue(row: GradedRow) {
    this.lblScore.text = rankValue(row, Rank_Type.PVP);
    // The layout gives `img` no picture, so the icon is set here, with every row shown.
    this.img.loadSpriteFrame(UrlConfig.getItemIconById(ItemId.zhangong));
  }
}
