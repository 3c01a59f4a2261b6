/*
 * Sells three sorts of gifts: newbie gifts in a fixed sequence, value gifts limited per day or
 * week, and a fund with a reward for each day. Each section keeps its own state, tells the pay
 * module when a product may be sold, and records the purchase when it comes through. The client is
 * sent the section's state after each change and at login, so it doesn't have to work out the
 * result itself.
 */
import type { ValueGiftRow } from "@/shop/gifts/GiftChaozhiPto";
import { calls } from "@/shop/gifts/protocol";
import type { NewbieGiftRow } from "@/shop/growth/GiftGrowPto";
import { dayNumber, endOfDay, endOfWeek } from "../../calendar";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import type { Rewards } from "../../rewards";
import { table } from "../../tables";
import { gain } from "../items";
import { sellWhile, whenBought } from "../pay";
import { ProductKind } from "./ProductKind";

type Client = Player<typeof calls>;

// ---- the newbie gifts, one after the other ---------------------------------------------------------------------------

const newbieGifts = table<NewbieGiftRow>("info_newbie_gift_misc");
/**
 * The list serves as a queue, with the gift now on sale at its head. Number-like keys come in
 * ascending order, so the lowest id is first.
 */
const unbought = state(() => Object.keys(newbieGifts).map(Number));

const sendNewbie = (player: Client) => player.send("rpc_client_gift_newbie_info", player.get(unbought));

// Just the head of the queue can be bought. When the queue is empty the lookup gives undefined,
// which matches no product.
sellWhile(
  ProductKind.NEWBIE_GIFT,
  (player, productId) => newbieGifts[player.get(unbought)[0]]?.productId === productId,
);
// Removing the head is right because nothing else was on sale, and it puts the next gift up.
whenBought(ProductKind.NEWBIE_GIFT, (player) => {
  player.get(unbought).shift();
  sendNewbie(player);
});

feature(calls, { login: sendNewbie });

// ---- the value gifts of day and week ---------------------------------------------------------------------------------

const valueGifts = table<ValueGiftRow>("info_cz_gift");
const valueIds = Object.keys(valueGifts).map(Number);
/** A gift with the end of a day or week → how many were bought before that end. */
const purchases = state(() => new Map<string, number>());

const resetOf = (giftType: number) => (giftType === 1 ? endOfDay() : endOfWeek());
/**
 * The end of the period is part of the key, for example "7 1700006400". When a new day or week
 * begins the key changes and the count starts at 0 again, so nothing has to be cleared. The older
 * counts stay in the map.
 */
const keyOf = (giftId: number) => `${giftId} ${resetOf(valueGifts[giftId].gift_type)}`;
const boughtOf = (player: Player, giftId: number) => player.get(purchases).get(keyOf(giftId)) ?? 0;
/**
 * The id is tested first, since keyOf reads the gift's row and would throw for an id that isn't in
 * the table.
 */
const isLeft = (player: Player, giftId: number) =>
  giftId in valueGifts && boughtOf(player, giftId) < valueGifts[giftId].limit;
/**
 * An unknown product gives 0, which isLeft turns down as long as the table has no gift 0.
 */
const giftOf = (productId: string) => valueIds.find((id) => valueGifts[id].product_id === productId) ?? 0;
const count = (player: Player, giftId: number) =>
  player.get(purchases).set(keyOf(giftId), boughtOf(player, giftId) + 1);

function sendValue(player: Client) {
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
whenBought(ProductKind.VALUE_GIFT, (player, productId) => {
  // The key is worked out when the purchase comes through, so one that completes after midnight
  // counts for the new day.
  count(player, giftOf(productId));
  sendValue(player);
});

feature(calls, {
  login: sendValue,
  nextDay: sendValue,
  answers: {
    rpc_server_gift_chaozhi_draw_reward(player, giftId) {
      // A gift with a product id is sold for money and can't be drawn here; the others are free
      // within the same limit.
      if (isLeft(player, giftId) && !valueGifts[giftId].product_id) {
        count(player, giftId);
        gain(player, "gift.chaozhi", valueGifts[giftId].reward ?? {});
      }
      sendValue(player);
    },
  },
});

// ---- the fund that pays back day by day ------------------------------------------------------------------------------

const fundDays = table<{ reward: Rewards }>("info_gift_feedback");
const fund = state(() => ({ boughtOn: 0, drawn: [] as number[] }));

/**
 * Gives 0 before the purchase and 1 on the day of it. A fund bought on day 50 is at day 4 on day
 * 53.
 */
function fundDay(player: Player) {
  const { boughtOn } = player.get(fund);
  return boughtOn && dayNumber() - boughtOn + 1;
}

const sendFund = (player: Client) =>
  player.send("rpc_client_gift_feedback_info", fundDay(player), player.get(fund).drawn);

sellWhile(ProductKind.FEEDBACK_FUND, (player) => !fundDay(player));
whenBought(ProductKind.FEEDBACK_FUND, (player) => {
  player.get(fund).boughtOn = dayNumber();
  sendFund(player);
});

feature(calls, {
  login: sendFund,
  nextDay: sendFund,
  answers: {
    rpc_server_gift_feedback_draw(player, day) {
      const { drawn } = player.get(fund);
      // The day needs a row in the table, so drawing ends with its last row although the day count
      // runs on.
      if (fundDays[day] && day <= fundDay(player) && !drawn.includes(day)) {
        drawn.push(day);
        gain(player, "gift.feedback", fundDays[day].reward);
      }
      // Sent after a refusal too, which brings a client with an outdated list back in step.
      sendFund(player);
    },
  },
});
