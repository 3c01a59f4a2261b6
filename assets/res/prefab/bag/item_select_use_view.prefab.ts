/*
 * Lays out the dialog for choosing among the contents of an item: its head, a grid of choices with
 * their own counters, and at the bottom the chosen sum beside the button.
 */
import { RichText } from "@/engine/components/RichText";
import { node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { itemCell } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { ItemSelectUseRender } from "@/home/items/dialogs/ItemSelectUseRender";
import { ItemSelectUseView } from "@/home/items/dialogs/ItemSelectUseView";
import { itemHead } from "./itemHead";

/**
 * The count stands between the minus and plus buttons, whose inner edges lie at -37 and 37, so it
 * has 74 to itself.
 */
const choice = prefab(() =>
  node(
    "item_select_use_render",
    { width: 204, height: 236 },
    use(ItemSelectUseRender),
    image("card", "card", { width: 204, height: 236 }),
    itemCell("item", { y: 50, size: 100 }),
    text("lblName", "", { y: -22, size: 22, color: onPaper.body, fit: 180 }),
    pictureButton("btnSub", "minus_large", { x: -62, y: -76, width: 50, height: 50 }),
    text("lblCount", "0", { y: -78, size: 28, bold: true, color: onPaper.title }),
    pictureButton("btnAdd", "plus_large", { x: 62, y: -76, width: 50, height: 50 }),
  ),
);

/**
 * The popup names no width of its own, and the head gets 702 in place of its default 640. Three
 * choices fill a line, 3 * 204 + 2 * 14 = 640, and two lines need 6 + 236 + 12 + 236 = 490 of the
 * 500.
 */
export default prefab(() =>
  popupView(
    ItemSelectUseView,
    "item_select_use_view",
    "道具详情",
    { height: 940 },
    itemHead(702),
    scrollList("itemList", {
      y: -78,
      width: 640,
      height: 500,
      columnGap: 14,
      lineGap: 12,
      topGap: 6,
      wells: "paper",
      tmpPrefab: choice,
    }),
    node("lblChosen", { x: -200, y: -390 }, use(RichText, { size: 26 })),
    button("btnUse", "使 用", { x: 190, y: -390 }),
  ),
);
