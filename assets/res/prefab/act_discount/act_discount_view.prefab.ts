/*
 * A popup of newcomer gifts: a painting, a slogan and the time band at its head, and below them a
 * list of gift rows run by PackRowItem.
 */
import { prefab } from "@/engine/layout";
import { giftRow } from "@/foundation/kit/rows";
import { PackRowItem } from "@/shop/cells/PackRowItem";
import { ActDiscountView } from "@/shop/gifts/ActDiscountView";
import { offerList, offerPopup, slogan, timeBand } from "../activity/offerPieces";

export default prefab(() =>
  offerPopup(
    ActDiscountView,
    "act_discount_view",
    "新手礼遇",
    { painting: "img_discount", head: [slogan("新主公专享，仅此一次"), timeBand()] },
    offerList(giftRow(PackRowItem)),
  ),
);
