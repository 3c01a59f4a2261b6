import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import { ItemPto } from "@/home/items/ItemPto";
import { isFreePack } from "@/shop/common/rows";
import type { GiftEntry } from "./protocol";

// What the state of all activities leans on.

/** A reward of a draw with its weight among the others. */
export type Weighted = [weight: number, reward: Rewards];

/** The item of a map that names one. */
export function lastEntry(rewards: Rewards): ItemAmount {
  return rewardsToArray(rewards).at(-1) ?? { id: 0, amount: 0 };
}

/** Whether one of these packs of a table is free and still to be had. */
export function hasFreeGift(gifts: GiftEntry[], table: string): boolean {
  return gifts.some(({ giftId, leftCnt }) => leftCnt > 0 && isFreePack(tableRow(table, giftId)));
}

/** Lights the dots of a draw's two buttons while it can be played and the player holds the price. */
export function setPickDots(
  [one, multi]: readonly string[],
  canPick: boolean,
  { id, amount }: ItemAmount,
  multiTimes: number,
): void {
  light(one, canPick && ItemPto.checkItemEnough(id, amount, false));
  light(multi, canPick && ItemPto.checkItemEnough(id, amount * multiTimes, false));
}
