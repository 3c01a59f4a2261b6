/** The newbie gifts, one after the other. */
import { calls } from "@/shop/gifts/protocol";
import type { NewbieGiftRow } from "@/shop/growth/GiftGrowPto";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { sellWhile, whenBought } from "../startup/pay";
import { ProductKind } from "./ProductKind";

const newbieGifts = table<NewbieGiftRow>("info_newbie_gift_misc");
/**
 * Integer keys are listed in rising order, so the gift with the lowest id comes first.
 */
const unbought = state(() => Object.keys(newbieGifts).map(Number));

const sendNewbie = (player: Player<typeof calls>) =>
  player.send("rpc_client_gift_newbie_info", player.get(unbought));

// Only the head of the list is on sale. When the list is empty, the index gives undefined, no row
// is found and nothing is sold.
sellWhile(
  ProductKind.NEWBIE_GIFT,
  (player, productId) => newbieGifts[player.get(unbought)[0]]?.productId === productId,
);
// What was sold is the head, so dropping it puts the next gift on sale.
whenBought(ProductKind.NEWBIE_GIFT, (player) => {
  player.get(unbought).shift();
  sendNewbie(player);
});

feature(calls, { login: sendNewbie });
