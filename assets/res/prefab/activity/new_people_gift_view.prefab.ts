/*
 * Builds a popup for a single pack: a tall head, one card of rewards and the buy button.
 */
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { rewardStrip } from "@/foundation/kit/items";
import { card } from "@/foundation/kit/panels";
import { NewPeopleGiftView } from "@/shop/gifts/NewPeopleGiftView";
import { offerPopup, ROW, slogan } from "./offerPieces";

/**
 * In a popup 900 high the lower edge is at -450. The card ends at -278, which leaves the button at
 * -352 its own line.
 */
export default prefab(() =>
  offerPopup(
    NewPeopleGiftView,
    "new_people_gift_view",
    "新人礼包",
    { height: 900, headHeight: 434, head: [slogan("每档限购一次", "lblSlogan", 150)] },
    card(
      "contents",
      { y: -190, width: ROW, height: 176 },
      rewardStrip("itemList", { anchorX: 0.5, width: 600, size: 116, gap: 20 }),
    ),
    button("btnBuy", "", { y: -352, width: 340, label: "lblPrice" }),
  ),
);
