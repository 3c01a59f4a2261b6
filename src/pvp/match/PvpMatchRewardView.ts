import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { placeText } from "../cells/rankValue";
import { MatchPto } from "../MatchPto";
import { Rank_Type } from "../Rank_Type";
import { TwoTabsView } from "../TwoTabsView";
import { PvpMatchRewardItem } from "./PvpMatchRewardItem";
import { bracketsOf, type RewardBracket } from "./rewardBrackets";

/** What each rank brings at the end of the day and of the season. */
export class PvpMatchRewardView extends TwoTabsView<RewardBracket> {
  @BindView(Label) private lblMyRank!: Label;

  protected readonly tabs = [{ picture: "txt_fuben_txt08" }, { picture: "txt_fuben_txt09" }];

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.lblMyRank.text = `我的排名：${placeText(MatchPto.rankNo, Rank_Type.MATCH)}`;
  }

  protected rowsOf(tab: number) {
    return bracketsOf(tab);
  }

  protected fill(node: Node, bracket: RewardBracket) {
    node.getComponent(PvpMatchRewardItem)?.updateData(bracket);
  }
}
