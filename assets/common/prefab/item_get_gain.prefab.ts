import { node, prefab, use } from "@/engine/layout";
import { ItemGetGain } from "@/foundation/dialog/ItemGetGain";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { itemCell } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card, emptyState } from "@/foundation/kit/panels";
import { GainItem } from "@/foundation/widget/GainItem";

const way = prefab(() =>
  node(
    "gain_item",
    { width: 580, height: 100 },
    use(GainItem),
    image("bgIcon", "", { x: -236, width: 72, height: 72 }),
    text("vName", "", { x: -184, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 290 }),
    button("btnGo", "前往", { x: 206, width: 144, height: 72, kind: "jade" }),
    image("line", "rule", { y: -50, width: 560, height: 4 }),
  ),
);

export default prefab(() =>
  popupView(
    ItemGetGain,
    "item_get_gain",
    "获取途径",
    { width: 640, height: 760 },
    itemCell("item", { x: -214, y: 196 }),
    text("lblName", "", {
      x: -136,
      y: 236,
      anchorX: 0,
      size: 28,
      bold: true,
      color: onPaper.title,
      fit: 260,
    }),
    text("lblHeld", "", { x: 282, y: 236, anchorX: 1, size: 24, color: onPaper.minor }),
    text("lblDesc", "", {
      x: 73,
      y: 176,
      width: 418,
      height: 76,
      size: 22,
      wrap: 418,
      align: "left",
      color: onPaper.body,
    }),
    card("ground", { y: -116, width: 600, height: 460 }),
    scrollList("list", { y: -116, width: 580, height: 430, tmpPrefab: way }),
    emptyState("nodeEmpty", "暂无获取途径", { y: -116 }),
  ),
);
