import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { dressCard } from "../parts/habits";
import type { BossRankRow } from "./protocol";

/** A member's damage to the boss. */
export class LegionBossRankItem extends ListItem {
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(PlayerHead) private headImg!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblDamage!: Label;

  /** Shows a row; the player's own stands out. */
  updateData({ rank, uid, avatar, name, grade, totalDamage }: BossRankRow, own = false) {
    dressCard(this.bgSp, own);
    this.place.show(rank);
    this.headImg.updateData(avatar, uid);
    this.lblName.text = name;
    this.lblLv.text = `#${grade}`;
    this.lblDamage.text = `累计伤害：${getNumberSimplify(totalDamage)}`;
  }
}
