/*
 * Draws one fought duel: the rival, the result, the change of score, its age and, where allowed, a
 * paid revenge. RivalItem remembers what the click must send.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ManeuverPto } from "./ManeuverPto";
import { DuelEnd, type ManeuverReport } from "./protocol";
import { RivalItem } from "./RivalItem";

/** A duel that has been fought; a lost one may be avenged once. */
export class ManeuverReportItem extends RivalItem {
  @BindView(SpriteExtends) private imgResult!: SpriteExtends;
  @BindView(Label) private lblResult!: Label;
  @BindView(Label) private lblScore!: Label;
  @BindView(Label) private lblTime!: Label;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView(Button) private btnRevenge!: Button;

  /** Shows a report; the price of the revenge follows the player's tickets by itself. */
  updateData(report: ManeuverReport) {
    const { winFlag, isRevenge, scoreDelta, createTs, repId } = report;
    const isWon = winFlag === DuelEnd.WON;
    // Tested against LOST and not as the opposite of isWon: any other result looks like a defeat
    // but offers no revenge.
    const mayAvenge = winFlag === DuelEnd.LOST && !isRevenge;
    // The report's id turns the click into a revenge: for uid 7 and report 3 the request is 7, 1,
    // 3.
    this.showRival(report, repId);
    this.imgResult.loadSpriteFrame(isWon ? "bg_Practicing_03" : "bg_Practicing_02", UrlConfig.PRACTICING);
    this.lblResult.text = isWon ? "胜利" : "失败";
    // A change of 0 leaves the label blank.
    this.lblScore.text = scoreDelta ? `积分${scoreDelta}` : "";
    for (const label of [this.lblResult, this.lblScore]) label.color = isWon ? "#AD3825" : "#62696C";
    // The age of the duel, worked out when the row is filled; it does not count on by itself.
    this.lblTime.text = TimeUtils.CD2StrNoSec(ServerTime.now() - createTs);
    // Button and price are switched both ways, so a row filled again with another report keeps
    // nothing of the former one.
    this.btnRevenge.node.active = mayAvenge;
    this.cost.node.active = mayAvenge;
    if (mayAvenge) this.cost.show(ManeuverPto.misc.itemId, 1);
  }
}
