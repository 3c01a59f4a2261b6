import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { BasicPto } from "@/home/player/BasicPto";
import { Rank_Type } from "../Rank_Type";
import { lordTitle, profileOf, type RankRow, rankValue } from "./rankValue";

/** A row of a board below its podium. */
export class RankItem extends ListItem {
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(PlayerHead) private headImg!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblProgress!: Label;
  @BindView(SpriteExtends) private img!: SpriteExtends;

  /** Shows a row of a board of this kind. */
  updateData(row: RankRow, type: Rank_Type) {
    const isOwn = row.uid === BasicPto.playerInfo?.uid;
    this.bgSp.loadSpriteFrame(isOwn ? "bg_adventure_02" : "bg_adventure_01", UrlConfig.ADVENTURE_RANK);
    this.place.show(row.rankOrder);
    this.headImg.node.active = row.uid !== undefined;
    this.headImg.updateData(row.avatar ?? "", profileOf(row));
    this.lblName.text = row.name;
    this.lblTitle.text = lordTitle(row);
    this.lblName.node.y = this.lblTitle.text ? -this.lblTitle.node.y : 0;
    this.lblProgress.text = rankValue(row, type);
    this.img.node.active = type === Rank_Type.MANEUVER;
    if (this.img.node.active) this.img.loadSpriteFrame("btn_Practicing_challenge01", UrlConfig.PRACTICING);
  }
}
