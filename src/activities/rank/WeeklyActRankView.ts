/*
 * Shows a weekly activity's board with the player's own line, and lets the player claim the
 * place's reward. `initView` only asks for the board; the rank event then brings it to
 * `updateInfo`, which fills the rows and starts a timer for the claim button. `WeeklyActPto`
 * decides whether the button shows and whether the reward has been taken, so the view keeps no
 * claim state.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { fillList, followDot, hear, openView, playClick, showTips } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RankPto } from "@/pvp/rank/RankPto";
import { WeeklyActDialog } from "../weekly/WeeklyActDialog";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { type ActParams, weeklyActs } from "../weekly/weeklyActs";
import { WeeklyActRankItem } from "./WeeklyActRankItem";

/** The board of a weekly activity; once its game has stopped, a player on it claims the reward here. */
export class WeeklyActRankView extends WeeklyActDialog {
  @BindView(WeeklyActRankItem) private curMineItem!: WeeklyActRankItem;
  @BindView(Button) private btnGet!: Button;
  @BindView(Button) private btnReward!: Button;
  @BindView() private nodeEmpty!: Node;
  @BindView() private red!: Node;

  override onEnable() {
    const { TREA_HUNT_INFO_UPDATE, WAR_SIMULATE_INFO_UPDATE, MILLION_FORGE_INFO_UPDATE } = EventConfig;
    // Listens to the info events of three activities, as one dialog serves them all; `updateBtn`
    // reads only the state of its own `actId`.
    hear(this, this.updateBtn, TREA_HUNT_INFO_UPDATE, WAR_SIMULATE_INFO_UPDATE, MILLION_FORGE_INFO_UPDATE);
    hear(this, this.updateInfo, EventConfig.UPDATE_RANK_INFO);
  }

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    const { rank } = weeklyActs[params.actId];
    // An activity without a board gets no red dot and sends no request.
    if (!rank) return;
    followDot(this, rank.dot, this.red);
    this.keepFresh(() => RankPto.rpc_server_fetch_rank_info(rank.type), EventConfig.FORCE_UPDATE);
  }

  override onClickHandler(button: Button) {
    const { actId } = this;
    playClick();
    // Buttons are told apart by exclusion: whatever is not `btnReward` counts as a claim. A reward
    // already drawn gives a tip instead of a second request.
    if (button === this.btnReward) openView(ViewConfig.WEEKLY_ACT_RANK_REWARD, { actId });
    else if (WeeklyActPto.getDrawed(actId) === 1) showTips("已经领取");
    else WeeklyActPto.drawRankReward(actId);
  }

  private updateInfo() {
    const { actId, curMineItem } = this;
    const type = WeeklyActPto.getRankType(actId);
    const rank = type && RankPto.getRank(type);
    // Until the board is known, the rows, the own line and the timer are left untouched.
    if (!rank) return;
    fillList(
      this.list,
      WeeklyActRankItem,
      knownBy(rank.board, "uid"),
      (row, place) => row.updateData(place, actId),
      this.nodeEmpty,
    );
    // The own line is switched on here, once there is a place to fill it with.
    curMineItem.node.active = true;
    curMineItem.updateMine(rank.mine, actId);
    this.updateBtn();
    // The game may stop while the player looks on.
    this.unschedule(this.updateBtn);
    // Asks again every second. Since `updateInfo` runs on each rank event, the old timer is
    // dropped first so that only one is running.
    this.schedule(this.updateBtn, 1);
  }

  /**
   * Kept as an arrow field so that `unschedule` finds the very function that was scheduled. A
   * claimed reward greys the button, while `hasRankReward` alone decides whether it is visible.
   */
  private readonly updateBtn = () => {
    this.btnGet.node.active = WeeklyActPto.hasRankReward(this.actId);
    NodeUtils.setGray(this.btnGet.node, WeeklyActPto.getDrawed(this.actId) === 1);
  };
}

/**
 * Ties the view's key to its class for the type checker.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WEEKLY_ACT_RANK: WeeklyActRankView;
  }
}
