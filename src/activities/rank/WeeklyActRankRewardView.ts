import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { wholeTable } from "@/foundation/service/tables";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { fillList, hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import type { Bracket } from "@/pvp/cells/brackets";
import { RankPto } from "@/pvp/RankPto";
import { ACT_Id } from "../ACT_Id";
import { ActPage } from "../common/ActPage";
import { weeklyAct } from "../common/acts";
import type { RankRewardRow } from "../weekly/rows";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import type { ActParams } from "../weekly/weeklyActs";
import { WeeklyActRankRewardItem } from "./WeeklyActRankRewardItem";

/** What the places on a weekly activity's board bring. */
export class WeeklyActRankRewardView extends ActPage {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;

  private actId = ACT_Id.TREA_HUNT;

  override onEnable() {
    hear(this, this.updateList, EventConfig.UPDATE_RANK_INFO);
  }

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    const act = weeklyAct(params.actId);
    const type = WeeklyActPto.getRankType(params.actId);
    this.actId = params.actId;
    act.closeAtEnd(this);
    this.head.show(act);
    this.bg.setCloseCallBack(this.closeView, this);
    this.updateList();
    // The player's picks have moved the own place since the board was fetched.
    if (type) RankPto.rpc_server_fetch_rank_info(type);
  }

  private updateList() {
    const type = WeeklyActPto.getRankType(this.actId);
    const own = (type && RankPto.getRank(type)?.mine.rankOrder) || -1;
    fillList(this.list, WeeklyActRankRewardItem, tiersOf(this.actId), (row, tier) =>
      row.updateData(tier, own),
    );
  }
}

function tiersOf(actId: ACT_Id): Bracket[] {
  const rows = Object.entries(wholeTable<RankRewardRow>(TableConfig.INFO_WEEKLY_ACT_RANK_REWARD));
  return rows.map(([first, row], i) => ({
    first: Number(first),
    last: rows[i + 1] ? Number(rows[i + 1][0]) - 1 : Number.POSITIVE_INFINITY,
    rewards: (row[`actRankRwrd_${actId}`] ?? []).flatMap((reward) => rewardsToArray(reward)),
  }));
}
