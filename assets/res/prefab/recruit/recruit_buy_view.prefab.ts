/*
 * Builds the popup of RecruitBuyView that sends the player to buy an item. The item's cell stands
 * in the painted head, with a wrapped description and the button below it; no height is given for
 * the popup as a whole.
 */
import { prefab } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { itemCell } from "@/foundation/kit/items";
import { fittedPopup } from "@/foundation/kit/stages";
import { RecruitBuyView } from "@/generals/recruit/RecruitBuyView";

export default prefab(() =>
  fittedPopup(
    RecruitBuyView,
    "recruit_buy_view",
    "",
    {
      width: 640,
      head: {
        picture: "res/ui/recruit/terrace",
        foot: 770,
        height: 220,
        children: [itemCell("item", { y: 100 })],
      },
    },
    text("lblDesc", "", { size: 26, color: onPaper.body, wrap: 400 }),
    button("btnBuy", "前往购买"),
  ),
);
