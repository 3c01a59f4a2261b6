/*
 * Shows the duel ladder and opens the views for fighting, rewards, reports and rules. The ladder
 * is requested on opening and drawn from RankPto, first with what is held there and again when the
 * rank event comes. The two red dots do not depend on this view, as ManeuverPto lights them.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { followDot, hear, openView, playClick, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { RankBoard } from "@/pvp/cells/RankBoard";
import { Rank_Type } from "@/pvp/Rank_Type";
import { RankPto } from "@/pvp/rank/RankPto";

/** The ladder of the duels, and the ways to fight, to the reports and to the rewards. */
export class ManeuverView extends Popup {
  @BindView(RankBoard) private board!: RankBoard;
  @BindView(Button) private btnChallenge!: Button;
  @BindView(Button) private btnReward!: Button;
  @BindView(Button) private btnReport!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView() private fightRed!: Node;
  @BindView() private logRed!: Node;

  override onLoad() {
    super.onLoad();
    // Lit while the duels are unlocked, the player holds a ticket and the week's fights have not
    // ended.
    followDot(this, RedDotConfig.MANEUVER_FIGHT, this.fightRed);
    followDot(this, RedDotConfig.MANEUVER_LOG, this.logRed);
  }

  override onEnable() {
    hear(this, this.showBoard, EventConfig.UPDATE_RANK_INFO);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => RankPto.rpc_server_fetch_rank_info(Rank_Type.MANEUVER));
    // Passes its own type, since showBoard drops any other.
    this.showBoard(Rank_Type.MANEUVER);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnChallenge) openView(ViewConfig.MANEUVER_CHALLENGE);
    else if (button === this.btnReward) openView(ViewConfig.MANEUVER_REWARD);
    else if (button === this.btnReport) openView(ViewConfig.MANEUVER_REPORT);
    else if (button === this.btnTips) showRules(TextConfig.MANEUVER);
  }

  private showBoard(type: Rank_Type) {
    // Gives false for another board's event and nothing for a ladder not yet fetched; in both
    // cases the board keeps what it shows.
    const rank = type === Rank_Type.MANEUVER && RankPto.getRank(type);
    if (rank) this.board.show(rank, type);
  }
}
