import type { ItemRow } from "@/foundation/service/rows";
import type { ItemCategory } from "../ItemCategory";
import type { ItemOptType } from "../ItemOptType";

/** Row of `info_items` with what the bag reads. */
export interface BagItemRow extends ItemRow {
  category: ItemCategory;
  optType?: ItemOptType;
  /** 1 when the bag lists the item. */
  showInBag?: number;
  /** The most that one use may spend; 0 or absent for no limit. */
  usenum?: number;
  /** Jumps to where the item is gained. */
  source?: number[];
}
