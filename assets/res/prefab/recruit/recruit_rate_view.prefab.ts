/*
 * Builds the popup of RecruitRateView that shows the chances of a draw: a scrolling list whose
 * rows hold a name, a bar and a rate, with a hint below.
 */
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { scrollList } from "@/foundation/kit/lists";
import { fittedPopup } from "@/foundation/kit/stages";
import { RecruitActRateItem } from "@/generals/recruit/RecruitActRateItem";
import { RecruitRateView } from "@/generals/recruit/RecruitRateView";

/**
 * Sizes the row, its plate and the list's width together. The texts start 262 from the middle, 28
 * inside the edge of 290.
 */
const ROW = { width: 580, height: 96 };

const odds = prefab(() =>
  node(
    "recruit_act_rate_item",
    ROW,
    use(RecruitActRateItem),
    image("plate", "plate_1", ROW),
    text("lblName", "", { x: -262, anchorX: 0, size: 30, serif: true, outline: 5 }),
    progressBar("bar", { x: 14, width: 250, height: 18 }),
    text("lblRate", "", { x: 262, anchorX: 1, size: 28, bold: true, outline: 5 }),
  ),
);

/**
 * Three rows need 3 * 96 + 2 * 10 = 308, a little more than the list's 300, so from the third row
 * on it has to scroll.
 */
export default prefab(() =>
  fittedPopup(
    RecruitRateView,
    "recruit_rate_view",
    "概率",
    { width: 640, gap: 6 },
    scrollList("list", { width: ROW.width, height: 300, lineGap: 10, fade: false, tmpPrefab: odds }),
    text("lblHint", "每次抽取时，各品质出现的概率", { size: 24, color: onPaper.minor }),
  ),
);
