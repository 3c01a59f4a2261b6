import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { lordTitle, type RankRow } from "@/pvp/cells/rankValue";
import { dressCard, isSelf } from "./habits";

/** Base of the rows that show a player's place, title and one value. */
export abstract class RankedPlayerItem extends ListItem {
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(PlayerHead) private headImg!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblProgress!: Label;

  /** Shows a row with this value. */
  protected show(row: RankRow, value: string) {
    dressCard(this.bgSp, isSelf(row.uid));
    this.place.show(row.rankOrder);
    this.headImg.updateData(row.avatar ?? "", row.uid);
    this.lblName.text = row.name;
    this.lblTitle.text = lordTitle(row) + (row.host ? `【${row.host.name}】` : "");
    this.lblProgress.text = value;
  }
}
