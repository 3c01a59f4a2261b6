/*
 * Keeps the month card and the lifetime card of a player and pays out their daily rewards.
 * Purchases change the wallet, daysLeft reads from it what is still valid, and the draw request
 * checks that and the day of the last reward. Dates are whole day numbers, so a reward becomes
 * available again when the number changes, with no reset.
 */
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { CardType } from "@/shop/cards/CardType";
import { calls } from "@/shop/cards/protocol";
import type { CardRow } from "@/shop/cards/YuekaPto";
import { dayNumber } from "../../calendar";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { setTip } from "../home/commonTips";
import { gain } from "../home/items";
import { sellWhile, whenBought } from "../startup/pay";
import { ProductKind } from "./ProductKind";

const MONTH_DAYS = 30;
const { yk_daily_reward, zs_daily_reward } = table<CardRow>("info_month_card")[1];

const wallet = state(() => ({
  /** The first day without the month card. */
  monthEnd: 0,
  isLifelong: false,
  /** Card → the day of its last reward. */
  drawnOn: new Map<number, number>(),
}));

/**
 * Gives real days for the month card, never below 0, but just 1 or 0 for the lifetime card. With
 * monthEnd 130 on day 120 the result is 10.
 */
function daysLeft(player: Player, type: CardType) {
  const { monthEnd, isLifelong } = player.get(wallet);
  return type === CardType.MONTH ? Math.max(0, monthEnd - dayNumber()) : Number(isLifelong);
}

/** Whether the player holds this card. */
export const holdsCard = (player: Player, type: CardType) => daysLeft(player, type) > 0;

const hasDrawn = (player: Player, type: CardType) => player.get(wallet).drawnOn.get(type) === dayNumber();

function sendCards(player: Player<typeof calls>) {
  const cards = [CardType.MONTH, CardType.LIFETIME].map((type) => ({
    type,
    expireDay: daysLeft(player, type),
    rwrdDrawed: Number(hasDrawn(player, type)),
  }));
  player.send("rpc_client_yueka_info", cards);
}

whenBought(ProductKind.MONTH_CARD, (player) => {
  // Adds to the days that are left, so buying early loses nothing: on day 100 with 5 days left the
  // end becomes 135. After a lapse the days left are 0, and the count starts from today.
  player.get(wallet).monthEnd = dayNumber() + daysLeft(player, CardType.MONTH) + MONTH_DAYS;
  sendCards(player);
});

sellWhile(ProductKind.LIFETIME_CARD, (player) => !holdsCard(player, CardType.LIFETIME));
whenBought(ProductKind.LIFETIME_CARD, (player) => {
  player.get(wallet).isLifelong = true;
  sendCards(player);
});

feature(calls, {
  login: sendCards,
  nextDay(player) {
    sendCards(player);
    // The equality holds on a single day, the first one without the card, so the tip isn't
    // repeated on later days.
    if (player.get(wallet).monthEnd === dayNumber()) setTip(player, CommonTipsConfig.MONTH_CARD, 1);
  },
  answers: {
    rpc_server_yueka_draw_reward(player, cardType) {
      // Any card type other than the month card is treated as the lifetime card, so the checks
      // below deal with two cases.
      const type = cardType === CardType.MONTH ? CardType.MONTH : CardType.LIFETIME;
      if (holdsCard(player, type) && !hasDrawn(player, type)) {
        player.get(wallet).drawnOn.set(type, dayNumber());
        gain(player, "yueka.daily", type === CardType.MONTH ? yk_daily_reward : zs_daily_reward);
      }
      sendCards(player);
    },
  },
});
