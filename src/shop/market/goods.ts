import type { ShopType } from "@/foundation/config/ViewConfig";
import type { Goods } from "./protocol";

/** Goods with their shop and the `ver` of its offer. */
export type ShopOffer = [goods: Goods, type: ShopType, ver: number];

/** The colour of a price, by whether the player holds too little for it. */
export const priceColor = (isShort: boolean) => (isShort ? "#ff0000" : "#FFFFFF");

/** Whether these goods cost nothing. */
export const isFree = ({ cost }: Goods) => cost.amount <= 0;

/** Whether their limit is reached; goods without one never run out. */
export const isSoldOut = ({ amount, totalAmount }: Goods) => totalAmount > 0 && amount <= 0;

/** Whether they wait to be taken for nothing. */
export const isGift = (goods: Goods) => isFree(goods) && !isSoldOut(goods);

/** The most that a player who holds so much of the price's item is offered at once; at least 1. */
export function mostOf({ cost, amount, totalAmount }: Goods, held: number): number {
  const affordable = cost.amount > 0 ? Math.floor(held / cost.amount) : amount;
  return Math.max(1, totalAmount > 0 ? Math.min(affordable, amount) : affordable);
}
