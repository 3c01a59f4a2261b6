import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { profileOf, type RankRow } from "./rankValue";

/** Base of the rows of all boards, whose layouts begin with `rankRowStart`; each chooses its ground and adds its value. */
export abstract class BoardRow extends ListItem {
  @BindView(SpriteExtends) protected bgSp!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(PlayerHead) private headImg!: PlayerHead;
  @BindView(Label) protected lblName!: Label;

  /** Shows who holds a place; a legion has no head. */
  protected showHolder(row: Pick<RankRow, "rankOrder" | "name" | "uid" | "avatar">) {
    this.place.show(row.rankOrder);
    this.headImg.node.active = row.uid !== undefined;
    this.headImg.updateData(row.avatar ?? "", profileOf(row));
    this.lblName.text = row.name;
  }
}
