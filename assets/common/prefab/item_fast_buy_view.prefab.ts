/*
 * Builds the quick purchase popup: the item on a painted head, an amount picker and a button
 * showing the cost.
 */
import { prefab } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { amountPicker, costButton } from "@/foundation/kit/controls";
import { popupView, withEdges } from "@/foundation/kit/frames";
import { itemCell } from "@/foundation/kit/items";
import { paintedHead } from "@/foundation/kit/stages";
import { ItemFastBuyView } from "@/home/items/dialogs/ItemFastBuyView";

/**
 * Glow and item share y 122, and the glow comes first so that it shines from behind. The button is
 * held 41 above the popup's lower edge.
 */
export default prefab(() =>
  popupView(
    ItemFastBuyView,
    "item_fast_buy_view",
    "快捷购买",
    { width: 640, height: 590 },
    paintedHead(
      { picture: "res/ui/head/court", width: 640, height: 200 },
      image("glow", "glow", { y: 122, scale: 1.8 }),
      itemCell("item", { y: 122 }),
      text("lblDesc", "", { y: 34, size: 26, fit: 500 }),
    ),
    amountPicker("picker", { y: -80 }),
    withEdges(costButton("btnSure", "购 买"), { bottom: 41 }),
  ),
);
