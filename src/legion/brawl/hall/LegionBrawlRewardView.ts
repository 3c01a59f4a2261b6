/*
 * Lists the rewards of each bracket of places and lets the player claim his own. Choosing a tab
 * sets `ladder`, on which both the player's standing and the claim depend, and then fills the list
 * from the ladder's table. News of the player's record or rank redraws only the standing, so a
 * claim shows once the next record comes.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear, playClick, setUsable, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { placeText } from "@/pvp/cells/rankValue";
import { RewardState } from "../../LegionConst";
import { LegionBrawlPto } from "../LegionBrawlPto";
import { BrawlLadder } from "../rows";
import { LegionBrawlBoardsPto } from "./LegionBrawlBoardsPto";
import { LegionBrawlRewardItem, ladderRewards } from "./LegionBrawlRewardItem";

/**
 * In the order of the tabs, whose index `choose` uses here.
 */
const LADDERS = [
  {
    type: BrawlLadder.Person,
    name: "个 人",
    title: "个人奖励",
    dot: RedDotConfig.LEGION_BRAWL_REWARD_PERSON,
  },
  {
    type: BrawlLadder.Legion,
    name: "军 团",
    title: "军团奖励",
    dot: RedDotConfig.LEGION_BRAWL_REWARD_LEGION,
  },
];

/** What each place of the brawl brings, and the player's own reward to claim. */
export class LegionBrawlRewardView extends Popup {
  @BindView(List) private tabs!: List;
  @BindView(List) private list!: List;
  @BindView(Label) private lblRank!: Label;
  @BindView(Label) private lblScore!: Label;
  @BindView(Button) private btnGet!: Button;
  @BindView() private getRed!: Node;
  @BindView() private taken!: Node;

  /**
   * The ladder in view; it also tells the server which reward is claimed.
   */
  private ladder = BrawlLadder.Person;

  override onLoad() {
    super.onLoad();
    whenChosen(this.tabs, (index) => this.choose(index));
  }

  override onEnable() {
    hear(
      this,
      this.showOwn,
      EventConfig.LEGION_BRAWL_USER_INFO_UPDATE,
      EventConfig.LEGION_BRAWL_USER_RANK_UPDATE,
    );
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    fillTabs(this.tabs, LADDERS);
    this.tabs.selectedId = 0;
  }

  override onClickHandler() {
    playClick();
    LegionBrawlBoardsPto.rpc_server_legion_brawl_get_reward(this.ladder);
  }

  private choose(index: number) {
    const { type, title } = LADDERS[index];
    // Set before `showOwn`, which reads it to pick the player's or the legion's figures.
    this.ladder = type;
    this.bg.setTitle(title);
    this.showOwn();
    // Keys that are whole numbers come in ascending order, so the next key is where the next
    // bracket begins. With starts 1, 2 and 4, the row for 2 gets `nextId` 4 and covers places 2 to
    // 3, while the row for 4 gets −1 as the last.
    const starts = Object.keys(ladderRewards(type)).map(Number);
    fillList(this.list, LegionBrawlRewardItem, starts, (row, id, i) =>
      row.updateData({ id, nextId: starts[i + 1] ?? -1, type }),
    );
    this.list.scrollTo(0);
  }

  private showOwn() {
    const { lbu: user, lur: rank } = LegionBrawlPto;
    // The defaults stand in for a record or rank that has not come: score 0 and no reward. The
    // place has no default and goes to `placeText` as undefined.
    const [place, score = 0, state = RewardState.None] =
      this.ladder === BrawlLadder.Person
        ? [rank?.rankNo, user?.score, user?.ownerReward]
        : [rank?.legionRankNo, rank?.legionScore, user?.legionReward];
    this.lblRank.text = `我的排名：${placeText(place)}`;
    this.lblScore.text = `我的积分：${score}`;
    setUsable(this.btnGet, state === RewardState.Ready);
    // Read back from the button, so it must follow `setUsable`.
    this.getRed.active = this.btnGet.interactable;
    // Button and taken mark exclude each other: a claimed reward shows the mark, any other state
    // the button, which is usable only when the reward is ready.
    this.btnGet.node.active = state !== RewardState.Claimed;
    this.taken.active = state === RewardState.Claimed;
  }
}
