/*
 * Sets up two timed offers and ties each to a shop of packs that sells only under its own product
 * kind. The offer supplies the span and the shop the packs, and a sender joins both into one
 * message. Draw requests go straight to the shop concerned.
 */
import { calls } from "@/shop/gifts/protocol";
import { DAY, HOUR } from "../../calendar";
import { feature } from "../../feature";
import type { Player } from "../../Player";
import { table } from "../../tables";
import { PackShop } from "./PackShop";
import { ProductKind } from "./ProductKind";
import { TimedOffer } from "./TimedOffer";

// The offers that are nothing but packs: the discount for new players, and the daily gifts.

const { lastHours } = table<{ lastHours: number }>("info_discount_misc")[1];
const { lastDays } = table<{ lastDays: number }>("info_mrfl_misc")[1];

/**
 * The senders are function declarations and can therefore be passed before they appear. They read
 * the offer and shop constants, so they must not be called until all of these are set.
 */
const discount = new TimedOffer("discount", lastHours * HOUR, sendDiscount);
const discountShop = new PackShop("info_discount", ProductKind.DISCOUNT_GIFT, discount);
const daily = new TimedOffer("daily", lastDays * DAY, sendDaily);
const dailyShop = new PackShop("info_act_fl", ProductKind.DAILY_GIFT, daily);

function sendDiscount(player: Player<typeof calls>): void {
  const { startTime, endTime } = discount.spanOf(player);
  player.send("rpc_client_discount_info", startTime, endTime, discountShop.packsOf(player));
}

function sendDaily(player: Player<typeof calls>): void {
  const { startTime, endTime } = daily.spanOf(player);
  player.send("rpc_client_daily_reward_info", startTime, endTime, dailyShop.packsOf(player));
}

feature(calls, {
  // Only the daily packs come back with a new day; the discount is not refilled. The refill comes
  // first, so that the message shows the new state.
  nextDay(player) {
    dailyShop.refill(player);
    sendDaily(player);
  },
  answers: {
    rpc_server_discount_draw: (player, giftId) => discountShop.draw(player, giftId),
    rpc_server_daily_reward_draw: (player, giftId) => dailyShop.draw(player, giftId),
  },
});
