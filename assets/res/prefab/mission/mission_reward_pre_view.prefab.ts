/*
 * Lays out the popup that shows what a score box holds: a strip of rewards and a line of words
 * under it, which starts empty.
 */
import { prefab } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { rewardStrip } from "@/foundation/kit/items";
import { headedPopup } from "@/foundation/kit/stages";
import { MissionRewardPreView } from "@/home/missions/MissionRewardPreView";

/**
 * With anchorX 0.5 the strip is held by its middle.
 */
export default prefab(() =>
  headedPopup(
    MissionRewardPreView,
    "mission_reward_pre_view",
    "宝箱奖励",
    { width: 640, height: 380, head: { picture: "res/ui/head/store", height: 160 } },
    rewardStrip("rewards", { y: -20, width: 560, size: 116, gap: 16, anchorX: 0.5 }),
    text("lblTips", "", { y: -122, size: 26, color: onPaper.body }),
  ),
);
