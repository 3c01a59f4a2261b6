import { actDialog, DIALOG_ROW, dialogList } from "@/activities/layouts/pages";
import { WeeklyActRankRewardItem } from "@/activities/rank/WeeklyActRankRewardItem";
import { WeeklyActRankRewardView } from "@/activities/rank/WeeklyActRankRewardView";
import { node, prefab, use } from "@/engine/layout";
import { rewardStrip } from "@/foundation/kit/items";
import { rankBadge } from "@/foundation/kit/marks";
import { badge, card } from "@/foundation/kit/panels";

const size = { width: DIALOG_ROW, height: 120 };

const row = prefab(() =>
  node(
    "rank_reward_item",
    size,
    use(WeeklyActRankRewardItem),
    card("card", size),
    rankBadge("badge", { x: -226 }),
    rewardStrip("rewards", { x: -110, width: 330 }),
    badge("current", "当前", { x: 224 }),
  ),
);

export default prefab(() =>
  actDialog(WeeklyActRankRewardView, "weekly_act_rank_reward_view", "排名奖励", {}, dialogList(row)),
);
