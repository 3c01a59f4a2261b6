/*
 * Lays out the window of gained items, a single list whose cells come from a small prefab of their
 * own.
 */
import { node, prefab, use } from "@/engine/layout";
import { itemCell } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { windowView } from "@/foundation/kit/windows";
import { ItemGetItem } from "@/home/items/dialogs/ItemGetItem";
import { ItemGetView } from "@/home/items/dialogs/ItemGetView";

const gained = prefab(() =>
  node("item_get_item", { width: 140, height: 176 }, use(ItemGetItem), itemCell("item", { y: 22 })),
);

/**
 * Four cells fill a line exactly: 4 * 140 + 3 * 20 = 620. With five items the last line holds one,
 * which `centerLast` puts in the middle.
 */
export default prefab(() =>
  windowView(
    ItemGetView,
    "item_get_view",
    { height: 380 },
    scrollList("list", {
      width: 620,
      height: 218,
      columnGap: 20,
      lineGap: 12,
      topGap: 20,
      fade: false,
      centerLast: true,
      tmpPrefab: gained,
    }),
  ),
);
