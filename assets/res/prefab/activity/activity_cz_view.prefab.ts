/*
 * Builds an offer popup whose tabs stand above one list of gift rows, with the placing left to the
 * helpers of offerPieces.
 */
import { prefab } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { tab } from "@/foundation/kit/lists";
import { giftRow } from "@/foundation/kit/rows";
import { TimeType } from "@/foundation/text/DurationText";
import { ActivityCzView } from "@/shop/gifts/ActivityCzView";
import { CzItem } from "@/shop/gifts/CzItem";
import { CzTapItem } from "@/shop/gifts/CzTapItem";
import { BELOW_TABS, offerList, offerPopup, offerTabs, slogan, timeBand } from "./offerPieces";

/**
 * Icon and caption lie side by side: the icon ends at -56, the caption begins at -48. A call makes
 * new specs instead of handing out one shared pair.
 */
const face = () => [
  image("imgIcon", "", { x: -78, width: 44, height: 44 }),
  image("imgCaption", "", { x: 22, width: 140, height: 44 }),
];

export default prefab(() =>
  offerPopup(
    ActivityCzView,
    "activity_cz_view",
    "超值礼包",
    { head: [slogan("首份礼包免费领取"), timeBand(TimeType.TIME_2, "后刷新")] },
    offerTabs({ tabWidth: 319, tab: (size) => tab("tab", CzTapItem, size, ...face()) }),
    offerList(giftRow(CzItem), BELOW_TABS),
  ),
);
