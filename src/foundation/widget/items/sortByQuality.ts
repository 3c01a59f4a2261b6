/*
 * Orders rewards by the quality that the item table gives their ids.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ItemRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";

/**
 * An id without a row counts as quality 0 and so sinks to the end.
 */
const qualityOf = (id: number) => tableRow<ItemRow>(TableConfig.INFO_ITEMS, id)?.quality ?? 0;

/** Rewards with the highest quality first, equal ones by their id. */
export function sortByQuality(rewards: Rewards | ItemAmount[]): ItemAmount[] {
  const items = Array.isArray(rewards) ? rewards : rewardsToArray(rewards);
  // Sorts a copy, so that a caller's array keeps its order.
  return [...items].sort((a, b) => qualityOf(b.id) - qualityOf(a.id) || a.id - b.id);
}
