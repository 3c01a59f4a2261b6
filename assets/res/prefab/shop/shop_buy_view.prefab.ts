/*
 * Lays out the popup for buying an item: the item's stage on top, a picker for the amount, and a
 * button that carries its own price. The icon and the price are left empty here, to be filled at
 * run time.
 */
import { prefab } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { amountPicker } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { itemStage } from "@/foundation/kit/stages";
import { ShopBuyView } from "@/shop/market/ShopBuyView";

/**
 * The stage's 640 repeats the popup's width, so change both together.
 */
export default prefab(() =>
  popupView(
    ShopBuyView,
    "shop_buy_view",
    "购买",
    { width: 640, height: 620 },
    itemStage(640),
    amountPicker("picker", { y: -66 }),
    button(
      "btnSure",
      "购买",
      { y: -216, width: 360, inset: 176 },
      image(
        "tag",
        "price_tag",
        { x: -82, width: 168, height: 40 },
        image("iconRes", "", { x: -62, width: 30, height: 30 }),
        text("lblPrice", "", { x: 16, size: 26, bold: true, fit: 124 }),
      ),
    ),
  ),
);
