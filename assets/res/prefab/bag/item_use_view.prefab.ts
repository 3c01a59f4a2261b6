/*
 * Lays out the dialog for using several of one item: the item's head, the count label, the picker
 * and the button.
 */
import { prefab } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { amountPicker } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { ItemUseView } from "@/home/items/dialogs/ItemUseView";
import { itemHead } from "./itemHead";

/**
 * The label stands 34 above the picker's y, as in the dialog for boxes, so move both together.
 */
export default prefab(() =>
  popupView(
    ItemUseView,
    "item_use_view",
    "道具使用",
    { width: 640, height: 590 },
    itemHead(),
    text("lblCount", "数量：", { x: -150, y: -46, anchorX: 1, size: 26, color: onPaper.body }),
    amountPicker("picker", { y: -80 }),
    button("btnUse", "使 用", { y: -212 }),
  ),
);
