/*
 * Gift page of the prayer activity: the shared giftPage layout with this activity's view and row
 * component.
 */
import { giftPage } from "@/activities/layouts/pages";
import { ActTalentGiftItem } from "@/activities/prayer/ActTalentGiftItem";
import { ActTalentGiftView } from "@/activities/prayer/ActTalentGiftView";

export default giftPage(ActTalentGiftView, "act_talent_gift_view", ActTalentGiftItem);
