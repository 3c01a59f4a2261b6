/*
 * Builds the weekly gift dialog by handing `giftPage` the view, the prefab's name and the item
 * class.
 */
import { giftPage } from "@/activities/layouts/pages";
import { WeeklyActGiftItem } from "@/activities/weekly/WeeklyActGiftItem";
import { WeeklyActGiftView } from "@/activities/weekly/WeeklyActGiftView";

export default giftPage(WeeklyActGiftView, "weekly_act_gift_view", WeeklyActGiftItem);
