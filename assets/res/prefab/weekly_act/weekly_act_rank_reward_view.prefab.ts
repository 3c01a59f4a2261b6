/*
 * Builds the dialog that shows what each span of ranks wins. One bracket row, bound to the item
 * component, is the template from which the list is made.
 */
import { actDialog, dialogList } from "@/activities/layouts/pages";
import { WeeklyActRankRewardItem } from "@/activities/rank/WeeklyActRankRewardItem";
import { WeeklyActRankRewardView } from "@/activities/rank/WeeklyActRankRewardView";
import { prefab } from "@/engine/layout";
import { bracketRow } from "@/pvp/cells/bracketLayouts";

export default prefab(() =>
  actDialog(
    WeeklyActRankRewardView,
    "weekly_act_rank_reward_view",
    "排名奖励",
    {},
    dialogList(bracketRow(WeeklyActRankRewardItem)),
  ),
);
