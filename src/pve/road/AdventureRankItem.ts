/*
 * Fills one row of the chapter road's race from a board entry. Place, name and head come straight
 * from the entry, while stage and title are looked up by `levelId` and `lordLv`. Each call writes
 * all the labels, with "" where a table has no row, so a reused row keeps no text of the entry
 * before.
 */
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { lordRow } from "@/home/lord/lordRank";
import { isSelf } from "@/home/player/isSelf";
import type { RoadRankRow } from "@/pvp/protocol";
import { PvePto } from "./PvePto";

/** A place in the race along the chapter road. */
export class AdventureRankItem extends ListItem {
  @BindView(SpriteExtends) private imgBg!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(PlayerHead) private imgAvatar!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblProgress!: Label;

  /** Shows a row of the board. */
  updateData({ rankOrder, levelId, lordLv, name, avatar, uid }: RoadRankRow) {
    const stage = PvePto.getPassTable(levelId);
    const isOwn = isSelf(uid);
    // The player's own row stands out by its background.
    this.imgBg.loadSpriteFrame(isOwn ? "bg_adventure_02" : "bg_adventure_01", UrlConfig.ADVENTURE_RANK);
    this.place.show(rankOrder);
    this.imgAvatar.updateData(avatar, uid);
    this.lblName.text = name;
    this.lblTitle.text = lordRow(lordLv)?.name ?? "";
    // A stage with `cid` 3 and `lid` 5 reads `3~5`.
    this.lblProgress.text = stage ? `${stage.cid}~${stage.lid}` : "";
  }
}
