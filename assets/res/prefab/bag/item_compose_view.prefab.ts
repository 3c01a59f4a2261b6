/*
 * Lays out the dialog for composing an item: the item's head, a picker for the amount and a button
 * that also shows a cost.
 */
import { prefab } from "@/engine/layout";
import { amountPicker, costButton } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { ItemComposeView } from "@/home/items/dialogs/ItemComposeView";
import { itemHead } from "./itemHead";

export default prefab(() =>
  popupView(
    ItemComposeView,
    "item_compose_view",
    "道具合成",
    { width: 640, height: 590 },
    itemHead(),
    amountPicker("picker", { y: -80 }),
    costButton("btnSure", "合 成", { y: -212 }),
  ),
);
