/*
 * Lays out a popup listing the rewards of the trial levels under a painted head. The list stamps
 * out a row with a level name, its rewards and a mark for its state. TrialRewardView is bound to
 * the popup and TrialRewardItem to the row.
 */
import { node, prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { itemRack } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card, stamp } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { TrialRewardItem } from "@/pve/trial/TrialRewardItem";
import { TrialRewardView } from "@/pve/trial/TrialRewardView";

const ROW = { width: 642, height: 120 };

/**
 * "taken" and "lblWaits" share x 232, so only one should show at a time. The name starts at -296
 * and is fitted to 140, ending at -156, which leaves 10 before the rewards at -146.
 */
const level = prefab(() =>
  node(
    "trial_reward_item",
    ROW,
    use(TrialRewardItem),
    card("card", ROW),
    text("lblName", "", { x: -296, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 140 }),
    itemRack("rewards", { x: -146, anchorX: 0 }),
    stamp("taken", "taken", { x: 232 }),
    text("lblWaits", "通关可得", { x: 232, size: 26, color: onPaper.minor }),
  ),
);

export default prefab(() =>
  popupView(
    TrialRewardView,
    "trial_reward_view",
    "试炼奖励",
    { height: 1080 },
    paintedHead({ picture: "res/ui/trial/drill_ground", foot: 760, height: 200 }),
    scrollList("list", { y: -142, width: ROW.width, height: 736, lineGap: 8, tmpPrefab: level }),
  ),
);
