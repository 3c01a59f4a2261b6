import { Label } from "@/engine/components/Label";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { isSelf } from "@/home/player/isSelf";
import { BoardRow } from "@/pvp/cells/BoardRow";
import type { ActRankRow } from "@/pvp/protocol";
import type { ACT_Id } from "../ACT_Id";
import { weeklyActs } from "../weekly/weeklyActs";

/** Grounds of the own line below the board, of the player's row in it, and of all others. */
const PLATES = { mine: "frame_blcb_plate01", own: "frame_blcb_plate02", other: "frame_blcb_plate05" };

/** A place on the board of a weekly activity. */
export class WeeklyActRankItem extends BoardRow {
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblProgress!: Label;

  /** Shows a place on this activity's board. */
  updateData(row: ActRankRow, actId: ACT_Id, isMine = false) {
    const plate = isMine ? PLATES.mine : isSelf(row.uid) ? PLATES.own : PLATES.other;
    this.bgSp.loadSpriteFrame(plate, UrlConfig.ACTIVITY_EXT_ATLAS);
    this.showHolder(row);
    this.lblLv.text = `#${row.grade}`;
    this.lblProgress.text = `${row.actVal}${weeklyActs[actId].rank?.unit}`;
  }

  /** Fills the player's own line below the board. */
  updateMine(row: ActRankRow, actId: ACT_Id) {
    this.updateData(row, actId, true);
  }
}
