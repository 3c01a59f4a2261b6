import { node, prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { withEdges } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { ownPlate, rankBadge } from "@/foundation/kit/marks";
import { badge, card } from "@/foundation/kit/panels";
import { PvpMatchRewardItem } from "@/pvp/match/PvpMatchRewardItem";
import { PvpMatchRewardView } from "@/pvp/match/PvpMatchRewardView";
import { ROW_WIDTH, twoTabsView } from "@/pvp/recordLayouts";
import { arenaHead } from "./arenaHead";

const size = { width: ROW_WIDTH, height: 120 };

const row = prefab(() =>
  node(
    "reward_item",
    size,
    use(PvpMatchRewardItem),
    card("card", size),
    rankBadge("place", { x: -232 }),
    badge("imgSelf", "当前", { x: -156, kind: "jade" }),
    rewardStrip("rewards", { x: ROW_WIDTH / 2 - 35, anchorX: 1, width: 360 }),
  ),
);

export default prefab(() =>
  twoTabsView(
    PvpMatchRewardView,
    "pvp_match_reward_view",
    { caption: "排名奖励", scene: arenaHead, row, foot: 92 },
    withEdges(ownPlate("ownLine", {}, text("lblMyRank", "", { size: 30, bold: true, color: onInk.title })), {
      bottom: 12,
    }),
  ),
);
