import { Label } from "@/engine/components/Label";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { BasicPto } from "@/home/player/BasicPto";
import type { InvadeRankRow } from "@/pvp/protocol";

/** A place on the board of the invasion. */
export class RankAlienInvadeItem extends ListItem {
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(PlayerHead) private headImg!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLevel!: Label;
  @BindView(Label) private lblDamage!: Label;

  /** Shows a row of the board. */
  updateData({ rankOrder, uid, name, avatar, grade, totalDamage }: InvadeRankRow, highlighted = false) {
    const plain = uid === BasicPto.playerInfo?.uid ? "card_own" : "card";
    this.bgSp.loadSpriteFrame(highlighted ? "card_chosen" : plain, KIT);
    this.place.show(rankOrder);
    this.headImg.updateData(avatar, uid);
    this.lblName.text = name;
    this.lblLevel.text = `#${grade}`;
    this.lblDamage.text = getNumberSimplify(totalDamage);
  }
}
