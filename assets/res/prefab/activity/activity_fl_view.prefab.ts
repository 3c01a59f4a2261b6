/*
 * Builds an offer popup without tabs: a painted head with slogan and countdown, then pack rows
 * from offerList's default top of 400 downwards.
 */
import { prefab } from "@/engine/layout";
import { giftRow } from "@/foundation/kit/rows";
import { PackRowItem } from "@/shop/cells/PackRowItem";
import { ActivityFlView } from "@/shop/gifts/ActivityFlView";
import { offerList, offerPopup, slogan, timeBand } from "./offerPieces";

export default prefab(() =>
  offerPopup(
    ActivityFlView,
    "activity_fl_view",
    "每日礼包",
    { height: 1124, painting: "img_daily", head: [slogan("每日零点补货"), timeBand()] },
    offerList(giftRow(PackRowItem)),
  ),
);
