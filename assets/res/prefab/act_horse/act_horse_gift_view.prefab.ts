/*
 * Gift page of the horse activity: the shared giftPage layout with this activity's view and row
 * component.
 */
import { ActHorseGiftItem } from "@/activities/horse/ActHorseGiftItem";
import { ActHorseGiftView } from "@/activities/horse/ActHorseGiftView";
import { giftPage } from "@/activities/layouts/pages";

export default giftPage(ActHorseGiftView, "act_horse_gift_view", ActHorseGiftItem);
