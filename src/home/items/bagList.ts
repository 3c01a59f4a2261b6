import { TableConfig } from "@/foundation/config/TableConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { BagPage } from "./BagPage";
import { ItemPto } from "./ItemPto";

/** The items of a page, the best ones first. */
export function bagList(page: BagPage): number[] {
  const quality = (itemId: number) => ItemPto.getTable(itemId)?.quality ?? 0;
  const items = page === BagPage.HELD ? [...ItemPto.getBagShowList()] : composable();
  return items.sort((a, b) => quality(b) - quality(a) || a - b);
}

/** Items for which there is a recipe. */
export function composable(): number[] {
  const recipes = TableManager.Instance.getWholeTable<{ composeItemId: number }>(
    TableConfig.INFO_ITEM_COMPOSE,
  );
  return Object.values(recipes ?? {}).map(({ composeItemId }) => Number(composeItemId));
}
