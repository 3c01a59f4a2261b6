/*
 * Lays out the popup with the rewards of a quick challenge: the pass as its head, a line on what
 * was passed and a list with a row for a chapter, its rewards and its state.
 */
import { node, prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { PavilionFastRewardItem } from "@/military/pavilion/PavilionFastRewardItem";
import { PavilionFastRewardView } from "@/military/pavilion/PavilionFastRewardView";
import { passHead } from "./additions";

/**
 * Given to the row and its card, and as the width to the list, so the three stay equal.
 */
const size = { width: 642, height: 120 };

/**
 * The chapter's name begins at the left, and the state is centred on x = 240.
 */
const row = prefab(() =>
  node(
    "reward_item",
    size,
    use(PavilionFastRewardItem),
    card("card", size),
    text("lblChapter", "", { x: -290, anchorX: 0, size: 32, serif: true, color: onPaper.title }),
    rewardStrip("rewards", { x: -130, width: 290 }),
    text("lblState", "", { x: 240, size: 26, bold: true }),
  ),
);

/**
 * Rows follow at steps of 120 + 8 = 128, so the list's 590 shows four whole ones and part of a
 * fifth.
 */
export default prefab(() =>
  popupView(
    PavilionFastRewardView,
    "pavilion_fast_reward_view",
    "快速挑战奖励",
    { height: 1060 },
    paintedHead({ ...passHead, height: 284 }),
    text("lblPassed", "", { y: 116, size: 28, bold: true, color: onPaper.title }),
    scrollList("list", { y: -210, width: size.width, height: 590, lineGap: 8, topGap: 8, tmpPrefab: row }),
  ),
);
