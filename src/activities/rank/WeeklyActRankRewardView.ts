import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/CommonPopupBg1";
import { RankPto } from "@/pvp/RankPto";
import type { ACT_Id } from "../ACT_Id";
import { ActPage } from "../common/ActPage";
import { weeklyAct } from "../common/acts";
import { fillList } from "../common/screens";
import type { RankRewardRow } from "../weekly/rows";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import type { ActParams } from "../weekly/weeklyActs";
import { type RankTier, WeeklyActRankRewardItem } from "./WeeklyActRankRewardItem";

/** What the places on a weekly activity's board bring. */
export class WeeklyActRankRewardView extends ActPage {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    const act = weeklyAct(params.actId);
    const type = WeeklyActPto.getRankType(params.actId);
    const own = (type && RankPto.getRank(type)?.mine.rankOrder) || -1;
    act.closeAtEnd(this);
    this.head.show(act);
    this.bg.setCloseCallBack(this.closeView, this);
    fillList(this.list, tiersOf(params.actId), (row, tier) =>
      row.getComponent(WeeklyActRankRewardItem)?.updateData(tier, own),
    );
  }
}

function tiersOf(actId: ACT_Id): RankTier[] {
  const rows = Object.entries(
    TableManager.Instance.getWholeTable<RankRewardRow>(TableConfig.INFO_WEEKLY_ACT_RANK_REWARD) ?? {},
  );
  return rows.map(([first, row], i) => ({
    first: Number(first),
    last: rows[i + 1] ? Number(rows[i + 1][0]) - 1 : Number.POSITIVE_INFINITY,
    rewards: (row[`actRankRwrd_${actId}`] ?? []).flatMap((reward) => rewardsToArray(reward)),
  }));
}
