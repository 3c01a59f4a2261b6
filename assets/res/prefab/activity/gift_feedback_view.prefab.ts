/*
 * Builds an offer popup whose head holds a slogan, raised to 114 to clear the buy button, above a
 * list of threshold rows.
 */
import { prefab } from "@/engine/layout";
import { thresholdRow } from "@/foundation/kit/rows";
import { GiftFeedbackView } from "@/shop/gifts/GiftFeedbackView";
import { buyButton, offerList, offerPopup, slogan } from "./offerPieces";

export default prefab(() =>
  offerPopup(
    GiftFeedbackView,
    "gift_feedback_view",
    "福利基金",
    { painting: "img_feedback", head: [slogan("", "lblSlogan", 114), buyButton()] },
    offerList(thresholdRow()),
  ),
);
