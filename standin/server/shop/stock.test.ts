/*
 * Checks the price tables against each other, so that a change in one that contradicts the rest is
 * noticed. Items are valued in yuanbao by priceOf, on which two of the tests rest; the other
 * compares the rewards shown with those of the payment table.
 */
import { expect, test } from "vitest";
import type { TimedGoodRow } from "@/shop/pushed/GiftRcmdPto";
import type { ProductRow } from "@/startup/pay/product";
import type { Rewards } from "../../rewards";
import { table } from "../../tables";
import { SHOPS } from "./stock";

const YUANBAO = 101000;
const quickly = table<{ costItem: Rewards }>("info_market_fast_buy");
const products = table<ProductRow>("info_ios_iap");
const goods = Object.entries(table<TimedGoodRow>("info_gift_rcmd_data"));
const wares = Object.values(SHOPS).flatMap((shop) => shop.wares);

/** What an item costs in a quick purchase, or else where the shops have it cheapest. */
function priceOf(item: number): number {
  // Free wares are left out, since they would make the item worth nothing.
  const sold = wares.filter(([id, , currency, price]) => id === item && currency === YUANBAO && price);
  // Prices are compared per piece: 20 for 600 count as 30 each. If no shop sells the item for
  // yuanbao, the minimum of nothing is Infinity, and a worth built on it matches no sensible
  // description.
  const cheapest = Math.min(...sold.map(([, amount, , price]) => price / amount));
  return item === YUANBAO ? 1 : (quickly[item]?.costItem[YUANBAO] ?? cheapest);
}

test("a timed offer is worth as much of its price as it says", () => {
  const worths = goods.map(([id, { cost, productId = "", reward }]) => {
    // 100 yuanbao cost 1 yuan.
    const price = cost?.[YUANBAO] ?? 100 * products[productId].CNY;
    const worth = Object.entries(reward).reduce((sum, [item, n]) => sum + n * priceOf(Number(item)), 0);
    // Rounded down to whole tens of percent: a worth of 1234 for a price of 100 gives 123.4, then
    // 123, and so 1230%.
    return [id, `${10 * Math.floor((10 * worth) / price)}%`];
  });
  expect(goods.map(([id, { desc }]) => [id, desc])).toEqual(worths);
});

test("who pays for a timed offer gets what it shows", () => {
  // Goods without a product are paid for in items and have no row in the payment table to compare.
  const paid = goods.flatMap(([, { productId, reward }]) => (productId ? { productId, reward } : []));
  expect(paid).toEqual(paid.map(({ productId }) => ({ productId, reward: products[productId].reward })));
});

test("no shop asks more than a quick purchase: its discounts would be none", () => {
  // The full price is compared, before any chance discount. Items that have no quick purchase are
  // passed over.
  const dear = wares.filter(
    ([id, amount, currency, price]) => currency === YUANBAO && quickly[id] && price > amount * priceOf(id),
  );
  expect(dear).toEqual([]);
});
