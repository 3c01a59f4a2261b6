/*
 * Lays out a popup for turning one item into another: two item cells with an arrow between them in
 * the head, then a hint, an amount picker and the button. Unlike the popups with a set height, it
 * gives only a width and leaves the height to fittedPopup.
 */
import { prefab } from "@/engine/layout";
import { TreasureExchangeView } from "@/equipment/treasures/TreasureExchangeView";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { amountPicker } from "@/foundation/kit/controls";
import { itemCell } from "@/foundation/kit/items";
import { fittedPopup } from "@/foundation/kit/stages";

/**
 * The cells sit 130 to either side of the arrow. With names up to 220 wide they reach -20 and 20,
 * so 40 stays free in the middle.
 */
export default prefab(() =>
  fittedPopup(
    TreasureExchangeView,
    "treasure_exchange_view",
    "碎片转换",
    {
      width: 640,
      head: {
        picture: "res/ui/head/court",
        height: 230,
        children: [
          itemCell("from", { x: -130, y: 134, nameWidth: 220 }),
          image("arrow", "arrow_gain", { y: 134, scale: 1.5 }),
          itemCell("to", { x: 130, y: 134, nameWidth: 220 }),
        ],
      },
    },
    text("lblHint", "", { size: 26, color: onPaper.body }),
    amountPicker("picker"),
    button("btnExchange", "转换"),
  ),
);
