import { ItemPto } from "@/home/items/ItemPto";
import { GameConst } from "@/startup/config/GameConst";

/**
 * How many of the wanted draws the player can pay with this item. With none it says so, unless a fight, an update or a
 * guide is going on.
 */
export function affordable(itemId: number, wanted: number): number {
  const count = Math.min(wanted, ItemPto.getItemCounts(itemId) || wanted);
  const isQuiet = GameConst.IS_IN_BATTLE || GameConst.IS_HOT_UPATE || GameConst.IS_SYS_GUIDING;
  return ItemPto.checkItemEnough(itemId, count, !isQuiet) ? count : 0;
}
