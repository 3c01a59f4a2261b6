/*
 * Checks which absent records make a value incomplete, and that lists are repaired instead of
 * refused. Only fields that hold records count; a missing number would pass unnoticed.
 */
import { expect, test, vi } from "vitest";
import { isWhole } from "./isWhole";
import { int, list, maybe, record } from "./vocabulary";

const Price = record("price_t", { amount: int });
const Goods = record("goods_t", { id: int, price: Price, gift: maybe(Price) });
const Shop = record("shop_t", { goods: list(Goods) });
const price = { amount: 3 };

test.each([
  ["a whole record", Goods, { id: 1, price }, true],
  ["a record without its price", Goods, { id: 1, gift: price }, false],
  ["no record", Goods, undefined, false],
  ["no record where there need not be one", maybe(Goods), undefined, true],
])("%s", (_, type, value, whole) => {
  expect(isWhole(type, value)).toBe(whole);
});

test("lists lose what is not whole, and the console says so", () => {
  const shop = { goods: [{ id: 1 }, { id: 2, price }] };
  const fault = vi.spyOn(console, "error").mockReturnValue();
  // The list is cut in place, so `shop.goods` itself shrinks from two to one. The message names
  // `price` alone, since `gift` is optional.
  expect({ isWhole: isWhole(Shop, shop), goods: shop.goods, faults: fault.mock.calls }).toEqual({
    isWhole: true,
    goods: [{ id: 2, price }],
    faults: [["1 of 2 goods_t came without price"]],
  });
});
