/*
 * A typed example of an offer: one goods record followed by two numbers.
 */
import type { ShopOffer } from "@/shop/market/goods";

const goods = {
  pid: 10004,
  cost: { id: 101000, amount: 300 },
  reward: { id: 103001, amount: 20 },
  amount: 3,
  totalAmount: 3,
  percent: 50,
  extra: "",
};

/**
 * `satisfies` checks the tuple against `ShopOffer` at compile time.
 */
export default [goods, 1, 1] satisfies ShopOffer;
