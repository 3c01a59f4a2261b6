import { BindView } from "@/foundation/view/ViewDecorator";
import { Mission_Type } from "./MissionConst";
import { MissionPage } from "./MissionPage";
import { MissionPto } from "./MissionPto";
import { ScoreBar } from "./ScoreBar";

/** Missions of the day or the week, and the boxes that their activity score opens. */
export class MissionDailyTaskView extends MissionPage {
  @BindView(ScoreBar) private scoreBar!: ScoreBar;

  protected override kind = Mission_Type.DAILY_TASK;

  protected override refresh() {
    super.refresh();
    this.scoreBar.show(MissionPto.getInfos(this.kind));
  }
}
