/*
 * Joins two parts that are drawn apart: the mission list from MissionPto, and the activity score
 * with its reward boxes from LegionActivityPto. Each part has its own draw method and its own
 * events, and initView draws both once with what is known by then. A claim starts in
 * LegionMissionRewardBox and not here; this view only redraws the track when the activity events
 * come.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, follow, followDot, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ScoreTrack } from "@/foundation/widget/items/ScoreTrack";
import { List } from "@/foundation/widget/list/List";
import { leadOn } from "@/home/missions/cells/leadOn";
import { Mission_Type } from "@/home/missions/MissionConst";
import { MissionPto } from "@/home/missions/MissionPto";
import { LegionActivityPto } from "./LegionActivityPto";
import { LegionMissionItem } from "./LegionMissionItem";
import { LegionMissionRewardBox } from "./LegionMissionRewardBox";

/** The legion's missions, the rewards of its activity, and the way to its gift. */
export class LegionMissionView extends Popup {
  @BindView(Label) private lblActive!: Label;
  @BindView(ScoreTrack) private track!: ScoreTrack;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(Button) protected btnGift!: Button;
  @BindView() private giftRed!: Node;

  override onLoad() {
    super.onLoad();
    // Ties giftRed to the same dot that LegionGiftView follows, so the hint here and the one
    // beside the purchase change together.
    followDot(this, RedDotConfig.LEGION_MISSION_GIFT, this.giftRed);
  }

  override onEnable() {
    leadOn(this, this.list);
    const { MISSION_UPDATE, MISSION_UPDATE_PROGRESS, MISSION_COMPLETE } = EventConfig;
    // Mission events redraw the list alone, so progress in a mission does not rebuild the reward
    // track.
    follow(this, this.showMissions, MISSION_UPDATE, MISSION_UPDATE_PROGRESS, MISSION_COMPLETE);
    follow(
      this,
      this.showActivity,
      EventConfig.LEGION_ACTIVE_INFO_UPDATE,
      EventConfig.LEGION_ACTIVE_REWARD_UPDATE,
      // A higher level brings better rewards.
      EventConfig.PLAYER_GRADE_UP,
    );
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // The request does not hold up the two draws below. They show what is already known, and a
    // later LEGION_ACTIVE_INFO_UPDATE brings the new score onto the screen.
    this.keepFresh(() => LegionActivityPto.rpc_server_legion_active_info());
    this.showMissions();
    this.showActivity();
  }

  override onClickHandler() {
    playClick();
    openView(ViewConfig.LEGION_GIFT);
  }

  private showMissions() {
    // The sort reorders the very array that getMissionList returned, and the rows are filled in
    // that order. A row gets only the mission's id and has to find the rest by it.
    const missions = MissionPto.getMissionList(Mission_Type.LEGION_TASK).sort(MissionPto.doSort);
    fillList(this.list, LegionMissionItem, missions, (row, { id }) => row.updateData(id), this.nodeEmpty);
  }

  private showActivity() {
    const { active = 0, activeBoxes } = LegionActivityPto;
    this.lblActive.text = String(active);
    // The score is drawn as 0 until it is known. A cell that carries no LegionMissionRewardBox is
    // passed over without an error.
    this.track.show(active, activeBoxes, (cell, box) =>
      cell.getComponent(LegionMissionRewardBox)?.updateData(Mission_Type.LEGION_TASK, box),
    );
  }
}
