/*
 * Lays out the rank rewards: a painted head, tabs below it and a list of brackets.
 */
import { prefab } from "@/engine/layout";
import { popupView } from "@/foundation/kit/frames";
import { tabStrip } from "@/foundation/kit/lists";
import { HEAD_TABS, paintedHead, tabsBelow } from "@/foundation/kit/stages";
import { ManeuverRewardView } from "@/pve/maneuver/ManeuverRewardView";
import { bracketList } from "@/pvp/cells/bracketLayouts";
import { DRILL_GROUND } from "./pieces";

/**
 * The 250 must match in both places. Taking HEAD_TABS off the height and half of it off y moves
 * only the list's upper edge; the lower one stays at -162 - 378 = -540.
 */
export default prefab(() =>
  popupView(
    ManeuverRewardView,
    "maneuver_reward_view",
    "排行奖励",
    { height: 1140 },
    paintedHead({ ...DRILL_GROUND, height: 250 }),
    tabsBelow(250, tabStrip("tabs", { width: 480 })),
    bracketList("list", { y: -162 - HEAD_TABS / 2, height: 756 - HEAD_TABS }),
  ),
);
