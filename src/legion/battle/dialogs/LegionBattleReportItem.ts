/*
 * Draws one row of the challenge list from a single battle report. The star count alone decides
 * both the lit shields and which side gets the winning seal, so the two cannot disagree. Both
 * sides go through showSide, which joins the player's profile from LegionBattlePto with the force
 * stored in the report.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { getTimeDesc, TimeType } from "@/foundation/text/DurationText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PersonLine } from "../../parts/PersonLine";
import { LegionBattlePto } from "../LegionBattlePto";
import type { BattleReport } from "../protocol";

/** Shields that win a challenge. */
const ALL_SHIELDS = 3;

/** One challenge: attacker, shields taken, defender. */
export class LegionBattleReportItem extends ListItem {
  @BindView(PersonLine) private attacker!: PersonLine;
  @BindView(PersonLine) private defender!: PersonLine;
  @BindView(SpriteExtends) private imgAttacker!: SpriteExtends;
  @BindView(SpriteExtends) private imgDefender!: SpriteExtends;
  @BindView() private shields!: Node;
  @BindView(Label) private lblTime!: Label;

  /** Shows a challenge. */
  updateData({ atker, defer, atkForce, defForce, star, fightTime }: BattleReport) {
    this.lblTime.text = getTimeDesc(ServerTime.now() - fightTime, TimeType.TIME_6);
    // Child i is lit while star > i, so with star 2 children 0 and 1 show and child 2 is hidden.
    this.shields.children.forEach((shield, i) => {
      shield.active = star > i;
    });
    // The two conditions are complements, so exactly one side gets the winning seal: star 3 is the
    // attacker's win, star 2 the defender's.
    showSide(this.attacker, this.imgAttacker, atker, atkForce, star >= ALL_SHIELDS);
    showSide(this.defender, this.imgDefender, defer, defForce, star < ALL_SHIELDS);
  }
}

function showSide(line: PersonLine, seal: SpriteExtends, uid: number, force: number[], hasWon: boolean) {
  // The order of the spread matters: the placeholder name and empty avatar come first and stay
  // only where no profile is found, since spreading undefined adds nothing. The report's force
  // comes last and so replaces the one in the profile.
  line.show({ uid, name: "已离开", avatar: "", ...LegionBattlePto.getPlayerByUid(uid), force });
  seal.loadSpriteFrame(hasWon ? "img_log_win01" : "img_log_lose02", UrlConfig.COMMON_ATLAS);
}
