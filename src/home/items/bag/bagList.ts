/*
 * Builds the item ids of one bag page, by falling quality and then by rising id.
 */
import { ItemPto } from "../ItemPto";
import { recipes } from "../recipes";
import { BagPage } from "./BagPage";

/** The items of a page, the best ones first. */
export function bagList(page: BagPage): number[] {
  // An item without a table row counts as quality 0 and so comes late.
  const quality = (itemId: number) => ItemPto.getTable(itemId)?.quality ?? 0;
  const items =
    page === BagPage.HELD
      ? [...ItemPto.getBagShowList()]
      : Object.values(recipes()).map(({ composeItemId }) => composeItemId);
  // `sort` works in place, hence the copy of the held list above.
  return items.sort((a, b) => quality(b) - quality(a) || a - b);
}
