import { TableConfig } from "@/foundation/config/TableConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { ItemPto } from "./ItemPto";
import type { ItemInfo } from "./protocol";

/** What a box offers to choose from. */
export function contentsOf(boxId: number): ItemInfo[] {
  const row = TableManager.Instance.getTable<{ choose_item_list: Record<string, number>[] }>(
    TableConfig.INFO_ITEM_CHOOSE,
    boxId,
  );
  return row?.choose_item_list.flatMap(rewardsToArray) ?? [];
}

/** Boxes for which the player has chosen already. */
export function chosenBoxes(): number {
  return [...(ItemPto.selectMap?.values() ?? [])].reduce((sum, count) => sum + count, 0);
}
