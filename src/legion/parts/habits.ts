import type { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { Rewards } from "@/foundation/text/MapTools";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";

// What all the legion's screens do alike.

/** Shows a legion's banner by its picture name; none for "". */
export function showBanner(picture: SpriteExtends, icon: string): void {
  picture.loadSpriteFrame(icon && UrlConfig.getLegionIcon(icon));
}

/** Gives a row the card of the player's own line, or the plain one. */
export function dressCard(card: SpriteExtends, isOwn: boolean): void {
  card.picture = `common/atlas/kit/${isOwn ? "card_own" : "card"}`;
}

/** The item and the amount of a price in one currency. */
export function priceOf(cost: Rewards): [itemId: number, amount: number] {
  const [{ id, amount }] = rewardsToArray(cost);
  return [id, amount];
}
