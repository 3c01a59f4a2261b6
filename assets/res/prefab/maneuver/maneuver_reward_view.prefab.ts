import { prefab } from "@/engine/layout";
import { popupView } from "@/foundation/kit/frames";
import { tabStrip } from "@/foundation/kit/lists";
import { bracketList } from "@/pve/common/layouts";
import { ManeuverRewardView } from "@/pve/maneuver/ManeuverRewardView";

export default prefab(() =>
  popupView(
    ManeuverRewardView,
    "maneuver_reward_view",
    "排行奖励",
    { height: 1080 },
    tabStrip("tabs", { y: 392, width: 646 }),
    bracketList("list", { y: -84, height: 852 }),
  ),
);
