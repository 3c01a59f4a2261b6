import { prefab } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { amountPicker, costButton } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { itemCell } from "@/foundation/kit/items";
import { ItemFastBuyView } from "@/home/items/ItemFastBuyView";

export default prefab(() =>
  popupView(
    ItemFastBuyView,
    "item_fast_buy_view",
    "快捷购买",
    { width: 640, height: 590 },
    itemCell("item", { y: 126 }),
    text("lblDesc", "", { y: 36, size: 26, color: onPaper.body, fit: 560 }),
    amountPicker("picker", { y: -70 }),
    costButton("btnSure", "购 买", { y: -206 }),
  ),
);
