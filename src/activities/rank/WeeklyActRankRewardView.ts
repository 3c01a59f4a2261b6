/*
 * Lists the reward tiers of a weekly activity's board and marks the one that holds the player's
 * place. The tiers come from a table, the place from `RankPto`. The dialog draws first with what
 * is known, then asks for the board, and the rank event draws it again.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { bracketsByKey } from "@/pvp/cells/brackets";
import { RankPto } from "@/pvp/rank/RankPto";
import type { RankRewardRow } from "../weekly/rows";
import { WeeklyActDialog } from "../weekly/WeeklyActDialog";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import type { ActParams } from "../weekly/weeklyActs";
import { WeeklyActRankRewardItem } from "./WeeklyActRankRewardItem";

/** What the places on a weekly activity's board bring. */
export class WeeklyActRankRewardView extends WeeklyActDialog {
  override onEnable() {
    hear(this, this.updateList, EventConfig.UPDATE_RANK_INFO);
  }

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    const type = WeeklyActPto.getRankType(params.actId);
    this.updateList();
    // The player's picks have moved the own place since the board was fetched.
    if (type) this.keepFresh(() => RankPto.rpc_server_fetch_rank_info(type));
  }

  private updateList() {
    const type = WeeklyActPto.getRankType(this.actId);
    // An activity without a board, a board not yet fetched and a place of 0 all become -1, which
    // lies in no tier that starts at 0 or above.
    const own = (type && RankPto.getRank(type)?.mine.rankOrder) || -1;
    // The activity's id picks the column: id 3 would read `actRankRwrd_3`.
    const tiers = bracketsByKey<RankRewardRow>(
      TableConfig.INFO_WEEKLY_ACT_RANK_REWARD,
      (row) => row[`actRankRwrd_${this.actId}`],
    );
    fillList(this.list, WeeklyActRankRewardItem, knownBy(tiers, "first"), (row, tier) =>
      row.updateData(tier, own),
    );
  }
}

/**
 * Merges the view's key and class into the config's type map; it adds nothing at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WEEKLY_ACT_RANK_REWARD: WeeklyActRankRewardView;
  }
}
