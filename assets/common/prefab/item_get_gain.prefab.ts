/*
 * Builds the popup listing ways to obtain an item, with the item on a stage above and a scrolling
 * list below.
 */
import { node, prefab, use } from "@/engine/layout";
import { ItemGetGain } from "@/foundation/dialog/ItemGetGain";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { card, emptyState } from "@/foundation/kit/panels";
import { itemStage } from "@/foundation/kit/stages";
import { GainItem } from "@/foundation/widget/items/GainItem";

/**
 * The name starts at −184 and is fitted into 290, so it ends by 106, clear of the button at 134.
 * The rule lies on the row's lower edge.
 */
const way = prefab(() =>
  node(
    "gain_item",
    { width: 570, height: 100 },
    use(GainItem),
    image("bgIcon", "", { x: -236, width: 72, height: 72 }),
    text("vName", "", { x: -184, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 290 }),
    button("btnGo", "前往", { x: 206, width: 144, height: 72, kind: "jade" }),
    image("line", "rule", { y: -50, width: 560, height: 4 }),
  ),
);

/**
 * Card and list share their centre; the card is 20 wider and 24 higher, which leaves a margin
 * around the rows.
 */
export default prefab(() =>
  popupView(
    ItemGetGain,
    "item_get_gain",
    "获取途径",
    { width: 640, height: 760 },
    itemStage(640, text("lblHeld", "", { x: 290, y: 142, anchorX: 1, color: onInk.minor })),
    card("ground", { y: -126, width: 590, height: 448 }),
    scrollList("list", { y: -126, width: 570, height: 424, tmpPrefab: way }),
    emptyState("nodeEmpty", "暂无获取途径", { y: -116 }),
  ),
);
