/*
 * Holds offers that run for a limited time, each listing the goods still to be bought from it.
 * Goods are sold either for money, through the payment hooks, or for items, through a request of
 * their own. Both ways ask isOffered first and call strikeOff afterwards, so a good leaves its
 * offer once it is bought. A command pushes a further offer to the player.
 */
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import type { TimedGoodRow, TimedOfferRow } from "@/shop/pushed/GiftRcmdPto";
import { calls, type TimedOffer } from "@/shop/pushed/protocol";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { setTip } from "../home/commonTips";
import { gain, pay } from "../home/items";
import { isVeteran } from "../home/player";
import { sellWhile, whenBought } from "../startup/pay";
import { ProductKind } from "./ProductKind";

const rows = table<TimedOfferRow>("info_gift_rcmd");
const goods = table<TimedGoodRow>("info_gift_rcmd_data");
const goodIds = Object.keys(goods).map(Number);

/**
 * The table gives the duration in minutes: a remain of 30 becomes 1800 seconds.
 */
function makeOffer(rcmdId: number, seconds = rows[rcmdId].remain * 60): TimedOffer {
  const toBoughtList = goodIds.filter((id) => goods[id].rcmdId === rcmdId);
  return { rcmdId, toBoughtList, expireTime: clock.now() + seconds };
}

const offers = state((player) => new Map((isVeteran(player) ? [1, 9] : []).map((id) => [id, makeOffer(id)])));

/**
 * Spreading makes a new array, so reversing it leaves the map's order alone. The offer inserted
 * last comes first.
 */
const sendOffers = (player: Player<typeof calls>) =>
  player.send("rpc_client_gift_rcmd_info", [...player.get(offers).values()].reverse());

/**
 * An unknown product gives 0; isOffered copes with an id that has no row by finding no offer for
 * it.
 */
const goodOf = (productId: string) => goodIds.find((id) => goods[id].productId === productId) ?? 0;

function isOffered(player: Player, goodId: number) {
  const offer = player.get(offers).get(goods[goodId]?.rcmdId);
  // An expired offer stays in the map, so the time has to be compared here. At expireTime itself
  // the offer is already over.
  return offer !== undefined && clock.now() < offer.expireTime && offer.toBoughtList.includes(goodId);
}

function strikeOff(player: Player, goodId: number) {
  const offer = player.get(offers).get(goods[goodId].rcmdId);
  if (offer) offer.toBoughtList = offer.toBoughtList.filter((id) => id !== goodId);
}

sellWhile(ProductKind.PUSHED_GIFT, (player, productId) => isOffered(player, goodOf(productId)));
whenBought(ProductKind.PUSHED_GIFT, (player, productId) => {
  strikeOff(player, goodOf(productId));
  sendOffers(player);
});

feature(calls, {
  login: sendOffers,
  answers: {
    rpc_server_gift_rcmd_buy_with_rsrc(player, rcmdId, goodId) {
      const good = goods[goodId];
      // A good without a cost in items cannot be had this way. The good must belong to the offer
      // named in the request, and pay comes last so that nothing is taken for a refusal.
      if (good?.cost && good.rcmdId === rcmdId && isOffered(player, goodId) && pay(player, good.cost)) {
        strikeOff(player, goodId);
        gain(player, "gift.rcmd", good.reward);
      }
      sendOffers(player);
    },
  },
  commands: {
    "push offer"(player, id = "2", seconds = "") {
      if (!rows[id]) return;
      // Empty or zero seconds become undefined, which brings in the default duration from the
      // table.
      const offer = makeOffer(Number(id), Number(seconds) || undefined);
      // Pushing an offer the player already has replaces it, so its goods can be bought again.
      player.get(offers).set(offer.rcmdId, offer);
      setTip(player, CommonTipsConfig.REC_RED, 1);
      player.send("rpc_client_gift_rcmd_push", offer);
    },
  },
});
