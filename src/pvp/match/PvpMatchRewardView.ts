/*
 * Lists the reward brackets of the day or the season under two tabs, with the player's rank above
 * them. The rank comes from MatchPto and may be undefined at first; showRank runs at opening and
 * again on the events it follows, and redraws both the label and the rows.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { placeText } from "../cells/rankValue";
import { Rank_Type } from "../Rank_Type";
import { TwoTabsView } from "../TwoTabsView";
import { MatchPto } from "./MatchPto";
import { PvpMatchRewardItem } from "./PvpMatchRewardItem";
import { bracketsOf, type RewardBracket } from "./rewardBrackets";

/** What each rank brings at the end of the day and of the season. */
export class PvpMatchRewardView extends TwoTabsView<RewardBracket> {
  @BindView(Label) private lblMyRank!: Label;

  protected readonly tabs = [{ picture: "txt_fuben_txt08" }, { picture: "txt_fuben_txt09" }];

  override onEnable() {
    // Two events because the rows depend on two things: the rank decides which bracket is marked,
    // and the base camp's level scales some of the amounts.
    follow(this, this.showRank, EventConfig.UPATE_MATCH_FIGHT_LIST, EventConfig.BUILDING_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.showRank();
  }

  /** The list of challengers tells the rank, and may still be on its way. */
  private showRank() {
    const { rankNo } = MatchPto;
    this.lblMyRank.text = `我的排名：${rankNo === undefined ? "--" : placeText(rankNo, Rank_Type.MATCH)}`;
    // The rows read the rank and the camp level while being filled, so a new label alone would
    // leave the old bracket marked.
    this.updateRows();
  }

  protected rowsOf(tab: number) {
    // The tab's index doubles as the bracket type: 0 for the daily turn, 1 for the season. The
    // order of the tabs must therefore match the tables in bracketsOf.
    return bracketsOf(tab);
  }

  protected fill(node: Node, bracket: RewardBracket) {
    node.getComponent(PvpMatchRewardItem)?.updateData(bracket);
  }
}
