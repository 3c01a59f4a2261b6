/*
 * Builds the crusade's reward popup: the shared board head with its tabs, then a list of reward
 * brackets 608 high beneath them.
 */
import { prefab } from "@/engine/layout";
import { popupView } from "@/foundation/kit/frames";
import { YiZhuAwardView } from "@/pve/crusade/YiZhuAwardView";
import { bracketList } from "@/pvp/cells/bracketLayouts";
import { boardHead } from "./pieces";

export default prefab(() =>
  popupView(
    YiZhuAwardView,
    "yizhu_award_view",
    "排行奖励",
    { height: 1080 },
    ...boardHead(),
    bracketList("list", { y: -206, height: 608 }),
  ),
);
