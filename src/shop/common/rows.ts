import { productOf } from "@/startup/pay/product";

/** Item id → amount. */
export type Rewards = Record<string, number>;

/** Row of a table of gift packs; the key of a paid one is also its product's. */
export interface OfferPackRow {
  desc: string;
  sort: number;
  buyLimit: number;
  /** Only of a pack that costs nothing. */
  freeReward?: Rewards;
}

/** What a product costs, as a button says it: "￥30". */
export function priceOf(productId: string, symbol = "￥"): string {
  return symbol + (productOf(productId)?.CNY ?? "");
}

/** What a pack holds. */
export function contentsOf(giftId: string, { freeReward }: OfferPackRow): Rewards {
  return freeReward ?? productOf(giftId)?.reward ?? {};
}
