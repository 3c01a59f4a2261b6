import { prefab } from "@/engine/layout";
import { popupView } from "@/foundation/kit/frames";
import { paintedHead } from "@/foundation/kit/stages";
import { YiZhuAwardView } from "@/pve/crusade/YiZhuAwardView";
import { bracketList } from "@/pvp/cells/bracketLayouts";
import { boardTabs, crusade } from "./pieces";

export default prefab(() =>
  popupView(
    YiZhuAwardView,
    "yizhu_award_view",
    "排行奖励",
    { height: 1080 },
    paintedHead({ picture: crusade("steppe"), foot: 720, height: 200 }, boardTabs({ y: 44 })),
    bracketList("list", { y: -142, height: 736 }),
  ),
);
