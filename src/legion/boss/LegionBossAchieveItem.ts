/*
 * Draws one mission of the boss's damage list and sends the claim for it. The owner hands over
 * only an id; the mission behind it is looked up at each update and kept, so that a click acts on
 * the mission shown last. Its two flags, claimable and completed, decide what the row shows.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { onInk } from "@/foundation/kit/colors";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { MissionObj } from "@/home/missions/MissionObj";
import { MissionPto } from "@/home/missions/MissionPto";

/** A reward for so much damage. */
export class LegionBossAchieveItem extends ListItem {
  @BindView(Label) private lblProgress!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Button) private btnGet!: Button;
  @BindView() private getRed!: Node;
  @BindView() private canImg!: Node;
  @BindView() private noImg!: Node;
  @BindView() private taken!: Node;

  private mission: MissionObj | undefined;

  /** Shows the mission with this id. */
  updateDate(missionId: string) {
    const mission = MissionPto.getMissionObj(missionId);
    this.mission = mission;
    // An id without a mission leaves the old drawing in place, but the kept mission is already
    // cleared, so a click then claims nothing.
    if (!mission) return;
    const { isCanReceive, isCompleted } = mission;
    // A claimed mission counts as reached too, so its row doesn't fall back to the look of one
    // still out of reach.
    const isReached = isCanReceive || isCompleted;
    this.lblProgress.text = `(${getNumberSimplify(mission.getShowProgress())}/${getNumberSimplify(mission.getShowValue())})`;
    this.lblProgress.color = isCanReceive ? onInk.gain : "#ee623d";
    this.rewards.show(mission.getConfig().reward, isCompleted);
    NodeUtils.setGray(this.btnGet.node, !isReached);
    this.canImg.active = this.getRed.active = isReached;
    this.noImg.active = !isReached;
    this.btnGet.node.active = !isCompleted;
    this.taken.active = isCompleted;
  }

  override onClickHandler() {
    // The button can be clicked before the damage is reached, and then only the sound plays.
    if (this.mission?.isCanReceive) MissionPto.sendMissionComplete([this.mission]);
    playClick();
  }
}
