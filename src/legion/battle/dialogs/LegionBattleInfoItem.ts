/*
 * Fills a row with one member's score, challenges, wins and lost defences. The member brings only
 * a uid and counts; the person comes from the player map and the limits from the table row that
 * holds for every season.
 */
import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PersonLine } from "../../parts/PersonLine";
import { LegionBattlePto } from "../LegionBattlePto";
import { LegionBattleSeasonPto } from "../LegionBattleSeasonPto";
import type { BattleMember } from "../protocol";

/** One member's numbers in this turn. */
export class LegionBattleInfoItem extends ListItem {
  @BindView(PersonLine) private person!: PersonLine;
  @BindView(Label) private lblScore!: Label;
  @BindView(Label) private lblLeft!: Label;
  @BindView(Label) private lblAtkWin!: Label;
  @BindView(Label) private lblDefWin!: Label;
  @BindView(Label) private lblDefFail!: Label;

  /** Shows a member. */
  updateData(member: BattleMember) {
    // These are the limits, while the member's fields of the same names count what is used: a
    // limit of 5 and an atkCnt of 2 would read 3/5.
    const { atkCnt, defFailCnt } = LegionBattleSeasonPto.legionBattleMisc;
    this.person.show(LegionBattlePto.getPlayerByUid(member.uid));
    this.lblScore.text = `${member.score}%`;
    this.lblLeft.text = `${LegionBattlePto.challengesLeft(member)}/${atkCnt}`;
    this.lblAtkWin.text = String(member.atkWinCnt);
    this.lblDefWin.text = String(member.defWinCnt);
    this.lblDefFail.text = `${member.defFailCnt}/${defFailCnt}`;
  }
}
