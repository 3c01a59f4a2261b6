import { BindView } from "@/foundation/view/ViewDecorator";
import { RankChange } from "../cells/RankChange";
import { FightRecordItem } from "../FightRecordItem";
import type { MatchReport } from "../protocol";

/** One matched fight, and what it did to the player's rank. */
export class PvpMatchReportItem extends FightRecordItem {
  @BindView(RankChange) private change!: RankChange;

  /** Shows a report. */
  updateData(report: MatchReport) {
    this.showFight(report, report.ret === 0 ? undefined : report.ret === 1);
    this.change.show(report.rankChange);
  }
}
