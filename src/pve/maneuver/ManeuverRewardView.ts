/*
 * Shows the reward brackets of the duel ladder under two tabs, daily and weekly. Choosing a tab
 * reads its table and hands the brackets to the list, together with the player's present place if
 * it is known.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { BracketList } from "@/pvp/cells/BracketList";
import { bracketsByKey } from "@/pvp/cells/brackets";
import { Rank_Type } from "@/pvp/Rank_Type";
import { RankPto } from "@/pvp/rank/RankPto";
import type { ManeuverRewardRow } from "./rows";

/**
 * The index of a chosen tab picks its table here, so names and tables must stay paired.
 */
const TABS = [
  { name: "每日奖励", table: TableConfig.INFO_MANEUVER_DAILY_REWARD },
  { name: "每周奖励", table: TableConfig.INFO_MANEUVER_WEEKLY_REWARD },
];

/** What the places of the ladder bring each day and each week. */
export class ManeuverRewardView extends Popup {
  @BindView(List) private tabs!: List;
  @BindView(BracketList) private list!: BracketList;

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    fillTabs(this.tabs, TABS);
    whenChosen(this.tabs, (index) => {
      const brackets = bracketsByKey<ManeuverRewardRow>(TABS[index].table, ({ reward }) => reward);
      // While the ladder has not been fetched, the place is undefined and the brackets are shown
      // without it.
      this.list.show(brackets, RankPto.getRank(Rank_Type.MANEUVER)?.mine.rankOrder);
    });
    // Comes after the handler is set, so that this first choice can fill the list.
    this.tabs.selectedId = 0;
  }
}
