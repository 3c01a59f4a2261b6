/** The value gifts of day and week. */
import type { ValueGiftRow } from "@/shop/gifts/GiftChaozhiPto";
import { calls } from "@/shop/gifts/protocol";
import { endOfDay, endOfWeek } from "../../calendar";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain } from "../home/items";
import { sellWhile, whenBought } from "../startup/pay";
import { ProductKind } from "./ProductKind";

const valueGifts = table<ValueGiftRow>("info_cz_gift");
const valueIds = Object.keys(valueGifts).map(Number);
/** A gift with the end of a day or week → how many were bought before that end. */
const purchases = state(() => new Map<string, number>());

/**
 * Type 1 is renewed by the day, any other type by the week.
 */
const resetOf = (giftType: number) => (giftType === 1 ? endOfDay() : endOfWeek());
/**
 * The end of the period is part of the key, so counts need no resetting: once the day or week is
 * over, the same gift gets another key, under which nothing has been counted yet.
 */
const keyOf = (giftId: number) => `${giftId} ${resetOf(valueGifts[giftId].gift_type)}`;
const boughtOf = (player: Player, giftId: number) => player.get(purchases).get(keyOf(giftId)) ?? 0;
/**
 * The id is looked up first, since keyOf reads the gift's row and would throw without one. With a
 * limit of 2, a gift is left at counts 0 and 1.
 */
const isLeft = (player: Player, giftId: number) =>
  giftId in valueGifts && boughtOf(player, giftId) < valueGifts[giftId].limit;
/**
 * An unknown product gives 0, which isLeft can take even if there is no such row.
 */
const giftOf = (productId: string) => valueIds.find((id) => valueGifts[id].product_id === productId) ?? 0;
const count = (player: Player, giftId: number) =>
  player.get(purchases).set(keyOf(giftId), boughtOf(player, giftId) + 1);

function sendValue(player: Player<typeof calls>) {
  const sets = [1, 2].map((giftType) => ({
    giftType,
    resetTime: resetOf(giftType),
    gifts: valueIds
      .filter((id) => valueGifts[id].gift_type === giftType)
      .map((giftId) => ({ giftId, bought: boughtOf(player, giftId) })),
  }));
  player.send("rpc_client_gift_chaozhi_info", sets);
}

sellWhile(ProductKind.VALUE_GIFT, (player, productId) => isLeft(player, giftOf(productId)));
// The count goes up before the message is built, so the client sees the purchase in it.
whenBought(ProductKind.VALUE_GIFT, (player, productId) => {
  count(player, giftOf(productId));
  sendValue(player);
});

feature(calls, {
  login: sendValue,
  nextDay: sendValue,
  answers: {
    rpc_server_gift_chaozhi_draw_reward(player, giftId) {
      // Gifts with a product are refused here, or they could be had without paying. Free ones
      // share the same counter and limit.
      if (isLeft(player, giftId) && !valueGifts[giftId].product_id) {
        count(player, giftId);
        gain(player, "gift.chaozhi", valueGifts[giftId].reward ?? {});
      }
      sendValue(player);
    },
  },
});
