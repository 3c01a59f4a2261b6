import type { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BasicPto } from "@/home/player/BasicPto";
import type { Rewards } from "../rows";

// What all the legion's screens do alike.

/** Shows a legion's banner by its picture name; none for "". */
export function showBanner(picture: SpriteExtends, icon: string): void {
  picture.loadSpriteFrame(icon && UrlConfig.getLegionIcon(icon));
}

/** Gives a row the card of the player's own line, or the plain one. */
export function dressCard(card: SpriteExtends, isOwn: boolean): void {
  card.picture = `common/atlas/kit/${isOwn ? "card_own" : "card"}`;
}

/** Whether this uid is the player's. */
export const isSelf = (uid?: number) => uid === BasicPto.playerInfo?.uid;

/** The item and the amount of a price in one currency. */
export function priceOf(cost: Rewards): [itemId: number, amount: number] {
  const [{ id, amount }] = rewardsToArray(cost);
  return [id, amount];
}
