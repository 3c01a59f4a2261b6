import { TableConfig } from "@/foundation/config/TableConfig";
import { wholeTable } from "@/foundation/service/tables";

/** Row of `info_item_compose`: how an item is composed from another one. */
export interface RecipeRow {
  /** The item that is made. */
  composeItemId: number;
  /** What one costs: item id → amount. */
  costItem: Record<string, number>;
}

/** All recipes by their ids. */
export function recipes(): Record<string, RecipeRow> {
  return wholeTable<RecipeRow>(TableConfig.INFO_ITEM_COMPOSE);
}
