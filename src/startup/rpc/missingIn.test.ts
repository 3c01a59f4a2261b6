/*
 * Checks the name given for a missing record, and that lists drop incomplete entries while the
 * call itself still counts as whole. An absent value is named by its class, an absent field by the
 * field.
 */
import { expect, test, vi } from "vitest";
import { missingIn } from "./missingIn";
import { int, list, maybe, record } from "./vocabulary";

const Price = record("price_t", { amount: int });
const Goods = record("goods_t", { id: int, price: Price, gift: maybe(Price) });
const Shop = record("shop_t", { goods: list(Goods) });
const price = { amount: 3 };

test.each([
  ["a whole record", Goods, { id: 1, price }, undefined],
  ["a record without its price", Goods, { id: 1, gift: price }, "price"],
  ["no record", Goods, undefined, "goods_t"],
  ["no record where there need not be one", maybe(Goods), undefined, undefined],
])("%s", (_, type, value, missing) => {
  expect(missingIn(type, value, "rpc_client_shop")).toBe(missing);
});

test("lists lose what is not whole, and the console names each", () => {
  const shop = { goods: [{ id: 1 }, { id: 2, price }, undefined] };
  const fault = vi.spyOn(console, "error").mockReturnValue();
  // Entries are numbered from 1 as they arrived, before the list is cut in place. The result stays
  // undefined, so a handler would still get the one entry left.
  expect({
    missing: missingIn(Shop, shop, "rpc_client_shop"),
    goods: shop.goods,
    faults: fault.mock.calls,
  }).toEqual({
    missing: undefined,
    goods: [{ id: 2, price }],
    faults: [["rpc_client_shop: ignored 2 of 3 goods_t: no. 1 has no price, no. 3 is none"]],
  });
});
