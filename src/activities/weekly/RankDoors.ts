import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { followDot, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { ACT_Id } from "../ACT_Id";
import { type ActParams, weeklyActs } from "./weeklyActs";

/** The round buttons of a ranked activity that lead to its board, its rank rewards and, if it has any, its missions. */
export class RankDoors extends BaseComponent {
  @BindView(Button) private btnRank!: Button;
  @BindView(Button) private btnReward!: Button;
  @BindView(Button) private btnMission!: Button;
  @BindView() private redRank!: Node;
  @BindView() private redMission!: Node;

  private params: ActParams | undefined;

  /** Serves this activity; without the dot of its missions there is no way to them. */
  show(actId: ACT_Id, missionDot?: string) {
    const { rank } = weeklyActs[actId];
    this.params = { actId };
    this.btnMission.node.active = missionDot !== undefined;
    if (rank) followDot(this, rank.dot, this.redRank);
    if (missionDot) followDot(this, missionDot, this.redMission);
  }

  override onClickHandler(button: Button) {
    const { params } = this;
    playClick();
    if (!params) return;
    if (button === this.btnRank) openView(ViewConfig.WEEKLY_ACT_RANK, params);
    else if (button === this.btnReward) openView(ViewConfig.WEEKLY_ACT_RANK_REWARD, params);
    else openView(ViewConfig.WEEKLY_ACT_MISSION, params);
  }
}
