/*
 * Lays out the dialog for opening boxes: the item's head, a strip with what each box holds, a
 * picker for the amount and the button.
 */
import { prefab } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { amountPicker } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { section } from "@/foundation/kit/panels";
import { ItemBoxUseView } from "@/home/items/dialogs/ItemBoxUseView";
import { itemHead } from "./itemHead";

/**
 * The count label is anchored at its right end, so a longer text grows to the left and keeps clear
 * of the picker.
 */
export default prefab(() =>
  popupView(
    ItemBoxUseView,
    "item_box_use_view",
    "开启宝箱",
    { width: 640, height: 780 },
    itemHead(),
    section("lblContent", "每个宝箱内含", { y: 66, width: 580 }),
    rewardStrip("content", { x: -280, y: -12, width: 560 }),
    text("lblCount", "数量：", { x: -150, y: -130, anchorX: 1, size: 26, color: onPaper.body }),
    amountPicker("picker", { y: -164 }),
    button("btnUse", "开 启", { y: -300 }),
  ),
);
