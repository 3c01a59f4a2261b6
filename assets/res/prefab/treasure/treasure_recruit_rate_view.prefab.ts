/*
 * Lays out a popup with a scrolling list of odds. A template row shows a name, a rate and a strip
 * of rewards, and unlike other list rows it has no component of its own here.
 */
import { prefab } from "@/engine/layout";
import { TreasureRecruitRateView } from "@/equipment/appraisal/TreasureRecruitRateView";
import { text } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { inkPanel } from "@/foundation/kit/panels";

const ROW = { width: 642, height: 172 };

/**
 * The name is anchored at its left end and the rate at its right end, so both grow towards the
 * middle and keep their margins.
 */
const odds = prefab(() =>
  inkPanel(
    "odds",
    ROW,
    text("lblName", "", { x: -298, y: 52, anchorX: 0, size: 28, serif: true }),
    text("lblRate", "", { x: 298, y: 52, anchorX: 1, size: 28, bold: true }),
    rewardStrip("fragments", { x: -300, y: -20, width: 600, size: 84, gap: 8 }),
  ),
);

/**
 * Five rows with their gaps take 5 * 172 + 4 * 8 = 892 of the list's 896.
 */
export default prefab(() =>
  popupView(
    TreasureRecruitRateView,
    "treasure_recruit_rate_view",
    "鉴定概率",
    { height: 1050 },
    scrollList("list", { y: -40, width: ROW.width, height: 896, lineGap: 8, tmpPrefab: odds }),
  ),
);
