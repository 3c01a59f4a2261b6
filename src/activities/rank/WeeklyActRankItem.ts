import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { RankBadge } from "@/foundation/widget/RankBadge";
import { BasicPto } from "@/home/player/BasicPto";
import type { ActRankRow } from "@/pvp/protocol";
import type { ACT_Id } from "../ACT_Id";
import { weeklyActs } from "../weekly/weeklyActs";

/** Grounds of the own line below the board, of the player's row in it, and of all others. */
const PLATES = { mine: "frame_blcb_plate01", own: "frame_blcb_plate02", other: "frame_blcb_plate05" };

/** A place on the board of a weekly activity. */
export class WeeklyActRankItem extends ListItem {
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(RankBadge) private badge!: RankBadge;
  @BindView(PlayerHead) private headImg!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblProgress!: Label;

  /** Shows a place on this activity's board. */
  updateData(row: ActRankRow, actId: ACT_Id, isMine = false) {
    const isOwn = row.uid === BasicPto.playerInfo?.uid;
    this.bgSp.loadSpriteFrame(
      PLATES[isMine ? "mine" : isOwn ? "own" : "other"],
      UrlConfig.ACTIVITY_EXT_ATLAS,
    );
    this.badge.show(row.rankOrder);
    this.headImg.updateData(row.avatar, row.uid);
    this.lblName.text = row.name;
    this.lblLv.text = `#${row.grade}`;
    this.lblProgress.text = `${row.actVal}${weeklyActs[actId].rank?.unit}`;
  }

  /** The same as the player's own line. */
  updateMine(row: ActRankRow, actId: ACT_Id) {
    this.updateData(row, actId, true);
  }
}
