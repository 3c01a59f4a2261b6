import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { ItemPto } from "../ItemPto";

/** One thing that a box offers to choose. */
export interface Choice {
  /** The item. */
  key: number;
  /** How many of it one box gives. */
  value: number;
}

/** What a box offers to choose from. */
export function choicesOf(boxId: number): Choice[] {
  const row = tableRow<{ choose_item_list: Record<string, number>[] }>(TableConfig.INFO_ITEM_CHOOSE, boxId);
  const items = row?.choose_item_list.flatMap(rewardsToArray) ?? [];
  return items.map(({ id, amount }) => ({ key: id, value: amount }));
}

/** Boxes for which the player has chosen already. */
export function chosenBoxes(): number {
  return [...(ItemPto.selectMap?.values() ?? [])].reduce((sum, count) => sum + count, 0);
}

/** Keeps the choices for which there are boxes: an earlier use may have left fewer. */
export function keepChoices(held: number): void {
  let left = held;
  for (const [place, count] of ItemPto.selectMap ?? []) {
    const kept = Math.min(count, left);
    left -= kept;
    if (kept) ItemPto.selectMap?.set(place, kept);
    else ItemPto.selectMap?.delete(place);
  }
}
