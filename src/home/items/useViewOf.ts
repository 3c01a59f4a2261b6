import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { ItemCategory } from "./ItemCategory";
import { ItemOptType } from "./ItemOptType";
import { ItemPto } from "./ItemPto";

/** Where the player uses or opens the item; nothing for an item that is only held. */
export function useViewOf(itemId: number): ViewInfo<[itemId: number]> | undefined {
  const { optType, category } = ItemPto.getTable(itemId) ?? {};
  if (optType === ItemOptType.SELECT_USE) return ViewConfig.ITEM_SELECT_USE_VIEW;
  if (optType !== ItemOptType.OPEN) return undefined;
  const isBox = category === ItemCategory.box || category === ItemCategory.horse_box;
  return isBox ? ViewConfig.ITEM_BOX_USE : ViewConfig.ITEM_USE_VIEW;
}
