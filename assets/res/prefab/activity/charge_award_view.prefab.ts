/*
 * Builds an offer popup with tabs, a panel for one free gift and a list of threshold rows below
 * it. ChargeAwardView drives the popup, ChargeTapItem a tab and ChargeAwardItem a row.
 */
import { prefab } from "@/engine/layout";
import { button, image, redDot, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { withEdges } from "@/foundation/kit/frames";
import { itemCell } from "@/foundation/kit/items";
import { tab } from "@/foundation/kit/lists";
import { messagePanel, stamp } from "@/foundation/kit/panels";
import { thresholdRow } from "@/foundation/kit/rows";
import { ChargeAwardItem } from "@/shop/charge/ChargeAwardItem";
import { ChargeAwardView } from "@/shop/charge/ChargeAwardView";
import { ChargeTapItem } from "@/shop/charge/ChargeTapItem";
import { BELOW_TABS, offerList, offerPopup, offerTabs, ROW, slogan, timeBand } from "./offerPieces";

/**
 * The panel starts at BELOW_TABS, 484, and ends at 608; the list starts at 618, which leaves a gap
 * of 10. Changing the panel's height of 124 means changing the 134 as well. btnTop and topGot
 * share x 219, so they take turns in one place.
 */
export default prefab(() =>
  offerPopup(
    ChargeAwardView,
    "charge_award_view",
    "累充好礼",
    { height: 1240, head: [slogan("达到目标即可领奖"), timeBand()] },
    offerTabs({
      tabWidth: 319,
      // The size comes from the strip, which keeps the tab in step with tabWidth.
      tab: (size) => tab("tab", ChargeTapItem, size, image("imgCaption", "", { width: 140, height: 44 })),
    }),
    withEdges(
      messagePanel(
        "top",
        { width: ROW, height: 124 },
        itemCell("topItem", { x: -254, size: 92 }),
        title("lblTop", "开场赠礼", { x: -190, y: 18, anchorX: 0, size: 32 }),
        text("lblTopHint", "无需充值即可领取", { x: -190, y: -24, anchorX: 0, size: 22, color: onInk.minor }),
        button(
          "btnTop",
          "领取",
          { x: 219, width: 160, height: 72 },
          redDot("redTop", { x: 72, y: 30, active: true }),
        ),
        stamp("topGot", "taken", { x: 219 }),
      ),
      { top: BELOW_TABS },
    ),
    offerList(thresholdRow(ChargeAwardItem), BELOW_TABS + 134),
  ),
);
