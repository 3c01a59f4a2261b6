/*
 * Builds an offer popup with a countdown in the head, and tabs that pick what the list of gift
 * rows shows.
 */
import { prefab } from "@/engine/layout";
import { richText } from "@/foundation/kit/basics";
import { tab } from "@/foundation/kit/lists";
import { giftRow } from "@/foundation/kit/rows";
import { TimeType } from "@/foundation/text/DurationText";
import { GiftRecItem } from "@/shop/pushed/GiftRecItem";
import { GiftRecView } from "@/shop/pushed/GiftRecView";
import { BELOW_TABS, offerList, offerPopup, offerTabs, slogan, timeBand } from "./offerPieces";

export default prefab(() =>
  offerPopup(
    GiftRecView,
    "gift_rec_view",
    "限时礼包",
    { height: 1208, head: [slogan(""), timeBand(TimeType.TIME_2)] },
    offerTabs({
      tabWidth: 212,
      // The title is rich text, so it can carry markup. Three tabs of 212 need 636 of the strip's
      // 646.
      tab: (size) => tab("tab", GiftRecItem, size, richText("lblTitle", "", { size: 28, bold: true })),
    }),
    offerList(giftRow(), BELOW_TABS),
  ),
);
