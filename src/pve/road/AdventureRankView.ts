/*
 * Shows the chapter road's race in a popup with two tabs, the board and the rewards, and a
 * countdown. A chosen tab or new rank info for this board runs `refresh`, which shows one page and
 * hides the other. The end of the race comes from `PveAdventureRankPto` with an event of its own
 * and touches only the countdown.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear, playClick, showRules, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { BracketList } from "@/pvp/cells/BracketList";
import { bracketsOf } from "@/pvp/cells/brackets";
import { RankBoard } from "@/pvp/cells/RankBoard";
import { Rank_Type } from "@/pvp/Rank_Type";
import { RankPto } from "@/pvp/rank/RankPto";
import { AdventureRankItem } from "./AdventureRankItem";
import { PveAdventureRankPto } from "./PveAdventureRankPto";
import type { RaceRewardRow } from "./rows";

/**
 * The one board this view deals with: it is requested, read and compared by this type.
 */
const BOARD = Rank_Type.PVE_ADVENTURE;
/**
 * The order counts: `refresh` takes index 1 for the rewards.
 */
const TABS = [{ name: "排行" }, { name: "奖励" }];

/** The race along the chapter road: who leads, what the places bring, and how long it lasts. */
export class AdventureRankView extends Popup {
  @BindView(RankBoard) private board!: RankBoard;
  @BindView() private rewardPage!: Node;
  @BindView(BracketList) private rewardList!: BracketList;
  @BindView(List) private tabs!: List;
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;
  @BindView(Button) private btnTips!: Button;

  override onEnable() {
    hear(this, this.onRank, EventConfig.UPDATE_RANK_INFO);
    hear(this, this.showTime, EventConfig.PVE_ADVENTURE_RANK);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.board.setHeadings("玩家", "进度");
    this.keepFresh(() => RankPto.rpc_server_fetch_rank_info(BOARD), EventConfig.PASS_UPDATE);
    fillTabs(this.tabs, TABS);
    // Set before the first tab is selected, so that this selection can already run `refresh`; the
    // other way round the first page might stay unfilled until rank info arrives.
    whenChosen(this.tabs, () => this.refresh());
    this.tabs.selectedId = 0;
    this.showTime();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnTips) showRules(TextConfig.PVE_ADVENTURE_RANK);
  }

  private showTime() {
    this.lblTime.countTo(PveAdventureRankPto.endTime);
  }

  /**
   * The event carries a board's type, and those of other boards are passed over.
   */
  private onRank(type: Rank_Type) {
    if (type === BOARD) this.refresh();
  }

  private refresh() {
    // May be missing at first. The board's page is then switched on but left unfilled, and
    // `onRank` fills it later.
    const rank = RankPto.getRank(BOARD);
    const showsRewards = this.tabs.selectedId === 1;
    this.board.node.active = !showsRewards;
    this.rewardPage.active = showsRewards;
    if (showsRewards) {
      const brackets = bracketsOf<RaceRewardRow>(TableConfig.INFO_PVE_ADVENTURE_REWARD, ({ scope }) => scope);
      // The brackets come from a table, so they show even without rank info; the player's own
      // place is then undefined.
      this.rewardList.show(brackets, rank?.mine.rankOrder);
    } else if (rank)
      this.board.show(rank, BOARD, (node, row) => node.getComponent(AdventureRankItem)?.updateData(row));
  }
}
