import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { Place, Urgency } from "@/foundation/unlock/turns";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { GameConst } from "@/startup/config/GameConst";

/**
 * How many of the wanted draws the player can pay with this item. With none it offers more, unless a fight, an update or a
 * guide is going on.
 */
export function affordable(itemId: number, wanted: number): number {
  const count = Math.min(wanted, ItemPto.getItemCounts(itemId) || wanted);
  if (ItemPto.checkItemEnough(itemId, count, false)) return count;
  if (!GameConst.IS_IN_BATTLE && !GameConst.IS_HOT_UPATE && !GameConst.IS_SYS_GUIDING) offer(itemId, count);
  return 0;
}

/** Automatic draws may run out while the player is buying something else, which he finishes first. */
function offer(itemId: number, count: number) {
  ShowQueue.add({
    urgency: Urgency.SUPPLY,
    place: Place.ANYWHERE,
    name: `lack of ${itemId}`,
    isDue: () => !ItemPto.getItemCounts(itemId),
    isReady: () => !ViewManager.Instance.isOpen(ViewConfig.ITEM_FAST_BUY),
    open: () => ItemPto.checkItemEnough(itemId, count),
  });
}
